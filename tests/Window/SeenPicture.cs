/*
 * Reads the screen, shrinks it twice by half and counts the pixels that differ too much from a
 * saved picture. Check judges at once, while Await looks again and again until the picture fits or
 * time runs out, and then leaves the verdict to Check. Both hide the pointer first, as it would be
 * part of the picture.
 */
using System.Diagnostics;
using Brenvale.Engine;
using SkiaSharp;

namespace Brenvale.WindowTests;

/// <summary>
/// Compares the screen with a picture in the folder "Pictures", of a quarter of its size so that the edges of shapes may differ a little.
/// With <c>WriteRecords=true</c> the pictures are saved anew.
/// </summary>
internal static class SeenPicture
{
    /// <summary>
    /// A difference of 24 in a colour still passes, 25 does not.
    /// </summary>
    private const int MostDifference = 24;
    private const int MostPixels = 4;
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan pause = TimeSpan.FromSeconds(0.1);
    private static readonly TimeSpan enoughForAll = TimeSpan.FromSeconds(8);

    private static bool IsWriting => Environment.GetEnvironmentVariable("WriteRecords") == "true";

    public static void Check(string name)
    {
        VirtualScreen.HidePointer();
        var seen = Read();
        // Saved before the comparison, which then reads the new picture.
        if (IsWriting) seen.SavePng(FileOf(name));
        var count = CountDifferences(name, seen);
        if (count <= MostPixels) return;

        var now = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, $"{name}.png"));
        seen.SavePng(now);
        Assert.Fail($"{count} pixels differ from {FileOf(name)}. {now} shows the screen as it is now.");
    }

    /// <summary>Waits for what another thread shows.</summary>
    public static void Await(string name)
    {
        VirtualScreen.HidePointer();
        // Nothing can be compared while writing, so a fixed wait must be long enough before Check
        // saves the screen.
        if (IsWriting) Thread.Sleep(enoughForAll);
        for (var waited = Stopwatch.StartNew(); !IsWriting && waited.Elapsed < patience; Thread.Sleep(pause))
        {
            if (CountDifferences(name, Read()) <= MostPixels) return;
        }

        Check(name);
    }

    /// <summary>
    /// Leads out of the build's folder to the pictures among the sources, so writing renews those.
    /// </summary>
    private static string FileOf(string name) =>
        Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../tests/Window/Pictures", $"{name}.png"));

    private static Texture Read() => Shrink(Shrink(VirtualScreen.Read()));

    private static int CountDifferences(string name, Texture seen)
    {
        using var picture = SKBitmap.Decode(FileOf(name)) ?? throw new FileNotFoundException($"There is no {FileOf(name)}.");
        // Indexes run by the width of the screen's picture, so the saved one must have the same
        // size.
        return Enumerable.Range(0, seen.Width * seen.Height).Count(i => IsDifferent(picture, seen, i));
    }

    private static Texture Shrink(Texture picture) =>
        new(picture.Width / 2, picture.Height / 2, PixelMath.Halve(picture.Pixels, picture.Width, picture.Height));

    private static bool IsDifferent(SKBitmap picture, Texture seen, int index)
    {
        // Red, green and blue only; alpha is left out.
        var now = seen.Pixels.AsSpan(index * 4, 3);
        var then = picture.GetPixel(index % seen.Width, index / seen.Width);
        return Math.Abs(then.Red - now[0]) > MostDifference || Math.Abs(then.Green - now[1]) > MostDifference
            || Math.Abs(then.Blue - now[2]) > MostDifference;
    }
}
