/*
 * Plays whole rounds of the workshop's card game, from the start button over pairs, slowdowns and
 * the gate to the booking of what was won. StartCards leads into a round, TurnPair plays it card
 * by card, and EndRound cuts it short with a chosen set of pairs. Found pairs are held in
 * CouplecardGameDataModule, and a finished round leaves a report with WorkShopManager that the
 * server has to book. Several tests stop the server or start a round without a ticket to check
 * that a report is neither lost nor booked twice and never blocks the next round.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Rounds of the workshop's card game.</summary>
public sealed class WorkShopCardTests : WorkShopTest
{
    /// <summary>
    /// The card group of the first bought ticket, whose rounds are endless.
    /// </summary>
    private const int BoughtRound = 10;

    private static CouplecardGameDataModule Cards => CouplecardGameDataModule.Instance;

    /// <summary>
    /// Finds the road of the open card panel at each use, so it must be read only while a round is
    /// on screen.
    /// </summary>
    private static CouplecardMapController Road => Panel<CouplecardMapController>(GameState.CouplecardPanel);

    [Fact]
    public void PairsOfARoundBringFragmentsThatAreThereAfterARestart()
    {
        StartCards();
        while (!Ui.IsOpenPanel(GameState.CouplecardEndPanel)) TurnPair();

        // The end panel also opens when the cart reaches the gate, so this makes sure that the
        // round ended by its last pair.
        Assert.True(Cards.IsAllPairedSuccessfully);
        Settle(3);
        Click("CouplecardEndPanel/LeaveBtn");
        Settle(2);
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
        Assert.Equal(2, Workshop.FreeTickets);
        Assert.False(Panel<WorkShopOffers>(GameState.OverallActivtyBar).PackIcon.Enabled);
        var leaves = Player.GetGoods(GoodsType.WorkShopLeaf);
        Assert.InRange(leaves, 2, 4);

        Game.Restart();
        Settle();
        // The count from before the restart must come back exactly, though the range above allows
        // for 2 to 4.
        Assert.Equal(leaves, Player.GetGoods(GoodsType.WorkShopLeaf));
    }

    [Fact]
    public void WhatARoundHasWonIsStoredBeforeAScreenShowsIt()
    {
        StartCards();
        Cards.AddCouple([1]);
        Panel<CouplecardGameController>(GameState.CouplecardPanel).EndGame(CouplecardResult.Failure);
        Assert.False(Ui.IsOpenPanel(GameState.CouplecardEndPanel));
        // Checked without any wait after EndGame: the report is there before the end panel, so
        // closing the game in between loses nothing.
        Assert.True(WorkShopManager.HasReport);
    }

    [Fact]
    public void ACartThatReachesTheGateEndsTheRoundAndTheRoadWaitsForDialogs()
    {
        StartCards();
        Click("HelpBtn");
        var place = Road.Cards.First().Owner.Position;
        Settle(3);
        // The same card is measured before and after three seconds under the help panel, and it
        // must not have moved.
        Assert.Equal(place, Road.Cards.First().Owner.Position);
        Ui.HideUI(GameState.CouplecardHelpPanel);

        for (var i = 0; i < 60 && !Ui.IsOpenPanel(GameState.CouplecardEndPanel); i++) Settle(1);
        // No card was turned over, so the round can have ended only at the gate.
        Assert.Equal(0, Cards.CoupleCount);
        Click("CouplecardEndPanel/LeaveBtn");
        Settle(2);
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
    }

    [Fact]
    public void CardsThatPassUnderARestingFingerTurnAtItsTouch()
    {
        StartCards();
        var place = Game.Hand.Sight.PointOf(Road.Cards.First().Owner);
        List<BaseCard> touched = [];
        for (var tries = 0; touched.Count < 2 && tries < 200; tries++)
        {
            var card = PointerEvents.Current.FrontHit(place)?.GetAbove<BaseCard>();
            // Skips gaps between the cards as well as the card that was touched last, and lets the
            // road bring the next one under the same point.
            if (card is null || touched.Contains(card))
            {
                Settle(0.1f);
                continue;
            }

            Game.Hand.Press(place);
            Game.Hand.Release();
            touched.Add(card);
            // Checked right after the release, so a card that waits for a later moment to turn
            // fails here.
            Assert.NotEqual(BaseCard.State.Null, card.Current);
        }

        Assert.Equal(2, touched.Count);
    }

    [Fact]
    public void TwoDifferentCardsTurnBackAndCanBeTurnedOverAgain()
    {
        StartCards();
        List<BaseCard> seen = [];
        // Waits up to 40 times half a second until two cards with different Ids are in sight.
        for (var i = 0; i < 40 && seen.DistinctBy(card => card.CardData.Id).Count() < 2; i++)
        {
            Settle(0.5f);
            seen = [.. Road.Cards.Where(Road.IsInSight)];
        }

        foreach (var card in seen.DistinctBy(card => card.CardData.Id).Take(2)) Road.Open(card);
        Settle(1);
        Assert.Equal(0, Cards.CoupleCount);
        // A wrong pair has to close fully. The loop that follows then finds a real pair, which
        // shows that the road still takes cards.
        Assert.All(Road.Cards, card => Assert.Equal((BaseCard.State.Null, false), (card.Current, card.Plate.IsActive)));

        while (Cards.CoupleCount == 0) TurnPair();
    }

    [Fact]
    public void OneCardTouchedTwiceIsNoPair()
    {
        StartCards();
        // A new road may have no card in sight yet, so the game runs until there is one.
        Game.App.RunUntil(() => Road.Cards.Any(Road.IsInSight));
        var card = Road.Cards.First(Road.IsInSight);
        Road.Open(card);
        Road.Open(card);
        Settle(1);
        // The second opening of the same card must not match it with itself. It stays open and
        // waits for a partner.
        Assert.Equal((0, BaseCard.State.OpenFinished), (Cards.CoupleCount, card.Current));
    }

    /// <summary>It runs out in the player's time, also while the road waits.</summary>
    [Fact]
    public void ASlowdownEndsAndLeavesTheRoadAsFastAsBefore()
    {
        Own(GoodsType.Diamond, 10);
        StartCards();
        var game = Panel<CouplecardGameController>(GameState.CouplecardPanel);
        // Kept from before the purchase, to compare with the speed during the slowdown and after
        // it.
        var speed = game.TimeScale;
        Click("SlowBtn", "ExchangeBtn");
        Assert.Equal(speed - Cards.ModeTypeData.SlowdownMultipleu, game.TimeScale, 0.02f);

        Ui.ShowUI(GameState.CouplecardHelpPanel);
        // The road stands still under the help panel, but the slowdown's time goes on and is over
        // after this wait.
        Settle(Cards.ModeTypeData.SlowdownDuration);
        Assert.Equal(speed, game.TimeScale, 0.02f);
        var panel = Panel<CouplecardPanel>(GameState.CouplecardPanel);
        Assert.False(panel.SlowTime.IsActive);

        // An endless round sells one at a time, and stays slow after it.
        Cards.Deal(BoughtRound, isGuide: false, App.Current.Rng);
        // The deal above replaced only the cards, so the diamonds for another purchase are given
        // here.
        Own(GoodsType.Diamond, 50);
        Ui.HideUI(GameState.CouplecardHelpPanel);
        Settle();
        Click("SlowBtn", "ExchangeBtn");
        Assert.False(panel.SlowBtn.Interactable);
        // Measured after the purchase this time. In an endless round the slower speed is kept, so
        // the same value is expected once the duration has passed.
        speed = game.TimeScale;
        Ui.ShowUI(GameState.CouplecardHelpPanel);
        Settle(Cards.ModeTypeData.SlowdownDuration);
        // The end of the duration frees the button for the next purchase, though the speed does
        // not go back.
        Assert.True(panel.SlowBtn.Interactable);
        Assert.Equal(speed, game.TimeScale, 0.02f);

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
        StartCards();
        while (Road.Cards.All(card => card.Current == BaseCard.State.Null)) TurnPair(waits: false);
        // The pair was opened without waiting, so its cards are still turning when the round ends.
        Panel<CouplecardGameController>(GameState.CouplecardPanel).EndGame(CouplecardResult.Failure);
        Settle(2);
        // Even after the cards have had time to finish, the pair must not be added to a round that
        // is over.
        Assert.Equal(0, Cards.CoupleCount);
    }

    [Fact]
    public void AMonthCardsShareOfTheFragmentsIsRoundedUp()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Cards.Deal(1, isGuide: false, App.Current.Rng);
        Cards.AddCouple([1]);
        // The plain score of one pair is 1, and the month card's share on top is rounded up to a
        // full fragment, which makes 2.
        Assert.Equal((1, 2), (Cards.GetScoreByID(1), Cards.GetRateScoreByID(1)));
    }

    [Fact]
    public void WhatCouldNotBeReportedIsBookedOnceAtTheNextVisit()
    {
        StartCards();
        Game.App.Get<LocalServer>().Stop();
        // Two pairs of card 1 and one of card 2 are worth 2 leaves and 1 sun, which cannot be
        // reported while the server is stopped.
        EndRound(1, 1, 2);
        Click("CouplecardEndPanel/LeaveBtn", "CommonDialog/CancelBtnObj");
        Settle(2);
        // Declining another try still lets the player out of the round.
        Assert.False(Ui.IsOpenPanel(GameState.CouplecardPanel));

        Game.App.Get<LocalServer>().Start();
        ActivityDialogs.GoHome();
        Open();
        ActivityDialogs.GoHome();
        // The first visit books the kept report. This second one shows that it is gone afterwards,
        // as the goods would otherwise double.
        Open();
        Assert.Equal((2, 1), (Player.GetGoods(GoodsType.WorkShopLeaf), Player.GetGoods(GoodsType.WorkShopSun)));
    }

    [Fact]
    public void TheNextRoundWaitsForTheReportOfTheLastOne()
    {
        StartCards();
        var server = Game.App.Get<LocalServer>();
        server.Stop();
        EndRound(1, 1);
        Click("CouplecardEndPanel/LeaveBtn", "CommonDialog/CancelBtnObj");
        Settle(2);
        // The dialog about the open report is declined first. FreeBtn then meets the same report
        // again, since no round may start before it is booked.
        Click("CommonDialog/CancelBtnObj", "FreeBtn");
        Settle(1);
        server.Start();
        Click("CommonDialog/YesBtnObj");
        Settle(SecondsUntilTheRoad);
        // One pair of card 2 adds the sun to the two leaves of the first round, so the sum at the
        // end covers both reports.
        EndRound(2);
        Click("CouplecardEndPanel/LeaveBtn");
        Settle(2);
        Assert.Equal((2, 1), (Player.GetGoods(GoodsType.WorkShopLeaf), Player.GetGoods(GoodsType.WorkShopSun)));
    }

    [Fact]
    public void ABoughtRoundDealsItsCardsAgainAndEndsOnlyAtTheGate()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        Open();

        // A round is endless once one of the tickets for sale was bought.
        Workshop.Data!.surplusTicketsSum = Workshop.Data.ticketsSum - 1;
        new WorkShopDebugOptions().PlayCards();
        Settle(SecondsUntilTheRoad);
        // Two cards make a pair, so this is the number of pairs that a single deal holds.
        var pairs = Cards.CardDatas.Count / 2;
        // Finding more pairs than one deal holds is possible only if cards are dealt again. The
        // limit of 400 keeps the loop from running on if they are not.
        for (var turn = 0; turn < 400 && Cards.CoupleCount <= pairs; turn++) TurnPair();
        Assert.Equal((true, false), (Cards.CoupleCount > pairs, Ui.IsOpenPanel(GameState.CouplecardEndPanel)));

        // From here on no card is turned over, so the cart reaches the gate and ends the round.
        for (var i = 0; i < 60 && !Ui.IsOpenPanel(GameState.CouplecardEndPanel); i++) Settle(1);
        Assert.True(Ui.IsOpenPanel(GameState.CouplecardEndPanel));
    }

    /// <summary>The debug option starts a round without a ticket, so the server refuses its result.</summary>
    [Fact]
    public void ARoundThatTheServerDoesNotBookLeavesTheNextOnePlayable()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        Open();
        new WorkShopDebugOptions().PlayCards();
        Settle(SecondsUntilTheRoad);
        EndRound(1);
        Click("CouplecardEndPanel/LeaveBtn");
        Settle(2);
        // The refused result brings no leaf for the pair of card 1.
        Assert.Equal(0, Player.GetGoods(GoodsType.WorkShopLeaf));

        // The refused report must not be left behind, as an open one would hold up this start.
        Click("FreeBtn");
        Settle(SecondsUntilTheRoad);
        Assert.True(Ui.IsOpenPanel(GameState.CouplecardPanel));
    }

    [Fact]
    public void ARoundThatCouldNotBePaidCanBeStartedAgain()
    {
        Open();
        FailToReachServer(() => Click("FreeBtn"));
        // The same button has to work again after a start that did not reach the server.
        Click("FreeBtn");
        Settle(SecondsUntilTheRoad);
        Assert.True(Ui.IsOpenPanel(GameState.CouplecardPanel));
    }

    /// <summary>
    /// Goes in on a free ticket and stops the test at once if the round does not open.
    /// </summary>
    private void StartCards()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        Open();
        Click("FreeBtn");
        Settle(SecondsUntilTheRoad);
        Assert.True(Ui.IsOpenPanel(GameState.CouplecardPanel));
    }

    /// <summary>
    /// Adds one pair for each Id given, repeated ones included, and ends the round as lost. The
    /// wait gives the end panel time to appear, so that LeaveBtn can be clicked next.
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
        // Takes a fixed list first, because opening a card changes the state that the filter looks
        // at.
        var closed = Road.Cards.Where(card => card.Current == BaseCard.State.Null && Road.IsInSight(card)).ToList();
        if (closed.GroupBy(card => card.CardData.Id).FirstOrDefault(kind => kind.Count() > 1) is { } pair)
        {
            foreach (var card in pair.Take(2)) Road.Open(card);
            // Leaves the pair in the middle of its turn. If no pair was in sight, time passes even
            // without waiting, so a caller's loop does not stand still.
            if (!waits) return;
        }

        Settle(0.5f);
    }
}
