namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>
/// Tells a leak from a cache. The first quarter of the samples is warm-up; each other one counts by its least sample, which leaves out
/// what an open level holds for a while. A leak raises both later quarters by more than the slack, or the two by three slacks together.
/// </summary>
internal sealed class MemoryTrend(int slack)
{
    private const int FewestSamples = 8;
    private readonly List<long> samples = [];

    public bool IsGrowing => samples.Count >= FewestSamples && LowPoints is [var early, var middle, var late]
        && (Math.Min(middle - early, late - middle) > slack || late - early > 3 * slack);

    private long[] LowPoints =>
        [.. samples.Index().GroupBy(sample => sample.Index * 4 / samples.Count, sample => sample.Item).Select(Enumerable.Min).TakeLast(3)];

    public void Add(long megabytes) => samples.Add(megabytes);

    public override string ToString() => string.Join('/', LowPoints);
}
