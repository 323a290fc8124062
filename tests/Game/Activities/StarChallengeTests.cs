/*
 * Tests the star challenge as a whole: its levels and daily time, its floors and cards, its tasks,
 * videos, packs and the gift for VIP players. The constructor unlocks the activity and starts a
 * round, and most tests then call Open to load the tab before they read the board or click. Some
 * drive the real buttons through a level, others call the manager or raise its events directly to
 * reach a state faster. Requests are answered while the app runs, so Settle or RunUntil stands
 * between an action and the check of its result.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Ads;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class StarChallengeTests : ActivityTest
{
    /// <summary>
    /// The time a fresh day is expected to give, compared directly with GetTodayLeftTime. With it,
    /// a bound such as DayTime - 10 means at most 230 left.
    /// </summary>
    private const int DayTime = 240;

    public StarChallengeTests()
    {
        Unlock();
        StartRound(ActivityOpenStateType.ChallengeStar);
    }

    private static ChallengeStarManager Challenge => ChallengeStarManager.Instance;

    private static int Lit => Challenge.Board!.starFloorList.SelectMany(floor => floor.levelList)
        .Count(star => star.state == ChallengeStarLevelState.Finish);

    private LevelHand Level => new(Game.App, Game.Hand);

    [Fact]
    public void TheGuideLeadsToTheFirstStarWhichCostsTimeForGood()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.ChallengeStar, false);
        Open();
        Assert.True(Ui.IsOpenPanel(GameState.GuideForcePanel));
        FollowGuides(() => GuideHelper.Instance.IsCanStartGuide(GuideIdType.ChallengeStar));
        Click("CloseBtn");

        StartLevel();
        Settle(10);
        Level.FinishLevel();
        ReachVictory();
        Click("NextBtn");
        Settle(4);
        Assert.Equal(1, Lit);
        var left = Challenge.GetTodayLeftTime();
        // With 240 for the day, between 100 and 230 may be left: the Settle(10) must have been
        // charged, but not the better part of the day.
        Assert.InRange(left, 100, DayTime - 10);

        Game.Restart();
        Open();
        // The time must match exactly after the restart, so loading neither gives seconds back nor
        // charges them twice.
        Assert.Equal((1, left), (Lit, Challenge.GetTodayLeftTime()));
    }

    [Fact]
    public void AKillOnTheVictoryScreenTakesNoStar()
    {
        Open();
        StartLevel();
        Level.FinishLevel();
        ReachVictory();
        Game.KillHere();

        Game.Restart();
        Open();
        Assert.Equal((1, false), (Lit, Ui.IsOpenPanel(GameState.CommonDialog)));
    }

    [Fact]
    public void AKillDuringTheLevelCostsOnlyTheTimeThatWasPlayed()
    {
        Open();
        StartLevel();
        Level.PlaceNext();
        Level.PlaceNext();
        // Noted after two placements, so that the resumed level can be shown to keep its tray and
        // not to start afresh.
        var pieces = Level.Screen.Tray.Left;
        Settle(20);
        Game.KillHere();

        Game.Restart();
        Open();
        Assert.InRange(Challenge.GetTodayLeftTime(), 150, DayTime - 15);
        Click("YesBtnObj");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BattleUI));
        Settle(2);
        Assert.Equal(pieces, Level.Screen.Tray.Left);
    }

    [Fact]
    public void ALevelThatCannotBeOpenedWasNeverBegun()
    {
        Open();
        // The failure covers just this click. A level that never opened must leave neither an
        // interruption to resume nor any time charged.
        FailToOpen(() => Click("StartBtn"));
        Assert.Equal((false, DayTime), (Challenge.IsInterrupted, Challenge.GetTodayLeftTime()));
    }

    [Fact]
    public void ATabThatIsLeftOpenOverMidnightHasTheNewDaysTime()
    {
        Open();
        Challenge.OnLevelStarted();
        Challenge.SetChallengeTime(7);
        // Reports the level as quit with 7 left, without playing one. The reply itself is ignored;
        // Settle lets it arrive before the time is read.
        Challenge.UpdateChallengeLevelRequest(ChallengeStarCloseType.Quit, _ => { });
        Settle();
        Assert.Equal(7, Challenge.GetTodayLeftTime());

        // The tab is not opened again after the skip, so the manager has to notice the new day by
        // itself and go from 7 back to 240.
        SkipTo(TimeManager.Now.AddDays(1));
        Assert.Equal(DayTime, Challenge.GetTodayLeftTime());
    }

    [Fact]
    public void APackLetsALevelGoOnWhoseTimeIsOver()
    {
        Open();
        StartLevel();
        RunOutOfTime();
        Click("BuyBtn", "ConfirmBtn", "YesBtnObj");
        Assert.False(Ui.IsOpenPanel(GameState.ChallengeStarResultFailurePanel));
        // RunOutOfTime had set the clock to 2, so a value of at least 90 can only come from the
        // pack.
        Assert.InRange(BattlePanel.Current!.Clock.CurrentTime, 90, 301);

        RunOutOfTime();
        Settle(3);
        Click("GiveUpBtn", "LeaveBtn");
        Settle(3);
        Assert.Equal((0, 0), (Lit, Challenge.GetTodayLeftTime()));
        Click("StartBtn");
        Assert.True(Ui.IsOpenPanel(GameState.ChallengeStarWatchAdDialog));
    }

    [Fact]
    public void WhoGivesUpWithoutAnAnswerCanLeaveOnceTheServerIsBack()
    {
        Open();
        StartLevel();
        RunOutOfTime();
        Settle(3);
        Click("GiveUpBtn");
        FailToReachServer(() => Click("LeaveBtn"));

        // A video has replaced the ad after this level, but not after the next one.
        Challenge.IsShowInterstitialAd = false;
        Click("LeaveBtn");
        Settle(3);
        Assert.Equal((false, true), (IsInLevel, Challenge.IsShowInterstitialAd));
    }

    [Fact]
    public void ACancelledPurchaseGivesNoSecondsBackAfterAKill()
    {
        Open();
        StartLevel();
        RunOutOfTime();
        Click("BuyBtn", "ConfirmBtn", "YesBtnObj");
        RunOutOfTime();
        Click("BuyBtn", "CancelBtn");
        Game.KillHere();

        Game.Restart();
        Open();
        // The first purchase went through and its time was used up; the second was cancelled. The
        // kill must not bring either back.
        Assert.Equal(0, Challenge.GetTodayLeftTime());
    }

    [Fact]
    public void WithoutAnAnswerNextCanBeTriedAgainAndAnEndedRoundLeadsHome()
    {
        Open();
        StartLevel();
        Level.FinishLevel();
        ReachVictory();
        FailToReachServer(() => Click("NextBtn"));

        SkipTo(Challenge.EndDate.AddHours(1));
        Click("NextBtn");
        Settle(4);
        Click("YesBtnObj");
        Settle(3);
        Assert.Equal((false, true), (IsInLevel, Ui.IsOpenPanel(GameState.MyWorld)));
    }

    [Fact]
    public void AModelThatIsFinishedInTheNextRoundLeadsToItsFloors()
    {
        Open();
        var floor = Challenge.Board!.starFloorList[0].floorId;
        StartLevel();
        Level.FinishLevel();
        ReachVictory();
        SkipTo(Challenge.EndDate.AddDays(2).AddHours(1));
        Click("NextBtn");
        Assert.Contains(Texts.Get(TextId.NextRoundBegan), DialogText, StringComparison.Ordinal);

        Click("YesBtnObj");
        Settle(4);
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
        Assert.NotEqual(floor, Challenge.Board.starFloorList[0].floorId);
    }

    /// <summary>
    /// The challenge is opened while the round runs and the clock then moved to shortly before its
    /// end. With 100 seconds left the video may still begin; with 50 a dialog appears instead, so
    /// the limit lies between the two.
    /// </summary>
    [Theory]
    [InlineData(100, GameState.AdPropsUsePanel)]
    [InlineData(50, GameState.CommonDialog)]
    public void NoVideoBeginsThatTheChallengeCouldNotPayAnyMore(int secondsLeft, GameState opened)
    {
        Open();
        SkipTo(Challenge.EndDate.AddSeconds(-secondsLeft));
        Ui.ShowUI(GameState.ChallengeStarWatchAdDialog, UIGroup.SECOND);
        Click("YesBtn");
        Assert.Equal(opened, Ui.GetCurrentState());
    }

    [Theory]
    [InlineData(WatchVideoRewardType.StoreAd_GetBag, 1)]
    [InlineData(WatchVideoRewardType.GachaOne, 0)]
    [InlineData(WatchVideoRewardType.Ad_ChallengeStar_Enter, 0)]
    public void VideosForDrawsAndForTheChallengeItselfCountForNoTask(WatchVideoRewardType kind, int counted)
    {
        var button = new SceneObject("Video").Add<WatchVideoBtn>();
        button.RewardType = kind;
        button.OnClickWatchVideo();
        Game.Hand.WatchVideo();
        Settle(4);

        List<StarChallengeDayTask> tasks = [];
        // The callback fills the list when the reply arrives. Without the Settle it could still be
        // empty, and Find would return null.
        Challenge.RequestTaskList(reply => tasks = reply.Data!.starChallengeDayTask);
        Settle();
        Assert.Equal(counted, tasks.Find(task => task.taskType == ChallengeStarTaskType.LookAd)!.num);
    }

    [Fact]
    public void TheLastStarOfAFloorBringsItsModelWhichLeadsBackToTheTab()
    {
        Own(GoodsType.ChallengeStarLightUpCard, 4);
        Open();
        // Four cards light four stars, which completes the first floor and brings up its reward.
        for (var star = 1; star <= 4; star++)
        {
            Click("CardBtn");
            Settle(4);
        }

        Assert.True(Ui.IsOpenPanel(GameState.CommonLevelRewardPanel));
        Click("InLevelBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BattleUI));
        Settle(2);
        Click("CloseBattleBtn");
        Settle(4);
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar) && Player.GetIsUnlocked(PuzzleName.PlanetariumHillDome));

        // The four cards are spent by now, so the same button offers a pack instead of lighting a
        // star.
        Click("CardBtn");
        Assert.True(Ui.IsOpenPanel(GameState.ChallengeStarCardVolumePanel));
        Click("BuyBtn", "ConfirmBtn", "YesBtnObj");
        Settle(2);
        Assert.Equal(5, Player.GetGoods(GoodsType.ChallengeStarLightUpCard));
    }

    [Fact]
    public void TheArrowsEndWithTheLastFloorAndATakenModelLeadsToTheOpenFloor()
    {
        Open();
        var floors = Panel<StarFloors>(GameState.OverallActivtyBar);
        Assert.Equal((false, true), (floors.LeftBtn.ActiveSelf, floors.RightBtn.ActiveSelf));
        // Starts at 1 because the first floor is already on show: a board of three floors takes
        // two clicks.
        for (var floor = 1; floor < Challenge.Board!.starFloorList.Count; floor++) Click("RightBtn");
        Assert.Equal((true, false), (floors.LeftBtn.ActiveSelf, floors.RightBtn.ActiveSelf));

        // The view stands on the last floor here, so a return to the open floor can be told from
        // not moving at all.
        Player.LevelRewardClosed.Raise(0);
        Settle();
        Assert.True(floors.ShowsOpenFloor);
    }

    [Fact]
    public void TheTimeAndCardsOfAPackFlyToTheirOwnCounters()
    {
        const int PackWithBoth = 214;
        Open();
        var page = Panel<ChallengeStarMainPanel>(GameState.OverallActivtyBar);
        Challenge.PackReceived.Raise(new() { playerHierarchyId = PackWithBoth });
        // The icons are passed in the opposite order to the one expected, so the result has to
        // come from the flights themselves and not from the argument.
        Assert.Equal([page.TimeIcon, page.CardIcon], FlightTargets.Follow(Game.App, [page.CardIcon, page.TimeIcon]));
    }

    [Fact]
    public void TheBoughtKitEndsTheChallengeAndItsQuestions()
    {
        Open();
        Click("KitBtn", "BuyBtn", "ConfirmBtn", "YesBtnObj", "CloseBtn");
        Settle(2);
        Assert.True(Challenge.IsFinished() && Game.Hand.Sight.CanTouch("SeeDetailsBtn"));
        // No request may still be running once the challenge is finished.
        Assert.False(Game.App.Get<Web>().IsBusy);
        Assert.False(Challenge.IsShowRedPoint());
    }

    [Fact]
    public void EachRoundGreetsVipPlayersWithItsGift()
    {
        PayMgr.Instance.BuyProduct(PayProductEnum.MonthCard_Id, PurchaseEnterType.None, false, true);
        Settle();
        Click("ConfirmBtn");
        Click("YesBtnObj");
        // Within a round the gift is taken once, and opening the tab again must not show its
        // panel. The second pass proves that a new round offers it again.
        for (var round = 0; round < 2; round++)
        {
            Open();
            Click("GetVipBtn");
            Open();
            Assert.False(Ui.IsOpenPanel(GameState.PuzzleModelVipPanel));
            StartRound(ActivityOpenStateType.ChallengeStar);
        }
    }

    private static void Unlock() =>
        Player.FirstWorldLevelCompleteCount = GuideHelper.Instance.GetUnlockNeedNum(FunctionIdType.ChallengeStar);

    /// <summary>
    /// Sets the unlock count on each call, so that it also works right after a restart, and then
    /// gives the tab time to load and settle.
    /// </summary>
    private void Open()
    {
        Unlock();
        Settle();
        Hub.OpenOverallActivityUI(OverallActivityType.ChallengeStar);
        Settle(1.5f);
    }

    private void StartLevel()
    {
        Click("StartBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BattleUI));
        Settle(4);
    }

    private void ReachVictory()
    {
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.ChallengeStarResultVictoryPanel));
        Settle(2);
    }

    /// <summary>
    /// Leaves 2 on the clock and lets the game run it down, so the normal path to the failure panel
    /// is taken. A level must be running, or Current is null.
    /// </summary>
    private void RunOutOfTime()
    {
        BattlePanel.Current!.Clock.CurrentTime = 2;
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.ChallengeStarResultFailurePanel));
        Settle();
    }
}
