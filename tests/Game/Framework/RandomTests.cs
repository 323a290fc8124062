/*
 * Checks the random helpers for ranges, distinct numbers and shuffling, and the JSON form of
 * lists. The number helpers draw from the seeded generator of the class, while Shuffle takes no
 * generator and follows the seed of the current App.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class RandomTests : IDisposable
{
    private readonly App app = new(new AppOptions { Seed = 7 });
    private readonly Random random = new(7);

    public void Dispose() => app.Dispose();

    [Fact]
    public void EveryNumberButTheLastOneIsDrawn()
    {
        for (var last = -1; last <= 4; last++)
        {
            // The upper bound 4 is never drawn. With last at -1 or 4, outside the range, all four
            // numbers are expected.
            var drawn = Enumerable.Range(0, 200).Select(_ => random.Next(0, 4, last)).ToHashSet();
            Assert.Equal(Enumerable.Range(0, 4).Where(number => number != last), drawn.Order());
        }

        // The range holds only 3, so the excluded number is returned after all.
        Assert.Equal(3, random.Next(3, 4, 3));
    }

    [Fact]
    public void DistinctNumbersComeOnlyFromARangeThatHasEnough()
    {
        Assert.Equal([0, 1, 2], random.ArrayIndex(0, 3, 3, false).Order());
        // Four distinct numbers don't fit into 0 to 2, so the result is empty; with repeats
        // allowed there are four.
        Assert.Empty(random.ArrayIndex(0, 3, 4, false));
        Assert.Equal(4, random.ArrayIndex(0, 3, 4, true).Length);
    }

    [Fact]
    public void ShufflingKeepsAllItemsAndRepeatsWithTheSeed()
    {
        var first = Enumerable.Range(0, 20).ToList();
        first.Shuffle();
        Assert.Equal(Enumerable.Range(0, 20), first.Order());

        // A new App becomes the current one, so this shuffle starts from seed 7 again.
        using var again = new App(new AppOptions { Seed = 7 });
        var second = Enumerable.Range(0, 20).ToList();
        second.Shuffle();
        Assert.Equal(first, second);
    }

    [Fact]
    public void TheQuickShuffleAlwaysSwapsTwoItems()
    {
        Assert.Equal([2, 1], random.ListRandom([1, 2]));
        Assert.Equal([1], random.ListRandom([1]));
        Assert.Empty(random.ListRandom<int>([]));
    }

    [Fact]
    public void ListsInJsonStandInAnObject()
    {
        Assert.Equal("""{"Items":[1,2]}""", JsonHelper.ToJson([1, 2]));
        Assert.Equal([1, 2], JsonHelper.FromJson<int>("""{"Items":[1,2]}"""));
    }
}
