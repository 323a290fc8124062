/*
 * Plays star challenge levels through clicks and checks what the game keeps of them: how many
 * stars are lit and how much of the day's time is left. A test typically opens the tab, starts a
 * level, ends it by solving it, by letting the clock run out or by a kill, and then asks the
 * challenge manager. Where a result has to last, the game is restarted and the tab opened again
 * before the check. That order matters, because the board is read as present and the level hand
 * needs a running level.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The star challenge's levels, whose time is that of the day.</summary>
public sealed class StarLevelTests : StarChallengeTest
{
    /// <summary>
    /// Counts finished stars over the whole board, whichever floor is on show. It throws while
    /// Board is null, so read it after Open.
    /// </summary>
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
        // The upper bound proves that the Settle(10) inside the level was charged; the lower one
        // leaves room for solving and for the wait until victory.
        Assert.InRange(left, 100, DayTime - 10);

        Game.Restart();
        Open();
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
        // NextBtn was not clicked before the kill, so the star has to count without it, and no
        // dialog may ask about a level that is already solved.
        Assert.Equal((1, false), (Lit, Ui.IsOpenPanel(GameState.CommonDialog)));
    }

    [Fact]
    public void AKillDuringTheLevelCostsOnlyTheTimeThatWasPlayed()
    {
        Open();
        StartLevel();
        Level.PlaceNext();
        Level.PlaceNext();
        var pieces = Level.Screen.Tray.Left;
        Settle(20);
        Game.KillHere();

        Game.Restart();
        Open();
        // Check this before YesBtnObj, which resumes the level and with it the clock.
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
        FailToOpen(() => Click("StartBtn"));
        Assert.Equal((false, DayTime), (Challenge.IsInterrupted, Challenge.GetTodayLeftTime()));
    }

    [Fact]
    public void APackLetsALevelGoOnWhoseTimeIsOver()
    {
        Open();
        StartLevel();
        RunOutOfTime();
        Click("BuyBtn", "ConfirmBtn", "YesBtnObj");
        Assert.False(Ui.IsOpenPanel(GameState.ChallengeStarResultFailurePanel));
        Assert.InRange(BattlePanel.Current!.Clock.CurrentTime, 90, 301);

        RunOutOfTime();
        Settle(3);
        Click("GiveUpBtn", "LeaveBtn");
        Settle(3);
        // The bought time belonged to that level: once it is given up, the day stays at 0, which
        // is why StartBtn then opens the ad dialog instead of a level.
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
        // The same button is clicked a second time, so the failed request must have left its panel
        // open and usable.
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

        // One hour past the end, the round is over but the next has not begun; the test below
        // skips two days further to land in the next round.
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
        // Taken before the skip, because the new round brings other floors and the old id could no
        // longer be read from the board.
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

    private void ReachVictory()
    {
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.ChallengeStarResultVictoryPanel));
        Settle(2);
    }
}
