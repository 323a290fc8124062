/*
 * Stocks the arena shop through the debug options, opens the store at the arena's tokens and
 * compares the counter and the cards with fixed values.
 */
using Brenvale.Game.Player;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Store;

/// <summary>What the arena sells in the store.</summary>
public sealed class ArenaTabTests : StoreTest
{
    [Fact]
    public void TheArenaTabListsTheShopUnderTheTokenCounters()
    {
        // Stock and tokens are in place before the store opens, so the test does not depend on the
        // open panel refreshing itself.
        new OfferDebugOptions().PreviewArenaShop();
        Give(GoodsType.BattleAreaToken, 350);

        Player.OnGoToShopStore(GoodsType.BattleAreaToken);
        Settle();
        var store = UIManager.Instance.GetObjByGameState(GameState.StorePanel)!;

        var bar = store.GetBelow<StoreTopInfoUI>()!;
        Assert.Equal(("350", false), (bar.ArenaTokenNumText.Text, bar.GoldParent.IsActive));
        Assert.Equal(["x50", "x20", "x3", "x5"], store.GetAllBelow<ArenaShopItem>().Select(card => card.getNumText.Text));
    }
}
