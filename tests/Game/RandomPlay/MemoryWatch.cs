namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>Tells whether memory stays flat: once caches have filled, its low points must not rise any more.</summary>
internal sealed class MemoryWatch
{
    private const int FewestSamples = 9;
    private const int HeapSlack = 32;
    private const int ProcessSlack = 256;
    private readonly List<long> heap = [];
    private readonly List<long> process = [];

    public string? Finding => Growth(heap) > HeapSlack || Growth(process) > ProcessSlack ? $"Memory grows: {this}" : null;

    public void Measure()
    {
        heap.Add(GC.GetTotalMemory(forceFullCollection: true) >> 20);
        process.Add(Environment.WorkingSet >> 20);
    }

    public override string ToString() =>
        $"heap {string.Join(' ', LowPoints(heap))} MB, process {string.Join(' ', LowPoints(process))} MB";

    private static long Growth(List<long> samples) =>
        samples.Count >= FewestSamples && LowPoints(samples) is [_, var middle, var last] ? last - middle : 0;

    /// <summary>The least of each third of the samples, which leaves out what an open level holds for a while.</summary>
    private static long[] LowPoints(List<long> samples) =>
        [.. samples.Index().GroupBy(sample => sample.Index * 3 / samples.Count, sample => sample.Item).Select(third => third.Min())];
}
