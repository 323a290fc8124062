/*
 * Plays the daily gacha through its buttons, in a round that the base constructor has started, and
 * compares tickets, dots and the open screen before and after. Most tests begin with Enter, which
 * takes the ten free tickets; the others begin at my world, the poster or the guide, or need the
 * state before a first visit. A click on a draw must be followed by CloseResults, since the result
 * screens have to be gone before the page can be checked. Reopen builds the page anew from the
 * server's state, and Pay carries a purchase through its dialogs.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class DailyGachaTests : DailyGachaTest
{
    [Fact]
    public void TheFreeTicketsComeOnceAndTheirTenDrawStartsTheSaleOfThePackage()
    {
        // Read before Enter, so that each later count can be told from it: ten more after the
        // gift, none more after the ten-draw, ten more again after the package.
        var before = Tickets;
        Enter();
        Assert.Equal(before + 10, Tickets);

        // Asked again after a lost reply, the server only tells the counts.
        Daily.RequestFreeTickets();
        Settle();
        Assert.Equal((before + 10, GameState.DailyGachaPanel), (Tickets, Ui.GetCurrentState()));

        // The box that is ticked here is why the second ten-draw below starts without a click on
        // YesBtn.
        Click("SceneTenBtn", "SkipQuestion/Check", "YesBtn");
        CloseResults();
        Assert.Equal(before, Tickets);
        Assert.True(Daily.Data!.getNum > 0);

        // The sale has begun, but its offer opens by itself only after draws that were paid for.
        Assert.Equal(GameState.DailyGachaPanel, Ui.GetCurrentState());
        Click("TimeDiscountBtn", "DailyGachaSpecialPackagePanel/BuyBtn");
        Pay();
        Assert.Equal(before + 10, Tickets);
        Assert.False(CanTouch("TimeDiscountBtn"));

        // The button must stay away on a page that is built anew, not only on the one where the
        // package was bought.
        Reopen();
        Assert.False(CanTouch("TimeDiscountBtn"));
        Click("SceneTenBtn");
        CloseResults();
        Assert.Equal(before, Tickets);
        Assert.Equal(GameState.DailyGachaPanel, Ui.GetCurrentState());
    }

    [Fact]
    public void TheDetailsListTheFeaturedKitFirst()
    {
        Enter();

        // ReadDetails leaves with the Back key, so the assertion after it also shows that Back
        // closes the details alone and not the gacha beneath them.
        ReadDetails(GameState.DailyGachaDetailsPanel, (Kit)Daily.DetailsKits.First());

        Assert.Equal(GameState.DailyGachaPanel, Ui.GetCurrentState());
    }

    [Fact]
    public void TheFreeDrawCostsNothingAndComesBackAtMidnight()
    {
        Enter();
        var before = Tickets;
        Assert.True(Daily.IsShowRedPoint());

        // The free draw has a button of its own. Once it is used, the button for a paid single
        // draw can be touched, while the tickets stay as they were after Enter.
        Click("HardcoreButton");
        CloseResults();
        Assert.Equal((before, false, true), (Tickets, Daily.IsShowRedPoint(), CanTouch("SceneOneBtn")));

        // One minute beyond the end of the wait, so that the test does not hang on the exact
        // moment of the change.
        SkipTo(Daily.FreeAgain.End.AddMinutes(1));
        Settle();
        Assert.True(CanTouch("HardcoreButton"));
    }

    /// <summary>Before its page was opened, all that is known is what the list of events tells.</summary>
    [Theory]
    [InlineData(0, true, false)]
    [InlineData(1, false, true)]
    [InlineData(2, false, false)]
    [InlineData(2, true, true)]
    public void TheIconsDotTellsOfFreeDrawsBeforeTheFirstVisit(int freeDraws, bool isVip, bool hasDot)
    {
        // The VIP state and the count are set before my world is shown again, since the dot has to
        // be worked out from them. A count of 2 gives a dot to a VIP player and none to another; 1
        // is enough without VIP.
        if (isVip) VipDataManager.Instance.BuyMonthCardSuccess();
        Daily.GetActivityOpenStateData()!.redPoint = freeDraws;
        Ui.HideAllUI();
        Ui.ShowUI(GameState.MyWorld);
        Settle();
        // A hidden dot must be found too, or the cases without one would end in a null instead of
        // a comparison.
        Assert.Equal(hasDot, Game.Hand.Sight.Find("dailyGachaBtnObj").GetBelow<RedDot>(withInactive: true)!.Owner.ActiveSelf);
    }

    [Fact]
    public void AVipPlayerDrawsTwiceADayForFree()
    {
        Enter();
        PayMgr.Instance.BuyProduct(PayProductEnum.MonthCard_Id, PurchaseEnterType.None, false, true);
        Pay();
        // The page is opened again after the purchase, and the tickets are read only then, so that
        // nothing the purchase brings is counted as a change made by the draws.
        Reopen();
        var before = Tickets;

        for (var draw = 0; draw < 2; draw++)
        {
            Click("HardcoreButton");
            CloseResults();
        }

        Assert.Equal((before, 2, true), (Tickets, Daily.Data!.totalHunchTimes, CanTouch("SceneOneBtn")));
    }

    [Fact]
    public void MissingTicketsAreSoldDownToTheLastDiamond()
    {
        Enter();
        // Seven tickets are three short of a ten-draw. One click on plusBtn makes it four, which
        // takes all the diamonds: 7 + 4 = 11 tickets and 0 diamonds.
        Own(Ticket, 7);
        Own(GoodsType.Diamond, 4 * Daily.TicketPrice);

        Click("SceneTenBtn", "plusBtn", "ExchangeBtn");

        Assert.Equal((11, 0), (Tickets, Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void ATypedCountStaysInItsLimits()
    {
        Enter();
        Click("Tickets/AddBtn");
        var panel = Panel<DailyGachaExchangeTicketPanel>(GameState.DailyGachaExchangeTicketPanel);

        // Counts run from 1 to 9999, and what lies outside is moved to the nearer end. Only 10000
        // brings a toast, as 9999 is still allowed; it comes last, so its toast cannot be open
        // while another count is checked.
        foreach (var (typed, count) in new[] { ("25", 25), ("0", 1), ("-5", 1), ("9999", 9999), ("10000", 9999) })
        {
            panel.TicketInputField.Text = typed;
            var price = Texts.Number(count * Daily.TicketPrice);
            Assert.Equal(($"{count}", price), (panel.TicketInputField.Text, panel.NeedDiamondNumTxt.Text));
            Assert.Equal((count > 1, count < 9999), (panel.ReduceBtn.Interactable, panel.PlusBtn.Interactable));
            Assert.Equal(typed == "10000", Ui.IsOpenPanel(GameState.ToastPrefab));
        }

        // Without a number, the field goes back to the count with which it was opened.
        panel.TicketInputField.Text = "";
        // Setting the text does not end the typing, so the event is raised by hand.
        panel.TicketInputField.Ended.Raise("");
        Assert.Equal("1", panel.TicketInputField.Text);
    }

    [Fact]
    public void TheFeaturedKitReturnsAfterEachRegularOneAndTheShownKitCanBeVisited()
    {
        Enter();
        var carousel = Panel<KitCarousel>(GameState.DailyGachaPanel);
        List<int> shown = [];
        for (var step = 0; step < 5; step++)
        {
            shown.Add((int)carousel.ShownKit);
            Game.App.Run(5);
        }

        // Kit 52 is the featured one: it stands between 53 and 26 and again between 26 and 34. The
        // carousel has moved on once more after the last entry, so the shown kit is read afresh
        // below.
        Assert.Equal([53, 52, 26, 52, 34], shown);

        var kit = carousel.ShownKit;
        Click("KitDetailBtn");
        Assert.Equal(kit, Player.CurrentKit);
        Click("KitInfoPanel/closeBtn");
        Assert.True(CanTouch("SceneTenBtn"));
    }

    [Fact]
    public void ThePosterGreetsOnceADayAndLeadsIn()
    {
        Player.FinishLevelNum = 11;
        // The poster must count as unseen and a new visit must have begun before GoHome, which is
        // what brings the poster up.
        new DailyGachaDebugOptions().ResetDailyGachaPoster();
        HomeVisit.Begin();
        ActivityDialogs.GoHome();
        Settle();

        Click("DailyGachaPublicityPanel/StartBtn", "CommonDialog/YesBtnObj");
        Settle(3);
        Click("BackBtn");

        Assert.True(CanTouch("dailyGachaBtnObj"));
    }

    [Fact]
    public void GivingUpOnTheStateLeadsToMyWorldWhenNoOtherScreenIsOpen()
    {
        // Set before Reopen, because opening the page sends the question whose reply is to be
        // lost. Reopen has hidden all other screens, so giving up can only lead to my world.
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.DAILY_GACHA_DATA_CONFIG;
        Reopen();

        Click("CommonDialog/CancelBtnObj");

        Assert.True(CanTouch("dailyGachaBtnObj"));
    }

    [Fact]
    public void OneFailureIsAskedAboutOnce()
    {
        Enter();
        // The server stops only after Enter, which needs its answers. A single click on Cancel
        // must then uncover the gacha; a second dialog for the same failure would still lie over
        // it.
        Game.App.Get<LocalServer>().Stop();
        Daily.RequestFreeTickets();
        Settle();

        Click("CommonDialog/CancelBtnObj");

        Assert.Equal(GameState.DailyGachaPanel, Ui.GetCurrentState());
    }

    /// <param name="fault">What happens to a question that the player has not asked.</param>
    /// <param name="isTold">Whether the player hears of it.</param>
    [Theory]
    [InlineData(LineFault.LostReply, false)]
    [InlineData(LineFault.Refusal, true)]
    public void OnlyARefusalIsToldToWhomHasNotAsked(object fault, bool isTold)
    {
        Enter();
        using var line = new BadLine(Game.App) { Fault = (LineFault)fault };
        Daily.RequestState(showLoading: false, offersRetry: false);
        Game.App.RunUntil(() => line.HasFailed);
        // The failure has happened by now; the long wait gives a dialog the time to appear, so
        // that its absence means something.
        Settle(20);
        Assert.Equal(isTold, Ui.IsOpenPanel(GameState.CommonDialog));
    }

    /// <summary>A character's prompt or a kit has led the player away from the gacha.</summary>
    [Fact]
    public void ItDoesNotCloseToTheKitThatHasOpenedItOnAnEarlierVisit()
    {
        // The kit screen is opened from the gacha and left by GoTo instead of its own close
        // button, then the visit ends at home. BackBtn on the next visit must not remember that
        // kit.
        Enter();
        Ui.ShowUI(GameState.KitInfoPanel);
        Ui.GoTo(GameState.DailyGachaPanel);
        ActivityDialogs.GoHome();
        Settle();

        Reopen();
        Click("BackBtn");

        Assert.True(CanTouch("dailyGachaBtnObj"));
    }

    [Fact]
    public void TheGuideLeadsFromMyWorldIntoTheGacha()
    {
        // With false the guide counts as not finished, so it starts again at home.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.DailyGacha, false);
        ActivityDialogs.GoHome();
        Settle(2);

        new LevelHand(Game.App).FollowTutorial();

        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.DailyGacha));
        Assert.True(Ui.IsOpenPanel(GameState.DailyGachaPanel));
    }

    /// <summary>
    /// Hiding everything first makes the page open from nothing and ask for its state again,
    /// instead of coming back as it was.
    /// </summary>
    private void Reopen()
    {
        Ui.HideAllUI();
        Ui.ShowUI(GameState.DailyGachaPanel);
        Settle();
    }

    /// <summary>
    /// Waits for the payment to open before confirming it. The last dialog is answered only if
    /// there is one, so the same steps serve different products.
    /// </summary>
    private void Pay()
    {
        Settle();
        Click("ConfirmBtn");
        Settle(3);
        if (CanTouch("YesBtnObj")) Click("YesBtnObj");
    }
}
