/*
 * Tests purchases, the ad shop and the month card under the channel cnArm, which the constructor
 * passes to StoreTest; some tests set KitSettings.Channel to compare other channels. A confirmed
 * purchase passes through two screens, the confirmation and then the payment sheet, and
 * ConfirmAndPay taps through both. The tests tap buttons or call the managers, let the app settle,
 * and then compare the panels and the goods that Owned and OnServer report. Where an animation or
 * a passing state is the subject, they run a few frames instead of settling.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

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
        // Taken before the purchase, because the test only asks that the number grows and does not
        // fix how many coins the pack holds.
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
        // The entry type has to be read while the purchase is being granted: afterwards it is None
        // again, as the assertion below shows. The callback stays registered, so the second
        // purchase overwrites began.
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

    [Theory]
    [InlineData("WatchAd1", GoodsType.Charactor_UpLevel, 120)]
    [InlineData("WatchAd2", GoodsType.Charactor_UpStar, 12)]
    public void TheAdShopIsClaimedByTicketAndVideoUntilItIsGrey(string card, GoodsType goods, int count)
    {
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        ScrollTo("Rewardvideopackage");
        Click("Rewardvideopackage/BuyBtn");
        ConfirmAndPay();
        // The card's button is kept for the whole test: each turn taps it to open the panel again,
        // and at the end it must no longer be interactable.
        var button = ScrollTo(card).GetBelow<Button>()!;

        // Two claims go through BuyButton and one through a video between them, so both ways must
        // count towards the same limit of the card.
        foreach (var claim in new[] { "BuyButton", "AdButton", "BuyButton" })
        {
            Game.Hand.Click(button.Owner);
            Settle();
            Game.Hand.Click(claim);
            if (claim == "AdButton") Game.Hand.WatchVideo();
            Settle();
            // The next turn taps the card in the store, so the panel has to be gone first.
            Game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.StoreAdPanel));
            Settle();
        }

        Assert.Equal((count, 18), (OnServer(goods), OnServer(GoodsType.AdTicket)));
        Assert.False(button.Interactable);
    }

    [Fact]
    public void AdTicketsAreBoughtForDiamondsInTheOpenStore()
    {
        Give(GoodsType.Diamond, 20);
        // The player may own tickets already, so the result is compared with this number and not
        // with a bare 2.
        var tickets = Owned(GoodsType.AdTicket);
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        Panel<StoreAdOffers>(GameState.StorePanel).OnClickBuyAdsTicketWithDiamond();
        Settle();
        // One tap raises the amount from 1 to 2, which is why two tickets fly and two are added.
        Click("plusBtn");
        Game.Hand.Click("ExchangeBtn");
        // Three frames only: Settle would let the flight end, and no ticket would be counted as
        // running.
        Game.App.Frames(3);
        var flying = Ui.GetObjByGameState(GameState.CommonAnimationDialog)!.GetAllBelow<Image>();
        Assert.Equal(2, flying.Count(ticket => ticket.IsRunning));
        Settle();
        Assert.Equal((tickets + 2, Texts.Get(TextId.PurchaseReady)), (OnServer(GoodsType.AdTicket), DialogText));
        // This one tap must close both the notice and the panel where the tickets were bought.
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
        // Comes after the diamonds are given and the store is open, so the request for tickets
        // meets a player whose diamonds are gone.
        using var spent = new SpentGoods(Game.App, [GoodsType.Diamond]);
        StoreManager.Instance.RequestBuyAdTicketResData(Tickets);
        Settle();
        // The tests nearby give 10 diamonds for each ticket. At that rate 70 tickets need 700,
        // which the offered 760 covers.
        Assert.Equal((0, "×760"), (Owned(GoodsType.Diamond), Panel<BuyDiamondDialog>(GameState.BuyDiamondDialog).Info.Text));
    }

    [Fact]
    public void TheAdShopIsAskedForAgainByATapOnItsCard()
    {
        // Set before the store opens, so that the reply is lost on the way in and the tap on the
        // card has to open the panel all the same.
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.STORE_AD_GLOABLE_MESSAGE;
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        Game.Hand.Click(ScrollTo("WatchAd1").GetBelow<Button>()!.Owner);
        Settle();
        Assert.True(Ui.IsOpenPanel(GameState.StoreAdPanel));
    }

    [Theory]
    [InlineData("cnArm", true)]
    [InlineData("douyin", false)]
    public void OneChannelHasOnlyOneWayToPay(string channel, bool hasBoth)
    {
        // The channel has to be set before the purchase starts, since the panel that opens is laid
        // out for it.
        KitSettings.Channel = channel;
        Pay.BuyProduct(PayProductEnum.Diamond_60, default, isNeedConfirm: true, isCheckAntiAddiction: false);
        Settle();
        var choice = Panel<ConfirmBuyPanel>(GameState.ConfirmBuyProductPanel);
        // With two ways to pay, the first is shown and the second is not chosen yet. With one, the
        // first is hidden and the second is already on, so the player need not choose.
        Assert.Equal((hasBoth, !hasBoth), (choice.FirstMethod.Owner.ActiveSelf, choice.SecondMethod.IsOn));
    }

    [Fact]
    public void ARefusedClaimOfTheAdShopIsToldAndClosesIt()
    {
        Give(GoodsType.Diamond, 10);
        StoreManager.Instance.RequestBuyAdTicketResData(1);
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        // The ticket purchase may have left a notice over the store. Yes is tapped only if there
        // is one, since otherwise there is nothing to tap.
        if (DialogText is not null) Click(Yes);
        Game.Hand.Click(ScrollTo("WatchAd1").GetBelow<Button>()!.Owner);
        Settle();
        // Starts only when the panel is open, so that the claim is refused and not the requests
        // before it. It lasts to the end of the test.
        using var line = new BadLine(Game.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal };
        Click("BuyButton");
        Assert.Equal(Texts.Failure(NetWorkErrorCode.INVALID_PARAM), DialogText);
        Click(Yes);
        Assert.False(Ui.IsOpenPanel(GameState.StoreAdPanel));
    }

    [Fact]
    public void AdTicketsThatComeAfterTheirDialogHasClosedFlyInTheStore()
    {
        Give(GoodsType.Diamond, 20);
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        // The block limits the refusal to the first request; the same request after it gets a
        // normal answer.
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal })
        {
            StoreManager.Instance.RequestBuyAdTicketResData(2);
            Settle();
            Assert.Equal(Texts.Failure(NetWorkErrorCode.INVALID_PARAM), DialogText);
            Click(Yes);
        }

        // Asked for directly from the manager, with no ticket dialog open, so the tickets have
        // only the store to fly in.
        StoreManager.Instance.RequestBuyAdTicketResData(2);
        Game.App.Frames(4);
        // Counted after four frames, while the tickets are still in flight; the notice is checked
        // only once they have landed.
        Assert.Equal(2, Ui.GetObjByGameState(GameState.CommonAnimationDialog)!.GetAllBelow<Image>().Count(ticket => ticket.IsRunning));
        Settle();
        Assert.Equal(Texts.Get(TextId.PurchaseReady), DialogText);
    }

    [Theory]
    [InlineData("cnArm", 20, true)]
    [InlineData("cnArm", 40, true)]
    [InlineData("taptap", 20, true)]
    [InlineData("douyin", 20, true)]
    [InlineData("hwglobal", 20, false)]
    public void AMonthCardThatTheServerKnowsRunsHereToo(string channel, int days, bool isAdopted)
    {
        KitSettings.Channel = channel;
        // The card keeps only the day of this time, so the expected end is end.Date. Where the
        // channel does not adopt the card, the end stays at its default and the player is no VIP.
        var end = TimeManager.Now.AddDays(days);
        VipDataManager.Instance.TryUpdateCnMonthCardEndTime(U2TimeUtils.ConvertDateTimeToInt(end));
        var card = VipDataManager.Instance;
        Assert.Equal((isAdopted, isAdopted ? end.Date : default), (card.IsVip(), card.MonthCardEndTimeStamp));
    }

    [Theory]
    [InlineData("cnArm", true)]
    [InlineData("xiaomi", false)]
    [InlineData("hwglobal", false)]
    public void TheMonthCardsFormerPriceIsShownWhereTheChannelAllowsIt(string channel, bool isShown)
    {
        // Set before both panels open, since each decides for itself whether to show the former
        // price; the two must agree.
        KitSettings.Channel = channel;
        Game.Open(GameState.VipBannerPopPanel);
        Game.Open(GameState.StorePanel);
        Settle();
        Assert.Equal((isShown, isShown), (
            Panel<VipBannerPopPanel>(GameState.VipBannerPopPanel).FormerPrice.ActiveSelf,
            Panel<VipMonthCardStoreItem>(GameState.StorePanel).BuySourcePrice.Owner.ActiveSelf));
    }

    [Fact]
    public void AGiftWhoseConfirmationWasClosedStaysWhenAnotherIsBought()
    {
        Give(GoodsType.Diamond, 120);
        // Stands for the content of the first gift: if the closed purchase were delivered along
        // with the second, this count would change.
        var tickets = Player.CurrentTheTicketCount;
        Ui.ShowUIWithInputData(GameState.SaleGiftAllPanel, UIGroup.SECOND, new List<int> { 11, 3 });
        Settle();
        var pages = Ui.GetObjByGameState(GameState.SaleGiftAllPanel)!.GetAllBelow<SaleGiftDialog>();

        Game.Hand.Click(pages[0].BuyBtn);
        Settle();
        // Leaves the first purchase at the confirmation, before anything is paid.
        Click($"{Confirmation}/CloseBtn");
        Click("NextBtn");
        Game.Hand.Click(pages[1].BuyBtn);
        Settle();

        // The variable still holds both pages, but a page that has been removed compares equal to
        // null. So the bought gift must be gone and the one left at the confirmation must remain.
        Assert.Equal((true, false), (pages[0] != null, pages[1] != null));
        Assert.Equal(tickets, Player.CurrentTheTicketCount);
    }

    /// <summary>
    /// Expects the confirmation to be open already, so callers settle first where the purchase was
    /// started from code. The order is fixed, as each tap brings up what the next one needs; the
    /// app then runs on so that the goods have arrived when the caller looks.
    /// </summary>
    private void ConfirmAndPay()
    {
        Click($"{Confirmation}/BuyBtn");
        Click("PaymentSheet/ConfirmBtn");
        Click(Yes);
        Game.App.Run(3);
    }
}
