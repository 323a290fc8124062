namespace Brenvale.Engine;

/// <summary>
/// The numbers of the QOA sound format: 3.2 bits a sample, read with a few additions, and any player knows it. After the last
/// frame of a sound that goes on for ever stands the place at which it starts over.
/// </summary>
internal static class Qoa
{
    public const uint FileMark = 0x716F6166;
    public const uint LoopMark = 0x6C6F6F70;
    public const int FileHeaderSize = 8;
    public const int FrameHeaderSize = 8;
    public const int SliceSize = 8;

    /// <summary>All sounds of the game are stereo.</summary>
    public const int Channels = 2;

    /// <summary>Samples of one channel that share a step size.</summary>
    public const int SliceSamples = 20;

    /// <summary>Samples of one channel in a frame; each frame can be read without those before it.</summary>
    public const int FrameSamples = 256 * SliceSamples;

    private const int StepCount = 16;
    private const int ValueCount = 8;
    private static readonly int[] Differences = MakeDifferences();

    public static int FrameSize(int samples) =>
        FrameHeaderSize + Channels * (SamplePredictor.Size + SliceSize * ((samples + SliceSamples - 1) / SliceSamples));

    /// <summary>What the eight values of a sample mean with one of the sixteen step sizes: how far the guess was off.</summary>
    public static ReadOnlySpan<int> DifferencesOf(int step) => Differences.AsSpan(step * ValueCount, ValueCount);

    private static int[] MakeDifferences()
    {
        double[] values = [0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7];
        var sizes = Enumerable.Range(1, StepCount).Select(step => Math.Round(Math.Pow(step, 2.75)));
        return [.. sizes.SelectMany(size => values, (size, value) => (int)Math.Round(size * value, MidpointRounding.AwayFromZero))];
    }
}
