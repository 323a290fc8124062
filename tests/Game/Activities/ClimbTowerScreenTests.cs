/*
 * Plays the climb towers as a player does, by clicks on the activity page, the board and the level
 * screens, and checks which panels are open and what was paid. Open brings a tower from its start
 * to its open board and returns the manager, which the tests then use to set up keys, tickets or
 * finished stairs. BuyKeyAndGiveUp and RunOutOfTime hold the click sequences that are repeated.
 * Clicks need their target on screen, so Settle stands between steps that load a level, close a
 * panel or show a result.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class ClimbTowerScreenTests : ActivityTest
{
    public ClimbTowerScreenTests() => Player.FirstWorldLevelCompleteCount = 35;

    /// <summary>
    /// Asks for the instance at each use, which lets a test look at the tower again after a
    /// restart.
    /// </summary>
    private static ClimbTowerDiversifiedActivityManager Tower => ClimbTowerDiversifiedActivityManager.Instance;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWonStairTurnsACardAndLeadsUp(bool isWorldTour)
    {
        var tower = Open(isWorldTour);
        foreach (var level in tower.StairDatas[0].Levels)
        {
            Click("Start");
            new LevelHand(Game.App).FinishLevel();
            // The result needs time to appear before LeaveBtn can be clicked, and the board needs
            // time to return before the next Start.
            Settle(8);
            Click("LeaveBtn");
            Settle(3);
            Assert.True(level.IsFinished);
        }

        // The first cards are pointed at without a click.
        tower.ChangeCurrentNewbieGuideCount(-2);
        // The guide count was changed behind the board's back, so the board is refreshed to take
        // it in.
        Game.App.World.FindComponent<TowerBoard>()!.Refresh();
        var hand = Game.App.World.FindComponent<RewardCards>()!.Hand;
        Assert.False(hand.IsActive);
        Click("Start");
        // With the card still closed, Start does not move up; it brings out the hand that points
        // at the cards.
        Assert.Equal((0, true), (tower.GetCurrentBattleStairIndex(), hand.IsActive));
        Click("Card2");
        Settle(1);
        Assert.Equal((true, false), (tower.StairDatas[0].GetRewardFragmentID() > 0, hand.IsActive));
        Click("Start");
        Settle(2);
        // Only after the card is turned does the same button lead to the next stair, with one key
        // left.
        Assert.Equal((1, 1), (tower.GetCurrentBattleStairIndex(), tower.GetHadKeyCount()));
    }

    [Fact]
    public void ALaterModelTellsWhichComesFirst()
    {
        var first = (PuzzleName)Open(isWorldTour: false).StairDatas[0].Levels[0].Id;
        Click("Slot2");
        var toast = UIManager.Instance.GetObjByGameState(GameState.ToastPrefab)!;
        // The toast must name the first model, which is still to be built, and not the one that
        // was clicked.
        Assert.Contains(LevelNames.Of(first), toast.GetAllBelow<Text>().Single().Text);
    }

    [Fact]
    public void TheWorldToursBoardLeadsBackToItsPageAfterALevel()
    {
        Open(isWorldTour: true);
        Click("Start");
        new LevelHand(Game.App).FinishLevel();
        Settle(8);
        Click("LeaveBtn");
        Settle(3);
        Click("ClimbTowerAroundWorldChallengePanel(Clone)/BackBtn");
        Settle(2);
        // Compares the whole set of open panels, so a board or result left open behind the page
        // would fail the case.
        Assert.Equal([GameState.OverallActivtyBar], UIManager.Instance.PanelsByState.Keys);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALevelThatAKillHasInterruptedDuringAVideoGoesOnWithoutAKey(bool isWorldTour)
    {
        Open(isWorldTour);
        Click("Start");
        Settle(10);
        PuzzleManager.Instance.BeginTowerVideo(WatchVideoRewardType.TIPS);
        Settle(3);
        Game.KillHere();
        Game.Restart();
        // The constructor runs once for a case, so the count is set again for the restarted game.
        Player.FirstWorldLevelCompleteCount = 35;
        var tower = Open(isWorldTour);
        // Start took its key before the kill. The count must still be 1 after the level goes on,
        // since a second charge would leave 0.
        Assert.Equal(1, tower.GetHadKeyCount());
        Click("YesBtnObj");
        Settle(10);
        Assert.Equal((true, 1), (PuzzleManager.Instance.IsEnterBattle, tower.GetHadKeyCount()));
    }

    [Fact]
    public void WhoGivesAnInterruptedLevelUpIsOfferedWhatElseIsDue()
    {
        var level = (PuzzleName)Tower.StairDatas[0].Levels[0].Id;
        // An interrupted level is made by hand from two parts: its number in the tower's list and
        // its stored progress.
        PlayerKeys.TowerLevels(PuzzleLevelEnterType.ClimbTowerDiversified).Value = $"{(int)level}";
        Player.SetClimbTowerPuzzleProgress(level, "{}");
        // Without tickets the sale is due, but it must wait until the question about the
        // interrupted level is answered.
        Tower.ChangeCardVolumeTicket(-Tower.GetCardVolumeTicket());
        Open(isWorldTour: false);
        Assert.Contains(Texts.Get(TextId.ModelUnfinished), DialogText);
        Click("CancelBtnObj");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.ClimbTowerDiversifiedCardVolumePanel));
    }

    [Fact]
    public void TheLastCardOfTheWorldTourLeadsToItsCharacter()
    {
        var tour = ClimbTowerAroundWorldActivityManager.Instance;
        for (var stair = 0; stair < tour.StairDatas.Count; stair++)
        {
            tour.SetCurrentBattleStair(stair, -1);
            tour.FinishStair(stair);
            // The top stair keeps its cards closed, so that the last one is turned by a click on
            // the board.
            if (stair < tour.StairDatas.Count - 1) tour.TurnCard(tour.GetAllFragmentByStairIndex(stair).IndexOf(LevelRandomTeam.NoCard));
        }

        Open(isWorldTour: true);
        Click("Card6");
        Settle(1);
        var owned = Texts.Get(TextId.CharacterOwned, Player.GetGoods(tour.PieceGoods));
        Assert.Equal(owned, Game.App.World.FindComponent<TourCharacter>()!.CountText.Text);
        Click("GoBtn");
        // The character's own panel is opened on top of the list of characters, and the order of
        // the two is checked as well.
        Assert.Equal([GameState.CharactorsPanel, GameState.AchievementCharactorPopPanel], UIManager.Instance.PanelsByState.Keys);
    }

    [Fact]
    public void ATicketWinsTheStairAndTheBoardMovesOnByItself()
    {
        var tower = Open(isWorldTour: false);
        var (keys, tickets) = (tower.GetHadKeyCount(), tower.GetCardVolumeTicket());
        Click("Tickets");
        Click("Card1");
        // No click on Start follows the card: the board moves up within this time, and the
        // unchanged keys show that the ticket covered the way.
        Settle(4);
        Assert.Equal((1, keys, tickets - 1),
            (tower.GetCurrentBattleStairIndex(), tower.GetHadKeyCount(), tower.GetCardVolumeTicket()));
    }

    [Fact]
    public void TheTicketsDotGoesWithTheFirstLookAtTheirOfferUntilTheNextDay()
    {
        var tower = Open(isWorldTour: false);
        var dot = Game.App.World.FindComponent<StairTickets>()!.Dot;
        // Nothing is on offer while the player has keys and tickets; the dot appears once both are
        // used up.
        Assert.False(dot.ActiveSelf);
        tower.ChangeCardVolumeTicket(-tower.GetCardVolumeTicket());
        SpendKeys();
        Assert.True(dot.ActiveSelf);

        Click("Tickets");
        Assert.Equal((true, false), (UIManager.Instance.IsOpenPanel(GameState.ClimbTowerDiversifiedCardVolumePanel), dot.ActiveSelf));

        TimeManager.Skip(TimeSpan.FromDays(1));
        tower.FreshTicketByDate();
        // The new day brings keys again, and these have to be spent before the dot can return.
        SpendKeys();
        Assert.True(dot.ActiveSelf);

        void SpendKeys()
        {
            // Takes exactly what is there, so the count ends at zero on either day, and then lets
            // the board catch up.
            tower.ChangeUpStairKeyCount(-tower.GetHadKeyCount());
            Settle();
        }
    }

    [Fact]
    public void PropsThatHaveArrivedDoNotFlyAgainWithTheNextKeys()
    {
        var tower = Open(isWorldTour: false);
        var flights = new FlightView(Game.App);
        Player.AddGoods(GoodsType.Delay, 5);
        Settle();
        PayMgr.Instance.PropsBought.Raise();
        Assert.NotEmpty(TakeFlown());
        tower.ChangeUpStairKeyCount(1, isShowAnimation: true);
        // Exactly one flight, that of the key: the five props were taken by the first call and
        // must not come again.
        Assert.Single(TakeFlown());

        List<string> TakeFlown()
        {
            // Gives the flights time to start, then returns those that the update reports.
            Settle(3);
            return flights.Update();
        }
    }

    [Fact]
    public void WithoutKeysADayHasThreeForDiamondsAndThenNone()
    {
        var tower = Open(isWorldTour: false);
        // Costs whatever is held above 60, so the prices can be read from what remains.
        Player.CostGoods(GoodsType.Diamond, Player.GetGoods(GoodsType.Diamond) - 60, _ => { });
        Settle();
        tower.ChangeUpStairKeyCount(-tower.GetHadKeyCount());
        Settle();
        BuyKeyAndGiveUp();
        BuyKeyAndGiveUp();
        // The first two keys cost 50 together: 60 - 50 = 10.
        Assert.Equal(10, Player.GetGoods(GoodsType.Diamond));

        Click("Start");
        Click("YesBtnObj");
        // Ten diamonds do not pay for the third key, so the way leads to the sale of diamonds
        // instead.
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.ClimbTowerDiversifiedBuyDiamondPanel));
        Click("ClimbTowerDiversifiedBuyDiamondPanel(Clone)/CloseBtn");

        Player.AddGoods(GoodsType.Diamond, 40);
        Settle();
        BuyKeyAndGiveUp();
        // 10 + 40 = 50 is just the price of the third key. With the day's three sold and none in
        // hand, Start can no longer be pressed.
        Assert.Equal(0, Player.GetGoods(GoodsType.Diamond));
        Assert.False(Game.App.World.FindComponent<StairStart>()!.Get<Button>()!.Interactable);
    }

    [Fact]
    public void OutOfTimeAPlayerGoesOnByAPropOrGivesTheStairUp()
    {
        var tower = Open(isWorldTour: false);
        var props = Player.GetGoods(GoodsType.Delay);
        tower.SetCurrentBattleStair(0, tower.StairDatas[0].Levels[0].Id);
        // One level is won beforehand, so that giving the stair up later has something to take
        // back.
        tower.FinishCurrentStairBattleLevel((PuzzleName)tower.StairDatas[0].Levels[0].Id);
        Click("Start");
        RunOutOfTime();
        // The failure screen covers the level, whose buttons must not be reached through it.
        Assert.False(Game.Hand.Sight.CanTouch("tipBtn"));
        Click("UseBtn");
        Settle(1);
        Assert.Equal(props - 1, Player.GetGoods(GoodsType.Delay));
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.ClimbTowerDiversifiedResultFailurePanel));

        // Without props and videos the screen sells a pack.
        Player.CostGoods(GoodsType.Delay, Player.GetGoods(GoodsType.Delay), _ => { });
        // Uses up the videos in one step. With the props gone too, the pack is the only way left
        // to go on.
        tower.AddWatchVideoResurrectionCount(tower.GetMaxWatchVideoResurrectionCount());
        RunOutOfTime();
        var failure = Game.App.World.FindComponent<StairFailure>()!;
        Assert.Equal((false, true), (failure.VideoBtn.Owner.ActiveSelf, failure.PackBtn.ActiveSelf));
        Settle(4);
        Click("GiveUpBtn");
        Click("LeaveStairBtn");
        Settle(6);
        // Giving up costs the level won at the start, from 1 to 0, and is counted once.
        Assert.Equal((0, 1), (tower.GetFinishedLevelsInStair(0), tower.GetQuitClimbBattleCount()));
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.OverallActivtyBar));
    }

    [Fact]
    public void ALevelSellsTipsOnceItsTipVideosAreUsedUp()
    {
        var tower = Open(isWorldTour: false);
        Player.CostGoods(GoodsType.Tip, Player.GetGoods(GoodsType.Tip), _ => { });
        Click("Start");
        Settle(8);
        // The player has no tips left, so once the videos are used up too, the tip button can only
        // lead to the sale.
        Assert.True(tower.AddWatchVideoTipsCount(tower.GetMaxWatchVideoTipsCount()));
        Click("tipBtn");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.ClimbTowerDiversifiedBuyPropsPanel));
    }

    [Fact]
    public void AWholeKitForDiamondsIsOpenAtOnceAndAfterARestart()
    {
        var tower = Open(isWorldTour: false);
        Player.AddGoods(GoodsType.Diamond, tower.GetLevelKitBuyValue());
        Settle();
        // Read after the price has been added, so the check below sees just what the purchase
        // takes.
        var diamonds = Player.GetGoods(GoodsType.Diamond);
        Click("KitBtn");
        Click("BuyBtn");
        Settle(1);
        Assert.True(tower.IsFinished() && tower.IsExchangeAllKitLevel());
        Assert.Equal(diamonds - tower.GetLevelKitBuyValue(), Player.GetGoods(GoodsType.Diamond));

        Game.Restart();
        // Uses Tower and not the local variable, which was fetched before the restart.
        Assert.True(Tower.IsFinished() && Tower.IsExchangeAllKitLevel());
    }

    [Fact]
    public void TheRankingCanStillBeReadWhenTheTowerIsFinished()
    {
        Tower.WinAll();
        Open(isWorldTour: false);
        Click("CompleteMask/RankList");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.RankListPanel));
    }

    [Fact]
    public void TheLastModelThatCardsHaveWonLeadsToTheFinishedPage()
    {
        Open(isWorldTour: false);
        // The tower is won while its board is open, so the finished page has to come from closing
        // the prize and not from opening the board.
        Tower.WinAll();
        HomeUi.Open<StairPrize>(GameState.ClimbTowerDiversifiedRewardPanel, UIGroup.SECOND)!.Show(
            Player.LevelsOf((Kit)Tower.GetLevelKitId()).First());
        Settle(1);
        Game.Hand.Key(Key.Back);
        Settle(1);
        Assert.True(Game.Hand.Sight.CanTouch("CompleteMask/RankList"));
    }

    [Fact]
    public void TheFirstVisitTellsWhatTheRankingPays()
    {
        // Puts the stored mark back to 0, so that this visit counts as the first.
        new StoredInt("ClimbTowerDiversifieIsHadOpenRankRewadAlertDataKey_80").Value = 0;
        Open(isWorldTour: false);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.RankListClimbRewardAlertPanel));
        // The notice is closed before the click, since it would otherwise lie over the button.
        UIManager.Instance.HideUI(GameState.RankListClimbRewardAlertPanel);
        Settle(1);
        Click("RankBtn");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.RankListPanel) && Tower.IsHadOpenRankListPanel());
    }

    /// <summary>
    /// Participation is recorded before the activity runs, and the day's keys are refreshed before
    /// the page opens. The world tour needs one click more, as its board lies behind a page of its
    /// own.
    /// </summary>
    private CardTower Open(bool isWorldTour)
    {
        CardTower tower = isWorldTour ? ClimbTowerAroundWorldActivityManager.Instance : Tower;
        tower.RecordParticipation();
        Run(isWorldTour ? ActivityOpenStateType.ClimbTowerAroundWorld : ActivityOpenStateType.ClimbTowerDiversified);
        tower.FreshTicketByDate();
        Hub.OpenOverallActivityUI(tower.Kind);
        Settle(1);
        if (!isWorldTour) return tower;
        Click("SetOffBtn");
        Settle(1);
        return tower;
    }

    /// <summary>
    /// Expects a board without keys, where Start offers one for diamonds. The bought key is spent
    /// on entering and does not come back on leaving, so the method can be called again at once.
    /// </summary>
    private void BuyKeyAndGiveUp()
    {
        Click("Start");
        Click("YesBtnObj");
        Settle(8);
        Click("CloseBattleBtn");
        Click("LeaveStairBtn");
        Settle(6);
    }

    /// <summary>
    /// Releases the countdown and waits for the level's own time and a margin of 60. The time is
    /// read from Tower, so this suits only a running level of that tower.
    /// </summary>
    private void RunOutOfTime()
    {
        PuzzleManager.Instance.HoldCountdown(false);
        Settle(Tower.GetLevelTargetTime(PuzzleManager.Instance.CurrentLevel) + 60);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.ClimbTowerDiversifiedResultFailurePanel));
    }
}
