using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class RandomTests : IDisposable
{
    private readonly App app = new(new AppOptions { Seed = 7 });

    public void Dispose() => app.Dispose();

    [Fact]
    public void ShufflingKeepsAllItemsAndRepeatsWithTheSeed()
    {
        var first = Enumerable.Range(0, 20).ToList();
        first.Shuffle();
        Assert.Equal(Enumerable.Range(0, 20), first.Order());

        using var again = new App(new AppOptions { Seed = 7 });
        var second = Enumerable.Range(0, 20).ToList();
        second.Shuffle();
        Assert.Equal(first, second);
    }
}
