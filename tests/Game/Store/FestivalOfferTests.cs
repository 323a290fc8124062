/*
 * Tests what the festival and the arena sell, with the offers switched on through
 * OfferDebugOptions. Each test turns its offer on first and opens the store or the pack
 * afterwards, then reads the result from the scene. OpenStoreAt is the shared way into the store:
 * it opens the tab of the given goods and returns the panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Player;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Store;

/// <summary>What the festival and the arena sell through the store's screens.</summary>
public sealed class FestivalOfferTests : StoreTest
{
    private readonly OfferDebugOptions preview = new();

    private static UIManager Ui => UIManager.Instance;

    [Fact]
    public void TheKitPackShowsItsFourLevelsAndARestorePaysNothingAgain()
    {
        // Both checks at the end are measured from here, so the 2000 coins must have been added
        // exactly once.
        var coins = Owned(GoodsType.Coin);
        preview.ShowAnniversaryPack();
        Settle();

        Click("BuyBtn");
        Click("PaymentSheet/ConfirmBtn");
        Click("CommonDialog/YesBtnObj");
        Game.App.Run(3);
        // The pack's levels are revealed one tap at a time, and the button that leads to the kit
        // is tapped after the fourth.
        for (var level = 0; level < 4; level++) Click("GetRewardBtn");
        Click("m_successGotoBtn");

        Assert.True(Ui.IsOpenPanel(GameState.KitInfoPanel));
        Assert.True(Player.IsAllLevelUnLockInKit(AnniversaryGift.PackKit));
        Assert.False(FestivalManager.Instance.IsShowAnniversaryGiftEntrance());

        // Calls the success handler a second time, now as a restore. The coins must still be 2000
        // above the start, for the player and on the server alike.
        FestivalManager.Instance.HandleBuyAnniversaryGiftSuccess(AnniversaryGift.PackProduct, isRestore: true);
        Assert.Equal((coins + 2000, coins + 2000), (Owned(GoodsType.Coin), OnServer(GoodsType.Coin)));
    }

    /// <summary>
    /// The first case switches nothing on and expects neither entry, which shows that the other two
    /// cases do not pass on entries that are there anyway.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void TheDiamondTabShowsOnlyTheEntryThatTheFestivalSells(bool hasCards, bool hasGifts)
    {
        if (hasCards) preview.PreviewFestival();
        if (hasGifts) preview.PreviewFestivalGifts();

        var store = OpenStoreAt(GoodsType.Diamond);

        Assert.Equal((hasCards, hasGifts), (store.FindDeep("DiamondCard1") != null, store.FindDeep("EventGift1") != null));
    }

    [Fact]
    public void TheArenaTabListsTheShopUnderTheTokenCounters()
    {
        // Shop and tokens are set up before the store opens, so that the tab is built with them.
        preview.PreviewArenaShop();
        Give(GoodsType.BattleAreaToken, 350);

        var store = OpenStoreAt(GoodsType.BattleAreaToken);

        var bar = store.GetBelow<StoreTopInfoUI>()!;
        Assert.Equal(("350", false), (bar.ArenaTokenNumText.Text, bar.GoldParent.IsActive));
        Assert.Equal(["x50", "x20", "x3", "x5"], store.GetAllBelow<ArenaShopItem>().Select(card => card.getNumText.Text));
    }

    /// <summary>
    /// The app settles before the panel is looked up, because the store needs time to open and
    /// fill.
    /// </summary>
    private SceneObject OpenStoreAt(GoodsType goods)
    {
        Player.OnGoToShopStore(goods);
        Settle();
        return Ui.GetObjByGameState(GameState.StorePanel)!;
    }
}
