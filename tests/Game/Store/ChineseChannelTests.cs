using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Store;

/// <summary>The offers that the default channel does not have.</summary>
public sealed class ChineseChannelTests() : StoreTest("cnArm")
{
    private const string Confirmation = "ConfirmBuyProduct(Clone)";

    [Fact]
    public void EveryPriceIsInYuanAlsoTheFullPrices() => Assert.All(
        [PayProductEnum.Diamond_210, PayProductEnum.MonthCardSource_Id, PayProductEnum.GiftPackgageSourceId],
        product => Assert.StartsWith("¥", Pay.GetPrice(product)));

    [Fact]
    public void TheStarterPackIsConfirmedBeforeTheSheetAndSoldOnce()
    {
        var coins = Owned(GoodsType.Coin);
        Game.Open(GameState.OneYuanGiftPanel);
        Settle();

        Click("BuyBtn");
        ConfirmAndPay();

        Assert.True(OnServer(GoodsType.Coin) > coins);
        Assert.False(Ui.IsOpenPanel(GameState.OneYuanGiftPanel));
        Assert.False(GiftManager.Instance.IsShowGiftIcon(ReturnGiftType.OneYuanGifgPackage));
    }

    [Fact]
    public void AConfirmedPurchaseIsStillReportedWithWhereItBegan()
    {
        var began = PurchaseEnterType.None;
        Pay.Success.Granted.Add(() => began = Pay.CurrentBuyEnterType);
        VipDataManager.Instance.BuyMonthCard(MonthCardEnterType.MonthCardPop);
        Settle();
        ConfirmAndPay();

        Assert.Equal((PurchaseEnterType.Pop_Purchase, PurchaseEnterType.None), (began, Pay.CurrentBuyEnterType));

        VipDataManager.Instance.BuyMonthCard(MonthCardEnterType.Shop);
        Settle();
        ConfirmAndPay();
        Assert.Equal(PurchaseEnterType.Store_CountinueBuy, began);
    }

    [Fact]
    public void TheAdShopIsClaimedByTicketAndVideoUntilItIsGrey()
    {
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        ScrollTo("Rewardvideopackage");
        Click("Rewardvideopackage/BuyBtn");
        ConfirmAndPay();
        var button = ScrollTo("WatchAd1").GetBelow<Button>()!;

        foreach (var claim in new[] { "BuyButton", "AdButton", "BuyButton" })
        {
            Game.Hand.Click(button.Owner);
            Settle();
            Game.Hand.Click(claim);
            if (claim == "AdButton") Game.Hand.WatchVideo();
            Settle();
            Game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.StoreAdPanel));
            Settle();
        }

        Assert.Equal((120, 18), (OnServer(GoodsType.Charactor_UpLevel), OnServer(GoodsType.AdTicket)));
        Assert.False(button.Interactable);
    }

    [Fact]
    public void AdTicketsAreBoughtForDiamondsInTheOpenStore()
    {
        Give(GoodsType.Diamond, 20);
        var tickets = Owned(GoodsType.AdTicket);
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        Panel<StoreAdOffers>(GameState.StorePanel).OnClickBuyAdsTicketWithDiamond();
        Settle();
        Click("plusBtn");
        Game.Hand.Click("ExchangeBtn");
        Game.App.Frames(3);
        var flying = Ui.GetObjByGameState(GameState.CommonAnimationDialog)!.GetAllBelow<Image>();
        Assert.Equal(2, flying.Count(ticket => ticket.IsRunning));
        Settle();
        Assert.Equal((tickets + 2, Texts.Get(TextId.PurchaseReady)), (OnServer(GoodsType.AdTicket), DialogText));
        Click(Yes);
        Assert.Equal((null, false), (DialogText, Ui.IsOpenPanel(GameState.AdPropsBuyPanel)));
    }

    [Fact]
    public void WhoHasSpentTheDiamondsElsewhereIsOfferedEnoughForTheTickets()
    {
        const int Tickets = 70;
        Give(GoodsType.Diamond, 2000);
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        using var spent = new SpentGoods(Game.App, [GoodsType.Diamond]);
        StoreManager.Instance.RequestBuyAdTicketResData(Tickets);
        Settle();
        Assert.Equal((0, "×760"), (Owned(GoodsType.Diamond), Panel<BuyDiamondDialog>(GameState.BuyDiamondDialog).Info.Text));
    }

    [Fact]
    public void AMonthCardThatTheServerKnowsRunsHereToo()
    {
        var end = TimeManager.Now.AddDays(20);
        VipDataManager.Instance.TryUpdateCnMonthCardEndTime(U2TimeUtils.ConvertDateTimeToInt(end));
        Assert.Equal((true, end.Date), (VipDataManager.Instance.IsVip(), VipDataManager.Instance.MonthCardEndTimeStamp));
    }

    [Fact]
    public void AGiftWhoseConfirmationWasClosedStaysWhenAnotherIsBought()
    {
        Give(GoodsType.Diamond, 120);
        var tickets = Player.CurrentTheTicketCount;
        Ui.ShowUIWithInputData(GameState.SaleGiftAllPanel, UIGroup.SECOND, new List<int> { 11, 3 });
        Settle();
        var pages = Ui.GetObjByGameState(GameState.SaleGiftAllPanel)!.GetAllBelow<SaleGiftDialog>();

        Game.Hand.Click(pages[0].BuyBtn);
        Settle();
        Click($"{Confirmation}/CloseBtn");
        Click("NextBtn");
        Game.Hand.Click(pages[1].BuyBtn);
        Settle();

        Assert.Equal((true, false), (pages[0] != null, pages[1] != null));
        Assert.Equal(tickets, Player.CurrentTheTicketCount);
    }

    private void ConfirmAndPay()
    {
        Click($"{Confirmation}/BuyBtn");
        Click("PaymentSheet/ConfirmBtn");
        Click(Yes);
        Game.App.Run(3);
    }
}
