/*
 * Breaks off a request at a chosen point, restarts the game and compares the coins with what the
 * server should hold. Interrupt makes the change and stops at the unanswered dialog;
 * AssertCoinsAfterRestarts then lets the game recover. The tests share one TestGame, whose restart
 * replaces the player, which is why Player is looked up anew at each use.
 */
using Brenvale.Desktop;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Player;

/// <summary>The game ends while a change of the player's 2000 coins is unanswered.</summary>
public sealed class InterruptedLedgerTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.FirstCity);

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// It must not matter whether the server had booked the add: 2000 + 7 is reached either way. An
    /// add that is claimed in its callback can be claimed again, so it is taken back and the coins
    /// stay at 2000.
    /// </summary>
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

    /// <summary>The kill also comes before the settings have noted the end of the purchase.</summary>
    [Fact]
    public void AKillThatCutsAWriteShortTakesBackNoPurchase()
    {
        var bought = new StoredInt("bought");
        // The purchase is complete once the callback has run. Its result is saved first and the
        // settings files are frozen after that, so anything the game writes later is lost with the
        // kill.
        Player.CostGoods(GoodsType.Coin, 30, _ =>
        {
            bought.Value = 1;
            game.App.Get<Settings>().SaveAgainstKill();
            game.FreezeOnDisk("settings.db*");
        });
        game.App.RunUntil(() => bought.Value == 1);
        game.KillHere();
        // A half-written record is added to the change file with the highest name. Loading must
        // skip it and still keep the purchase: 2000 - 30 = 1970.
        game.Restart(whileClosed: folder =>
            File.AppendAllText(Directory.GetFiles(Path.Combine(folder, "cloud-save"), "*.changes").Max()!, "{\"Session"));
        Assert.Equal((1, 1970), (bought.Value, Player.GetGoods(GoodsType.Coin)));
    }

    private void Interrupt(bool wasBooked, string path, Action change)
    {
        // With the proxy the server books the change and its reply is lost; with the server
        // stopped the request never arrives. To the player both look the same.
        using var proxy = wasBooked ? new LossyProxy(game.App, path) : null;
        if (!wasBooked) game.App.Get<LocalServer>().Stop();
        change();
        // The open dialog shows that the request has failed and is still unanswered.
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
    }

    private void AssertCoinsAfterRestarts(int coins)
    {
        // The second restart would reveal a recovery that is carried out twice.
        for (var i = 0; i < 2; i++)
        {
            game.Restart();
            Assert.Equal(coins, Player.GetGoods(GoodsType.Coin));
        }
    }
}
