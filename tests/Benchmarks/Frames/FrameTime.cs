using System.Globalization;
using Brenvale.Benchmarks.Limits;

namespace Brenvale.Benchmarks.Frames;

/// <summary>The longest frame of an opening, and for how many frames the window kept an older picture.</summary>
/// <param name="Work">Milliseconds that the main thread worked.</param>
/// <param name="Wait">Milliseconds in which it waited for other threads.</param>
/// <param name="Compiling">Milliseconds of the work in which the runtime compiled code.</param>
/// <param name="Collecting">Milliseconds in which it collected garbage.</param>
/// <param name="Skipped">The frames that were not shown because a picture was still being read.</param>
internal readonly record struct FrameTime(double Work, double Wait, double Compiling = 0, double Collecting = 0, int Skipped = 0)
{
    public double All => Work + Wait;

    public bool IsLong => All > Figure.FrameMilliseconds;

    public static FrameTime Read(string text)
    {
        var numbers = text.Split(' ').Select(word => double.Parse(word, CultureInfo.InvariantCulture)).ToArray();
        return new FrameTime(numbers[0], numbers[1], numbers[2], numbers[3], (int)numbers[4]);
    }

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{Work:0.0} {Wait:0.0} {Compiling:0.0} {Collecting:0.0} {Skipped}");
}
