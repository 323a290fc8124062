/*
 * Plays the climb towers from the board into a level and back: winning a stair, turning its card,
 * running out of time, giving up and going on after an interruption. Open brings the player to the
 * board, Start enters the next level, and the pauses let the change of screens finish before the
 * next click. InterruptFirstLevel writes the stored state of a broken-off level and has to run
 * before Open, which is when the question about it appears. RunOutOfTime needs a running level and
 * ends on the failure screen.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Activities;

public sealed class ClimbTowerScreenTests : ClimbTowerScreenTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWonStairTurnsACardAndLeadsUp(bool isWorldTour)
    {
        var tower = Open(isWorldTour);
        // Start picks the next unfinished level of the stair by itself, so the loop needs no
        // choice of slot. The flag is read from the tower's own data after the return to the
        // board.
        foreach (var level in tower.StairDatas[0].Levels)
        {
            Click("Start");
            new LevelHand(Game.App).FinishLevel();
            Settle(8);
            Click("LeaveBtn");
            Settle(3);
            Assert.True(level.IsFinished);
        }

        // The first cards are pointed at without a click.
        tower.ChangeCurrentNewbieGuideCount(-2);
        Game.App.World.FindComponent<TowerBoard>()!.Refresh();
        var hand = Game.App.World.FindComponent<RewardCards>()!.Hand;
        Assert.False(hand.IsActive);
        // The stair is won but its card is still face down, so this click only brings up the
        // pointing hand and the index stays 0. After Card2 is turned the same button leads to the
        // stair at index 1.
        Click("Start");
        Assert.Equal((0, true), (tower.GetCurrentBattleStairIndex(), hand.IsActive));
        Click("Card2");
        Settle(1);
        Assert.Equal((true, false), (tower.StairDatas[0].GetRewardFragmentID() > 0, hand.IsActive));
        Click("Start");
        Settle(2);
        Assert.Equal((1, 1), (tower.GetCurrentBattleStairIndex(), tower.GetHadKeyCount()));
    }

    [Fact]
    public void WhoCannotPlayIsToldWhyAndKeepsTheKeys()
    {
        var keys = Open(isWorldTour: false).GetHadKeyCount();
        // Each obstacle is taken away before the next is set, so that each dialog has a single
        // cause.
        foreach (var (reason, change) in new (int, Action<bool>)[]
        {
            (TextId.TowerOffline, isOn => Game.App.Get<Device>().IsCutOff = isOn),
            (TextId.ActivityBarred, isOn => AntiCheatingManager.Instance.IsCheatingPlayer = isOn),
        })
        {
            change(true);
            Click("Start");
            Assert.Contains(Texts.Get(reason), DialogText);
            Click("YesBtnObj");
            change(false);
        }

        // The keys are compared with the number from before both tries, so a key taken by either
        // would show.
        Assert.Equal((false, keys), (IsInLevel, Tower.GetHadKeyCount()));
    }

    [Fact]
    public void ALaterModelTellsWhichComesFirst()
    {
        var first = (PuzzleName)Open(isWorldTour: false).StairDatas[0].Levels[0].Id;
        // The second model is clicked while the first is unfinished. The hint must name the first
        // level, not the one clicked.
        Click("Slot2");
        Assert.Contains(LevelNames.Of(first), ToastText);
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
        // The whole list of open panels is compared, so a board or a level screen left open below
        // the page would fail the test too.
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
        // The game is killed while the video runs, so the level has begun and its key is spent,
        // but neither the level nor the video has come to an end.
        PuzzleManager.Instance.BeginTowerVideo(WatchVideoRewardType.TIPS);
        Settle(3);
        Game.KillHere();
        Game.Restart();
        // Sets the count of the base class again, so that the restarted game lets the player into
        // the tower.
        Player.FirstWorldLevelCompleteCount = 35;
        var tower = Open(isWorldTour);
        // The number is read before and after the level is resumed. It is 1 both times, so going
        // on costs nothing.
        Assert.Equal(1, tower.GetHadKeyCount());
        Click("YesBtnObj");
        Settle(10);
        Assert.Equal((true, 1), (PuzzleManager.Instance.IsEnterBattle, tower.GetHadKeyCount()));
    }

    [Theory]
    [InlineData(false, "Start")]
    [InlineData(true, "YesBtnObj")]
    public void ALevelThatCannotBeOpenedGivesBackTheKeysThatItHasCost(bool isInterrupted, string start)
    {
        // Without an interruption the level is started by Start; with one, by the Yes of the
        // question that Open brings up. Both ways must leave the number of keys as it was before
        // the failed click.
        if (isInterrupted) InterruptFirstLevel();
        Open(isWorldTour: false);
        var keys = Tower.GetHadKeyCount();
        FailToOpen(() => Click(start));
        Assert.Equal(keys, Tower.GetHadKeyCount());
    }

    [Fact]
    public void AnInterruptedLevelWaitsForTheNetwork()
    {
        InterruptFirstLevel();
        Open(isWorldTour: false);
        // The connection is cut only after the tower is open, so it is the Yes that meets the
        // missing network and not the way to the board.
        Game.App.Get<Device>().IsCutOff = true;
        Click("YesBtnObj");
        Assert.Contains(Texts.Get(TextId.TowerOffline), DialogText);
        Assert.False(IsInLevel);
    }

    [Fact]
    public void WhoGivesAnInterruptedLevelUpIsOfferedWhatElseIsDue()
    {
        InterruptFirstLevel();
        // Without tickets their offer is due as well. The question about the level comes first,
        // and the offer follows once the player declines.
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
            // The card of the last stair stays face down, so that the click on Card6 below is the
            // one that completes the tour.
            if (stair < tour.StairDatas.Count - 1) tour.TurnCard(tour.GetAllFragmentByStairIndex(stair).IndexOf(LevelRandomTeam.NoCard));
        }

        Open(isWorldTour: true);
        Click("Card6");
        Settle(1);
        var owned = Texts.Get(TextId.CharacterOwned, Player.GetGoods(tour.PieceGoods));
        Assert.Equal(owned, Game.App.World.FindComponent<TourCharacter>()!.CountText.Text);
        Click("GoBtn");
        // The characters' page is open with the character's own panel after it.
        Assert.Equal([GameState.CharactorsPanel, GameState.AchievementCharactorPopPanel], UIManager.Instance.PanelsByState.Keys);
    }

    [Fact]
    public void OutOfTimeAPlayerGoesOnByAPropOrGivesTheStairUp()
    {
        var tower = Open(isWorldTour: false);
        var props = Player.GetGoods(GoodsType.Delay);
        tower.SetCurrentBattleStair(0, tower.StairDatas[0].Levels[0].Id);
        // Finishing the first level beforehand gives the stair some progress. Without it the 0
        // finished levels at the end would not show that giving up loses the stair.
        tower.FinishCurrentStairBattleLevel((PuzzleName)tower.StairDatas[0].Levels[0].Id);
        Click("Start");
        RunOutOfTime();
        Assert.False(Game.Hand.Sight.CanTouch("tipBtn"));
        // A second click must not use another prop: the number falls by 1, not by 2.
        ClickTwice("UseBtn");
        Assert.Equal(props - 1, Player.GetGoods(GoodsType.Delay));
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.ClimbTowerDiversifiedResultFailurePanel));

        // Without props and videos the screen sells a pack.
        Player.CostGoods(GoodsType.Delay, Player.GetGoods(GoodsType.Delay), _ => { });
        // The videos are used up as well as the props, so neither way to go on is left and the
        // screen has to offer the pack instead of the video.
        tower.AddWatchVideoResurrectionCount(tower.GetMaxWatchVideoResurrectionCount());
        RunOutOfTime();
        var failure = Game.App.World.FindComponent<StairFailure>()!;
        Assert.Equal((false, true), (failure.VideoBtn.Owner.ActiveSelf, failure.PackBtn.ActiveSelf));
        Settle(4);
        Click("GiveUpBtn");
        var question = Game.App.World.FindComponent<StairGiveUp>()!;
        Assert.Equal((false, true), (question.VideoBtn.Owner.ActiveSelf, question.ContinueBtn.ActiveSelf));
        Click("LeaveStairBtn");
        Settle(6);
        // Giving up takes back the level finished at the start, so the stair stands at 0, and
        // counts as one quit.
        Assert.Equal((0, 1), (tower.GetFinishedLevelsInStair(0), tower.GetQuitClimbBattleCount()));
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.OverallActivtyBar));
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
        // The tower is won while its board is open, so the board still shows the state from
        // before. Leaving the prize must bring up the finished page without opening the tower
        // anew.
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
        // A stored 0 stands for a player who has not seen the notice. The key has to match the one
        // the game uses letter for letter, or the notice may stay away.
        new StoredInt("ClimbTowerDiversifieIsHadOpenRankRewadAlertDataKey_80").Value = 0;
        Open(isWorldTour: false);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.RankListClimbRewardAlertPanel));
        UIManager.Instance.HideUI(GameState.RankListClimbRewardAlertPanel);
        Settle(1);
        Click("RankBtn");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.RankListPanel) && Tower.IsHadOpenRankListPanel());
    }

    /// <summary>
    /// Stores the level's id as the tower's running level together with progress for it, as if a
    /// game had ended in the middle. Open then asks whether to go on.
    /// </summary>
    private static void InterruptFirstLevel()
    {
        var level = (PuzzleName)Tower.StairDatas[0].Levels[0].Id;
        PlayerKeys.TowerLevels(PuzzleLevelEnterType.ClimbTowerDiversified).Value = $"{(int)level}";
        Player.SetClimbTowerPuzzleProgress(level, "{}");
    }

    private void RunOutOfTime()
    {
        PuzzleManager.Instance.HoldCountdown(false);
        // Waits 60 longer than the level's target time, which leaves room for the failure screen
        // to appear. The assertion makes sure that callers really start from that screen.
        Settle(Tower.GetLevelTargetTime(PuzzleManager.Instance.CurrentLevel) + 60);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.ClimbTowerDiversifiedResultFailurePanel));
    }
}
