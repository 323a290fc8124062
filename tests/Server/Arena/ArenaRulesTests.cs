namespace Brenvale.Server.Tests.Arena;

public sealed class ArenaRulesTests
{
    /// <param name="prize">Its index in the list; -1 for none.</param>
    [Theory]
    [InlineData(3, 2)]
    [InlineData(4, -1)]
    public void TheLastPlaceWithAPrizeHasOne(int place, int prize) =>
        Assert.Equal(prize, new ArenaRules { Prizes = [100, 50, 20] }.PrizePlace(place));
}
