namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>Tells whether the managed heap and the process stay flat. Each slack is a <see cref="MemoryTrend"/>'s, in MB.</summary>
internal sealed class MemoryWatch(int heapSlack = 32, int processSlack = 64)
{
    private readonly MemoryTrend heap = new(heapSlack);
    private readonly MemoryTrend process = new(processSlack);

    public string? Finding => heap.IsGrowing || process.IsGrowing ? $"Memory grows: {this}" : null;

    /// <summary>Stricter, since no level and no cache of a game is loaded between two games.</summary>
    public static MemoryWatch BetweenGames() => new(heapSlack: 6, processSlack: 12);

    public void Measure()
    {
        heap.Add(GC.GetTotalMemory(forceFullCollection: true) >> 20);
        process.Add(AllocatedMemory.Megabytes());
    }

    public override string ToString() => $"heap {heap} MB, process {process} MB (early/middle/late)";
}
