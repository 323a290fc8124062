/*
 * Opens the dialogs and rows that events share on a bare stage, without a round or a page around
 * them. Each test sets what the player owns, shows one piece of interface, clicks it and looks at
 * what its callback was told or at what is visible. The prices are tried with exactly enough and
 * with one less, because that is where a wrong comparison would show.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The dialogs that several events share.</summary>
public sealed class EventDialogTests : IDisposable
{
    private const int Price = 800, VipPrice = 640;
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(false, Price, true)]
    [InlineData(false, Price - 1, false)]
    [InlineData(true, VipPrice, true)]
    [InlineData(true, VipPrice - 1, false)]
    public void WhoHasExactlyThePriceCanBuy(bool isVip, int coins, bool isSold)
    {
        if (isVip) VipDataManager.Instance.BuyMonthCardSuccess();
        PlayerDataManager.Instance.SetGoods(GoodsType.Coin, coins);
        var purchases = 0;
        stage.Panels.ShowUIWithInputData(GameState.GraffitiChamberBuyBushPanel, UIGroup.SECOND,
            new PieceOffer(GoodsType.TuYa_Brush, () => (Price, VipPrice), _ => purchases++));
        // Gives the panel time to open before it is clicked.
        stage.App.Run(1);
        stage.Hand.Click("GraffitiChamberBuyBushPanel/button");
        // With 800 coins the callback runs once and nothing else opens. With 799 it does not run,
        // and the dialog that sells coins opens instead.
        Assert.Equal((isSold ? 1 : 0, !isSold), (purchases, stage.Panels.IsOpenPanel(GameState.BuyCoinDialog)));
    }

    [Theory]
    [InlineData(Price, true)]
    [InlineData(Price - 1, false)]
    public void ALargerGiftNeedsExactlyItsPrice(int coins, bool isTaken)
    {
        PlayerDataManager.Instance.SetGoods(GoodsType.Coin, coins);
        // Three outcomes have to be told apart: null if the callback never ran, false for the
        // smaller gift, true for the larger one.
        bool? forCoins = null;
        var brush = new CBagItem { itemId = (int)GoodsType.TuYa_Brush, itemNum = 1 };
        stage.Panels.ShowUIWithInputData(GameState.GraffitiChamberGiftReceivePanel, UIGroup.SECOND,
            new GiftBoxOffer("", "", brush, brush, Price, (isLarger, _) => forCoins = isLarger));
        stage.App.Run(1);
        stage.Hand.Click("GraffitiChamberGiftReceivePanel/BuyBtn");
        Assert.Equal(isTaken ? true : null, forCoins);
    }

    [Theory]
    [InlineData(Price, true)]
    [InlineData(Price - 1, false)]
    public void WhatIsAskedForCanBePaidWithTheLastDiamonds(int diamonds, bool isPaid)
    {
        PlayerDataManager.Instance.SetGoods(GoodsType.Diamond, diamonds);
        var payments = 0;
        // The payment runs only after the dialog is confirmed and only if the diamonds suffice:
        // 800 pay, 799 leave the counter at 0.
        DiamondPayment.Confirm("", Price, () => payments++);
        stage.App.Run(1);
        stage.Hand.Click("CommonDialog/YesBtnObj");
        Assert.Equal(isPaid ? 1 : 0, payments);
    }

    /// <param name="cycle">The days or weeks after which the goods come again.</param>
    /// <param name="text">What their row says.</param>
    [Theory]
    [InlineData(1, TextId.StoreLeftToday)]
    [InlineData(2, TextId.StoreLeftThisWeek)]
    public void AnEventsShopTellsHowManyAreLeftTodayOrThisWeek(int cycle, int text)
    {
        var row = Resources.Load<SceneObject>("prefab/UI/Activity/Board/ShopItem")!.Copy(stage.Panels.UiCanvasList[0].Owner)
            .GetBelow<EventShopItem>(withInactive: true)!;
        foreach (var left in new[] { 1, 0 })
        {
            // Of a limit of 3, one left reads 1/3 and can be bought, none left reads 0/3 and
            // cannot.
            row.Show(new(new() { itemId = (int)GoodsType.Coin, itemNum = 1 }, Price, cycle, left, Limit: 3), () => { });
            Assert.Equal((Texts.Get(text, $"{left}/3"), left > 0), (row.LimitText.Text, row.BuyBtn.Interactable));
        }

        // A limit of 0 means no limit: the row says nothing and can be bought, although Left is 0
        // here too.
        row.Show(new(new() { itemId = (int)GoodsType.Coin, itemNum = 1 }, Price, cycle, Left: 0, Limit: 0), () => { });
        Assert.Equal(("", true), (row.LimitText.Text, row.BuyBtn.Interactable));
    }

    [Fact]
    public void NothingIsShownOfNoRewards()
    {
        // An empty list and null are both accepted, and neither opens a panel.
        stage.Panels.ShowCommonRewardPanel([]);
        stage.Panels.ShowCommonRewardPanel(null);
        Assert.False(stage.Panels.IsOpenPanel(GameState.CommonRewardInfoPanel));
    }

    [Fact]
    public void TheDotOfAVipButtonGoesWithItsGift()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        var button = Resources.Load<SceneObject>("prefab/Parts/VipButton")!.Copy(stage.Panels.UiCanvasList[0].Owner)
            .GetBelow<ActivityVipButton>(withInactive: true)!;
        // The activity must be known before the first frames run, as the dot tells of the gift of
        // that one event.
        button.Activity = VipEnterType.GraffitiChamber;
        stage.App.Run(0.1f);
        Assert.True(button.GiftDot.ActiveSelf);

        ActivityVipGifts.Instance.GetVip(button.Activity);
        // No time runs after the gift is taken, so the dot has to go at once and not with a later
        // frame.
        Assert.False(button.GiftDot.ActiveSelf);
    }
}
