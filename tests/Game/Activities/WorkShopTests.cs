/*
 * Plays the workshop event through its screens, from the tab in the hub over a round of cards to
 * the goods that the player holds afterwards. Open shows the tab, StartCards goes on from there
 * into a round, and EndRound or repeated calls of TurnPair bring that round to its end. The tests
 * read and change shared singletons, above all WorkShopManager for tickets, models and reports and
 * CouplecardGameDataModule for the dealt cards and found pairs. Screens and replies need time, so
 * a Settle stands between most actions and their checks, and a check without one is about what
 * happens at once.
 */
using System.Numerics;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class WorkShopTests : ActivityTest
{
    /// <summary>
    /// The card group of a round on a bought ticket. Dealing it makes the slowdown sell one at a
    /// time.
    /// </summary>
    private const int BoughtRound = 10;

    /// <summary>
    /// xUnit builds a new instance for each test, so each one begins with this level count and a
    /// newly started workshop event.
    /// </summary>
    public WorkShopTests()
    {
        Player.FirstWorldLevelCompleteCount = 35;
        StartRound(ActivityOpenStateType.WorkShop);
    }

    private static WorkShopManager Workshop => WorkShopManager.Instance;

    private static CouplecardGameDataModule Cards => CouplecardGameDataModule.Instance;

    /// <summary>
    /// Looked up again at each use, so it belongs to the card panel that is open at that moment. It
    /// must not be read while that panel is missing.
    /// </summary>
    private CouplecardMapController Road => Ui.GetObjByGameState(GameState.CouplecardPanel)!.GetBelow<CouplecardMapController>()!;

    [Fact]
    public void PairsOfARoundBringFragmentsThatAreThereAfterARestart()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        StartCards();
        while (!Ui.IsOpenPanel(GameState.CouplecardEndPanel)) TurnPair();

        // A cart at the gate opens the same end panel, so this tells a round with all its pairs
        // found from one that ran out.
        Assert.True(Cards.IsAllPairedSuccessfully);
        Settle(3);
        Click("CouplecardEndPanel/LeaveBtn");
        Settle(2);
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
        // Starting the round used one free ticket, which leaves two.
        Assert.Equal(2, Workshop.FreeTickets);
        Assert.False(Panel<WorkShopOffers>(GameState.OverallActivtyBar).PackIcon.Enabled);
        var leaves = Player.GetGoods(GoodsType.WorkShopLeaf);
        // The number of leaves may differ between rounds, so a range is checked here and the exact
        // count is kept for the comparison after the restart.
        Assert.InRange(leaves, 2, 4);

        Game.Restart();
        Settle();
        Assert.Equal(leaves, Player.GetGoods(GoodsType.WorkShopLeaf));
    }

    [Fact]
    public void WhatARoundHasWonIsStoredBeforeAScreenShowsIt()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        StartCards();
        Cards.AddCouple([1]);
        Panel<CouplecardGameController>(GameState.CouplecardPanel).EndGame(CouplecardResult.Failure);
        // No time has passed since EndGame, so the end panel is not open yet, while the report of
        // the one pair must already exist.
        Assert.False(Ui.IsOpenPanel(GameState.CouplecardEndPanel));
        Assert.True(WorkShopManager.HasReport);
    }

    [Fact]
    public void ACartThatReachesTheGateEndsTheRoundAndTheRoadWaitsForDialogs()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        StartCards();
        Click("HelpBtn");
        var place = Road.Cards.First().Owner.Position;
        // Three seconds with the help panel open would carry a moving card on, so an equal
        // position shows that the road stands still.
        Settle(3);
        Assert.Equal(place, Road.Cards.First().Owner.Position);
        Ui.HideUI(GameState.CouplecardHelpPanel);

        // No card is turned over here, so the round can end only by itself. The bound of 60 turns
        // keeps a road that never ends from hanging the test.
        for (var i = 0; i < 60 && !Ui.IsOpenPanel(GameState.CouplecardEndPanel); i++) Settle(1);
        Assert.Equal(0, Cards.CoupleCount);
        Click("CouplecardEndPanel/LeaveBtn");
        Settle(2);
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
    }

    [Fact]
    public void TheOpenTabTellsOfTheCoinsForLeftoverFragments()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        Workshop.Refresh();
        Settle();
        foreach (var kind in Workshop.Data!.userFragmentList) Player.AddGoods((GoodsType)kind.itemId, 500);
        Settle();
        // Once each model is traded for, further fragments have no use and become leftovers.
        foreach (var model in Workshop.Models) Workshop.RequestExchangeModel((PuzzleName)model.levelId, 0, _ => { });
        Settle();
        Open();
        // Closing the panel here makes the last check prove that it was opened anew by the steps
        // below.
        Ui.HideUI(GameState.WorkShopCompensationPanel);
        Player.AddGoods(GoodsType.WorkShopLeaf, 10);
        Settle();
        // Read after the ten leaves were added and settled, so a later rise can come only from
        // what follows TicketsGained.
        var coins = Player.GetGoods(GoodsType.Coin);
        WorkShopManager.Instance.TicketsGained.Raise();
        Settle();

        Assert.Equal(0, Player.GetGoods(GoodsType.WorkShopLeaf));
        Assert.True(Player.GetGoods(GoodsType.Coin) > coins);
        Assert.True(Ui.IsOpenPanel(GameState.WorkShopCompensationPanel));
    }

    [Fact]
    public void NoDotLeadsAwayFromAModelThatCanBeTradedFor()
    {
        Workshop.Refresh();
        Settle();
        foreach (var kind in Workshop.Data!.userFragmentList) Player.AddGoods((GoodsType)kind.itemId, 500);
        Settle();
        Open();
        Click("RightBtn");
        var pages = Panel<WorkShopModelPages>(GameState.OverallActivtyBar);
        // Each model can be traded for, so the neighbouring pages have one to point at as well.
        // Both dots still stay off, because the page in view has such a model itself.
        Assert.All(Workshop.Models, model => Assert.True(Workshop.CanTrade(model)));
        Assert.Equal((false, false), (pages.LeftDot.ActiveSelf, pages.RightDot.ActiveSelf));
    }

    [Fact]
    public void AMonthCardsShareOfTheFragmentsIsRoundedUp()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        // Deal and AddCouple work on the round's data alone, so no screen has to be open.
        Cards.Deal(1, isGuide: false, App.Current.Rng);
        Cards.AddCouple([1]);
        // One pair of card 1 scores 1. The month card adds its share, and a part of a fragment
        // counts as a whole one, so 1 becomes 2.
        Assert.Equal((1, 2), (Cards.GetScoreByID(1), Cards.GetRateScoreByID(1)));
    }

    [Fact]
    public void CardsThatPassUnderARestingFingerTurnAtItsTouch()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        StartCards();
        // The point is taken once and then stays, while the road carries the cards past it.
        var place = Game.Hand.Sight.PointOf(Road.Cards.First().Owner);
        List<BaseCard> touched = [];
        // At most 200 tries of a tenth of a second each, so the wait for two cards has an end.
        for (var tries = 0; touched.Count < 2 && tries < 200; tries++)
        {
            var card = PointerEvents.Current.FrontHit(place)?.GetAbove<BaseCard>();
            // Between two cards the point may hit nothing, or the card touched before may still
            // lie there. Both cases only let the road move on a little.
            if (card is null || touched.Contains(card))
            {
                Settle(0.1f);
                continue;
            }

            Game.Hand.Press(place);
            Game.Hand.Release();
            touched.Add(card);
            // No time passes between the touch and this check, so the card has to start turning at
            // the touch itself.
            Assert.NotEqual(BaseCard.State.Null, card.Current);
        }

        Assert.Equal(2, touched.Count);
    }

    [Fact]
    public void TwoDifferentCardsTurnBackAndCanBeTurnedOverAgain()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        StartCards();
        List<BaseCard> seen = [];
        for (var i = 0; i < 40 && seen.DistinctBy(card => card.CardData.Id).Count() < 2; i++)
        {
            Settle(0.5f);
            // The list is built anew each time, so cards that have left the sight in the meantime
            // are not opened below.
            seen = [.. Road.Cards.Where(Road.IsInSight)];
        }

        // One card of each Id is taken, so the two opened cards can never be a pair.
        foreach (var card in seen.DistinctBy(card => card.CardData.Id).Take(2)) Road.Open(card);
        Settle(1);
        Assert.Equal(0, Cards.CoupleCount);
        // The state and the plate are checked for the whole road, so that no card is left half
        // open and lost for later pairs.
        Assert.All(Road.Cards, card => Assert.Equal((BaseCard.State.Null, false), (card.Current, card.Plate.IsActive)));

        while (Cards.CoupleCount == 0) TurnPair();
    }

    /// <summary>It runs out in the player's time, also while the road waits.</summary>
    [Fact]
    public void ASlowdownEndsAndLeavesTheRoadAsFastAsBefore()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        Own(GoodsType.Diamond, 10);
        StartCards();
        var game = Panel<CouplecardGameController>(GameState.CouplecardPanel);
        // The speed before the purchase is the measure for both the slowdown and the return from
        // it.
        var speed = game.TimeScale;
        Click("SlowBtn", "ExchangeBtn");
        Assert.Equal(speed - Cards.ModeTypeData.SlowdownMultipleu, game.TimeScale, 0.02f);

        // The help panel holds the road, yet the slowdown must still run out within its own
        // duration.
        Ui.ShowUI(GameState.CouplecardHelpPanel);
        Settle(Cards.ModeTypeData.SlowdownDuration);
        Assert.Equal(speed, game.TimeScale, 0.02f);
        var panel = Panel<CouplecardPanel>(GameState.CouplecardPanel);
        Assert.False(panel.SlowTime.IsActive);

        // An endless round sells one at a time.
        Cards.Deal(BoughtRound, isGuide: false, App.Current.Rng);
        Own(GoodsType.Diamond, 50);
        Ui.HideUI(GameState.CouplecardHelpPanel);
        Settle();
        Click("SlowBtn", "ExchangeBtn");
        // While a slowdown runs, the button of a bought round is locked. It opens again once the
        // duration is over.
        Assert.False(panel.SlowBtn.Interactable);
        Ui.ShowUI(GameState.CouplecardHelpPanel);
        Settle(Cards.ModeTypeData.SlowdownDuration);
        Assert.True(panel.SlowBtn.Interactable);

        // The road goes on when the diamonds for another one are declined.
        Own(GoodsType.Diamond, 0);
        Ui.HideUI(GameState.CouplecardHelpPanel);
        Settle();
        Click("SlowBtn", "ExchangeBtn", "BuyDiamondDialog/CloseBtn");
        Assert.True(game.IsMoving);
    }

    [Fact]
    public void APairThatIsStillTurningOverAtTheEndWinsNothing()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        StartCards();
        while (Road.Cards.All(card => card.Current == BaseCard.State.Null)) TurnPair(waits: false);
        // With waits set to false, TurnPair returns right after opening a pair, so the round ends
        // here while both cards are still turning.
        Panel<CouplecardGameController>(GameState.CouplecardPanel).EndGame(CouplecardResult.Failure);
        // Gives the two cards time to finish turning, which must not count them as a pair after
        // the end.
        Settle(2);
        Assert.Equal(0, Cards.CoupleCount);
    }

    [Fact]
    public void AModelCanBeTradedForWithCoinsInPlaceOfFlowers()
    {
        Unlock(FunctionIdType.LimitedCollect);
        Own(GoodsType.WorkShopLeaf, 25);
        Own(GoodsType.WorkShopSun, 25);
        Own(GoodsType.WorkShopFlower, 3);
        Own(GoodsType.Coin, 500);
        Open();
        Click("PayBtn", "CommonDialog/YesBtnObj");
        Settle();
        Assert.True(Ui.IsOpenPanel(GameState.WorkShopRewardPanel));
        Assert.True(Player.GetIsUnlocked(PuzzleName.PragueStoneBridge));
        // All three flowers are used up, and 500 - 400 = 100 coins pay for the ones that were
        // missing.
        Assert.Equal((400, 0), (Player.GetGoods(GoodsType.Coin), Player.GetGoods(GoodsType.WorkShopFlower)));

        // The trade also counts for the limited collection. Its score is loaded from the server
        // first, so the 60 points are those booked there.
        LimitedCollectManager.Instance.LoadDataFromServer();
        Settle();
        Assert.Equal(60, LimitedCollectManager.Instance.GetCollectScoreCanReceive());
    }

    [Fact]
    public void ARefusedTradeNamesThePartThatIsMissing()
    {
        Own(GoodsType.WorkShopSun, 25);
        Own(GoodsType.WorkShopFlower, 3);
        Own(GoodsType.Coin, 500);
        Open();

        // They were spent on another device.
        Player.SetGoods(GoodsType.WorkShopLeaf, 25);
        // The page follows a change of the goods only once Changed is raised.
        Workshop.Changed.Raise();
        Click("PayBtn", "CommonDialog/YesBtnObj");
        Assert.Contains(GoodItemsManager.Instance.TooFew(GoodsType.WorkShopLeaf), DialogText, StringComparison.Ordinal);

        Click("CommonDialog/YesBtnObj");
        Own(GoodsType.WorkShopLeaf, 25);
        Workshop.Changed.Raise();
        Click("PayBtn", "CommonDialog/YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.WorkShopRewardPanel));
    }

    [Fact]
    public void TheOfferOfATicketTellsHowManyAreLeft()
    {
        Open();
        (Workshop.Data!.freeTimes, Workshop.Data.adOrVipTimes, Workshop.Data.surplusTicketsSum) = (0, 0, 2);
        // The fields were written directly, so the page has to be told. Without free tickets and
        // rounds for a video or VIP, DiamondBtn is the way in.
        Workshop.Changed.Raise();
        Click("DiamondBtn");
        Assert.Contains(
            Ui.GetObjByGameState(GameState.ExchangeByCurrencyDialog)!.GetAllBelow<Text>(),
            text => text.Text == Texts.Get(TextId.PlaysLeftToday, 2, Workshop.Data.ticketsSum));
    }

    [Fact]
    public void ThePartsOfAPackFlyToTheirCounters()
    {
        Open();
        var offers = Panel<WorkShopOffers>(GameState.OverallActivtyBar);
        var parts = Workshop.Data!.lastTwoFragment.ConvertAll(part => part.itemId);
        // Finds the model that needs both parts of the pack. Its index is also its page, and the
        // clicks on RightBtn stop there so that the counters of these parts are in view.
        var page = Workshop.Models.FindIndex(model => parts.TrueForAll(part => model.fragmentList.Exists(each => each.itemId == part)));
        while (offers.Pages.Strip.CurSelectIndex < page) Click("RightBtn");
        offers.Call("OnClickPack");
        // Raised by hand with the pack's product id, as if the player had just closed the message
        // about a successful purchase.
        PayMgr.Instance.SuccessDialogClosed.Raise(
            PayMgr.Instance.GetProductIdByProductIdEnum(PayProductEnum.WorkShopSpeedUpPackageId));
        // Stops just short of the end of the flight, when the parts have almost reached their
        // counters but are still there to be measured.
        Game.App.Run(CommonAnimation.Seconds - 0.05f);

        var counters = offers.Pages.Owner.GetAllBelow<WorkShopFragItem>();
        // Each flying group is matched with the counter nearest to it. The first child of the
        // dialog is left out, as it is not matched with a part.
        var reached = Ui.GetObjByGameState(GameState.CommonAnimationDialog)!.Children.Skip(1).Select(
            group => counters.MinBy(counter => Vector3.Distance(counter.Icon.Owner.Position, group.Position))!.Kind);
        Assert.Equal(parts, reached);
    }

    [Fact]
    public void WhatCouldNotBeReportedIsBookedOnceAtTheNextVisit()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        StartCards();
        // The server stops before the round ends, so its report cannot get through.
        Game.App.Get<LocalServer>().Stop();
        EndRound(1, 1, 2);
        Click("CouplecardEndPanel/LeaveBtn", "CommonDialog/CancelBtnObj");
        Settle(2);
        Assert.False(Ui.IsOpenPanel(GameState.CouplecardPanel));

        Game.App.Get<LocalServer>().Start();
        ActivityDialogs.GoHome();
        Open();
        ActivityDialogs.GoHome();
        // The second visit would book the report again if it were still kept. Two pairs of card 1
        // and one of card 2 must give 2 leaves and 1 sun, not 4 and 2.
        Open();
        Assert.Equal((2, 1), (Player.GetGoods(GoodsType.WorkShopLeaf), Player.GetGoods(GoodsType.WorkShopSun)));
    }

    [Fact]
    public void TheNextRoundWaitsForTheReportOfTheLastOne()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        StartCards();
        var server = Game.App.Get<LocalServer>();
        server.Stop();
        EndRound(1, 1);
        Click("CouplecardEndPanel/LeaveBtn", "CommonDialog/CancelBtnObj");
        Settle(2);
        // The report of the last round is still open, so the click on FreeBtn leads to a dialog
        // and not straight into a round.
        Click("CommonDialog/CancelBtnObj", "FreeBtn");
        Settle(1);
        server.Start();
        // With the server back, trying again delivers the old report and then lets the new round
        // begin.
        Click("CommonDialog/YesBtnObj");
        Settle(8);
        EndRound(2);
        Click("CouplecardEndPanel/LeaveBtn");
        Settle(2);
        // The two leaves come from the first round and the sun from the second, so neither report
        // has replaced the other.
        Assert.Equal((2, 1), (Player.GetGoods(GoodsType.WorkShopLeaf), Player.GetGoods(GoodsType.WorkShopSun)));
    }

    [Fact]
    public void ARoundThatCouldNotBePaidCanBeStartedAgain()
    {
        Open();
        Game.App.Get<LocalServer>().Stop();
        Click("FreeBtn");
        // The failure shows only after the game has given up on the server, so the wait is for the
        // dialog and not for a fixed time.
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CommonDialog), seconds: 60);
        Click("CancelBtnObj");
        Game.App.Get<LocalServer>().Start();
        // The failed start must not leave the button locked.
        Click("FreeBtn");
        Settle(8);
        Assert.True(Ui.IsOpenPanel(GameState.CouplecardPanel));
    }

    [Fact]
    public void MailsGiveAndRepairFragmentsByTheirStoredKey()
    {
        Workshop.AddData("WorkShopRewardStorage_9", "203_5,201_2");
        Settle();
        // A stored text lists an item id and a count for each part. AddData gives 5 of item 203
        // and 2 of item 201, then CoverData sets 203 to 3 and does not touch 201, which leaves 3
        // leaves and 2 flowers.
        Workshop.CoverData("WorkShopRewardStorage_9", "203_3");
        Settle();
        Assert.Equal((3, 2), (Player.GetGoods(GoodsType.WorkShopLeaf), Player.GetGoods(GoodsType.WorkShopFlower)));
    }

    [Fact]
    public void TheEndLeadsHomeAndTheNextEventOpensWithoutARestart()
    {
        Open();
        // Passes the end while the tab is open, so the dialog about it has to come up by itself.
        SkipTo(Workshop.EndDate.AddMinutes(5));
        Click("CommonDialog/YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
        Assert.False(Workshop.IsActivated());

        // The next event starts in the same running game, so nothing left over from the ended one
        // may keep its tab or its rounds shut.
        StartRound(ActivityOpenStateType.WorkShop);
        Open();
        Click("FreeBtn");
        Settle(8);
        Assert.True(Ui.IsOpenPanel(GameState.CouplecardPanel));
    }

    /// <summary>
    /// The guide is marked as finished before the tab opens, so that it does not stand in the way
    /// of the clicks.
    /// </summary>
    private void Open()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.WorkShop, true);
        Hub.OpenOverallActivityUI(OverallActivityType.WorkShop);
        Settle(2);
    }

    /// <summary>
    /// Needs a free ticket, since it goes in by FreeBtn. The check at the end makes a failed start
    /// show up here and not in a later step.
    /// </summary>
    private void StartCards()
    {
        Open();
        Click("FreeBtn");
        Settle(8);
        Assert.True(Ui.IsOpenPanel(GameState.CouplecardPanel));
    }

    /// <summary>
    /// Each number is the Id of a card and stands for one pair, so 1, 1, 2 means two pairs of card
    /// 1 and one of card 2. The wait lets the end panel open before a test clicks on it.
    /// </summary>
    private void EndRound(params int[] pairs)
    {
        Cards.AddCouple(pairs);
        Panel<CouplecardGameController>(GameState.CouplecardPanel).EndGame(CouplecardResult.Failure);
        Settle(3);
    }

    /// <summary>Turns over the next two cards that belong together, once both are on the road.</summary>
    private void TurnPair(bool waits = true)
    {
        // Only closed cards in sight count, and the list is fixed before any of them is opened and
        // changes its state.
        var closed = Road.Cards.Where(card => card.Current == BaseCard.State.Null && Road.IsInSight(card)).ToList();
        // Without two equal cards in sight nothing is opened and only time passes, so callers
        // repeat the call until a pair has come along.
        if (closed.GroupBy(card => card.CardData.Id).FirstOrDefault(kind => kind.Count() > 1) is { } pair)
        {
            foreach (var card in pair.Take(2)) Road.Open(card);
            if (!waits) return;
        }

        Settle(0.5f);
    }
}
