using Brenvale.Desktop;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Player;

/// <summary>The game ends while a change of the player's 2000 coins is unanswered.</summary>
public sealed class InterruptedLedgerTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.FirstCity);

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false, false, 2007)]
    [InlineData(true, false, 2007)]
    [InlineData(false, true, 2000)]
    [InlineData(true, true, 2000)]
    public void AnAddIsPaidOnceUnlessItCanBeClaimedAgain(bool wasBooked, bool isClaimedInCallback, int coins)
    {
        Interrupt(wasBooked, "addResource", () => Player.AddGoods(GoodsType.Coin, 7, isClaimedInCallback: isClaimedInCallback));
        AssertCoinsAfterRestarts(coins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASpendThatBoughtNothingCostsNothing(bool wasBooked)
    {
        Interrupt(wasBooked, "operation=10002", () => Player.CostGoods(GoodsType.Coin, 30));
        AssertCoinsAfterRestarts(2000);
    }

    private void Interrupt(bool wasBooked, string path, Action change)
    {
        using var proxy = wasBooked ? new LossyProxy(game.App, path) : null;
        if (!wasBooked) game.App.Get<LocalServer>().Stop();
        change();
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
    }

    private void AssertCoinsAfterRestarts(int coins)
    {
        for (var i = 0; i < 2; i++)
        {
            game.Restart();
            Assert.Equal(coins, Player.GetGoods(GoodsType.Coin));
        }
    }
}
