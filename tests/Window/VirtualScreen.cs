using System.Buffers.Binary;
using System.Diagnostics;
using Brenvale.Engine;

namespace Brenvale.WindowTests;

/// <summary>The whole virtual screen: what is seen on it, and the mouse and keyboard before it.</summary>
internal static class VirtualScreen
{
    // Places in the header of the file in which the X server keeps its pixels.
    private const int Width = 4;
    private const int Height = 5;
    private const int RowSize = 12;
    private const int Colors = 19;
    private const int ColorSize = 12;

    private static string PixelFile => Environment.GetEnvironmentVariable("SCREEN_PIXELS")
        ?? throw new InvalidOperationException("tests/Window/run makes the screen for these tests.");

    public static Texture Read()
    {
        using var stream = new FileStream(PixelFile, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var file = new byte[stream.Length];
        stream.ReadExactly(file);
        var (width, height) = (Number(Width), Number(Height));
        var start = Number(0) + Number(Colors) * ColorSize;
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var (from, to) = (start + y * Number(RowSize) + x * 4, (y * width + x) * 4);
                (pixels[to], pixels[to + 1], pixels[to + 2], pixels[to + 3]) = (file[from + 2], file[from + 1], file[from], 255);
            }
        }

        return new Texture(width, height, pixels);

        int Number(int place) => BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(place * 4));
    }

    /// <summary>Moves it into the last corner, where it covers nothing.</summary>
    public static void HidePointer() => Do("mousemove 1279 1023").WaitForExit();

    /// <summary>Uses the mouse or the keyboard as xdotool says, such as "click 1".</summary>
    public static Process Do(string command) =>
        Process.Start(new ProcessStartInfo("xdotool", command.Split(' ')) { RedirectStandardOutput = true })!;
}
