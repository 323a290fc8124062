/*
 * Feeds MemoryTrend made-up courses of 120 rounds, so each quarter has 30 samples and the first is
 * ignored.
 */
namespace Brenvale.Game.Tests.RandomPlay;

public sealed class MemoryTrendTests
{
    private static readonly Dictionary<string, Func<int, int>> megabytesByRound = new()
    {
        ["one MB is lost in each round"] = round => round,
        ["a large leak begins late"] = round => Math.Max(0, round - 70) * 5,
        ["caches fill at the start"] = round => Math.Min(round, 25) * 8,
        ["a cache is filled late"] = round => round > 80 ? 40 : 0,
        ["ever larger levels are open now and then"] = round => round % 3 == 0 ? 0 : round * 2,
    };

    [Theory]
    [InlineData("one MB is lost in each round", true)]
    [InlineData("a large leak begins late", true)]
    [InlineData("caches fill at the start", false)]
    [InlineData("a cache is filled late", false)]
    [InlineData("ever larger levels are open now and then", false)]
    public void OnlyALeakCountsAsGrowth(string course, bool isLeak)
    {
        // With slack 24, one MB a round gives lows of 330, 360 and 390, and both rises of 30
        // exceed it. The late cache gives 300, 300 and 340: 40 stays below three slacks, 72.
        var trend = new MemoryTrend(slack: 24);
        for (var round = 0; round < 120; round++) trend.Add(300 + megabytesByRound[course](round));
        Assert.Equal(isLeak, trend.IsGrowing);
    }
}
