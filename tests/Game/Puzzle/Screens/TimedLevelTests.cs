/*
 * Tests levels built against a countdown: their screens for giving up, failing and winning, what
 * holds the clock, what adds time, and how an interrupted tower level resumes. Begin is the usual
 * start. It opens the level, closes the start countdown, sets the seconds and releases the hold,
 * while tests about the start itself call Open and leave the hold in place. The checks read the
 * shared LevelClock through Clock and the pieces left through Tray, where an untouched RamenShop
 * level has 14.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Kits;
using static Brenvale.Game.Puzzle.PuzzleLevelEnterType;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>Levels that an activity lets the player build against the clock.</summary>
public sealed class TimedLevelTests : LevelScreenTest
{
    private LevelClock Clock => Panel.Clock;

    /// <summary>
    /// Each row gives a kind of play, then its screens for giving up, failing and winning, in the
    /// order of the test's parameters.
    /// </summary>
    public static TheoryData<PlayKind, GameState, GameState, GameState> Endings => new()
    {
        { StairPlay.Of(UPSTAIR), GameState.GiveUpPanel, GameState.ChristmasResultFailurePanel, GameState.ChristmasResultVictoryPanel },
        { Troy, GameState.TroyGiveUpPanel, GameState.TroyResultFailurePanel, GameState.TroyResultVictoryPanel },
        {
            Tower, GameState.ClimbTowerFramentGiveUpPanel, GameState.ClimbTowerFramentResultFailurePanel,
            GameState.ClimbTowerFramentResultVictoryPanel
        },
        {
            StarPlay.Instance, GameState.ChallengeStarGiveUpPanel, GameState.ChallengeStarResultFailurePanel,
            GameState.ChallengeStarResultVictoryPanel
        },
    };

    private static StairPlay Troy => StairPlay.Of(TROY);

    private static StairPlay Tower => StairPlay.Of(ClimbTowerFragment);

    [Theory]
    [MemberData(nameof(Endings))]
    public void EachActivityHasItsOwnScreensForGivingUpFailingAndWinning(
        PlayKind kind, GameState giveUp, GameState failure, GameState victory)
    {
        Begin(kind, seconds: 5);
        Hand.Click("CloseBattleBtn");
        Close(giveUp);
        // The clock is set running again after the give-up screen, so that the rest of the five
        // seconds can pass and bring the failure.
        Panel.SetClockRunning(true);

        WaitFor(failure);
        Close(failure);
        Play.AddTime(600, 0);
        // The countdown had ended, so it starts anew with the 600 seconds and the one extra second
        // of every restart.
        Assert.Equal(601, Clock.CurrentTime);

        Level.FinishLevel();
        WaitFor(victory);
        Assert.False(Panel.Ending.SkipButton.ActiveSelf);
        // Of the four kinds only Troy and Tower keep the time of the level in the store. For the
        // others the value must stay at zero.
        Assert.Equal(kind == Troy || kind == Tower, Store.GetFloat(Play.CurrentLevelTimeKey) > 0);
    }

    [Fact]
    public void NothingMovesBeforeTheStartCountdownEnds()
    {
        Open(PuzzleName.RamenShop, Troy);
        var time = Clock.CurrentTime;
        // Only the panel is hidden here and the hold is not released, unlike in Begin. Taking a
        // piece, swiping and turning the wheel must therefore all come to nothing, and the clock
        // must not move.
        Close(GameState.TheCountdownPanel);
        Level.Take(Piece("A01"));
        Level.Wait(2);
        Hand.Release();
        Level.Swipe(-1);
        Hand.MoveTo(Panel.ModelArea.ScreenArea.Centre);
        Hand.Wheel(1);
        Level.Wait(0.6f);

        Assert.Equal((default, false), (Play.CurrentDirect, Panel.Zoom.OnCameraPinMove));
        Assert.Equal((time, false, false), (Clock.CurrentTime, Panel.Held.IsHeld, Panel.CloseBattleBtn.Interactable));
    }

    [Fact]
    public void APieceOverItsSlotGoesBackWhenTheTimeRunsOut()
    {
        Begin(Troy, seconds: 2);
        Level.Take(Piece("A01"));
        Level.HoldOver(Piece("A01"));
        // The finger is still down over the right slot when the time ends. The piece must be
        // dropped at that moment, and the later release must not place it, so all 14 are left.
        WaitFor(GameState.TroyResultFailurePanel);
        Assert.False(Panel.Held.IsHeld);
        Hand.Release();

        Assert.Equal(14, Tray.Left);
    }

    [Fact]
    public void OnlySecondsThatWereWonBringAStarLevelBack()
    {
        Begin(StarPlay.Instance, seconds: 2);
        WaitFor(GameState.ChallengeStarResultFailurePanel);
        ChallengeStarManager.Instance.TimeAdded.Raise(0);
        // Zero won seconds must change nothing, while a single one clears both the end of the time
        // and the hold on the screen.
        Assert.True(Clock.HasRunOut && Clock.IsScreenHeld);
        ChallengeStarManager.Instance.TimeAdded.Raise(1);
        Assert.False(Clock.HasRunOut || Clock.IsScreenHeld);
    }

    [Fact]
    public void ATowerLevelThatWentOnAfterAPurchaseBeginsAnewTheNextTime()
    {
        Begin(Tower, seconds: 100);
        Level.PlaceNext();
        Play.BeginTowerPurchase("time");
        // A purchase with another name must not count as the awaited one. Only the second call
        // completes what BeginTowerPurchase announced.
        PayMgr.Instance.PurchaseSucceeded.Raise("other");
        PayMgr.Instance.PurchaseSucceeded.Raise("time");

        Open(PuzzleName.RamenShop, Tower);
        // One piece had been placed, so a level that went on would show 13. A full tray and the
        // start countdown prove a new beginning.
        Assert.Equal((14, true), (Tray.Left, IsOpen(GameState.TheCountdownPanel)));
    }

    [Fact]
    public void ATipStopsTheCountdownForSixSeconds()
    {
        Begin(Troy, seconds: 100);
        Own(GoodsType.Tip, 1);
        Hand.Click("tipBtn");
        App.RunUntil(() => Clock.TipPauseTime > 0);
        var time = Clock.CurrentTime;

        // 5.5 seconds lie within the pause, so the time must be exactly the same. After 7.5
        // seconds in all, the pause is over and the clock has moved.
        Level.Wait(5.5f);
        Assert.Equal(time, Clock.CurrentTime);
        Level.Wait(2);
        Assert.True(Clock.CurrentTime < time);
    }

    [Theory]
    [InlineData(FASTFURIOUS)]
    [InlineData(ClimbTowerFragment)]
    public void MembersGetHalfAsMuchTimeAgain(PuzzleLevelEnterType activity)
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Open(PuzzleName.RamenShop, StairPlay.Of(activity));
        // The start countdown is left to end by itself, since the bonus belongs to the regular
        // start that Begin would cut short.
        App.RunUntil(() => !Clock.IsScreenHeld, seconds: 30);

        // 180 seconds with the members' bonus, and the one second more with which a countdown
        // begins.
        Assert.Equal(181, Clock.CurrentTime);
    }

    [Fact]
    public void MembersGetNoSecondBonusForATowerLevelThatGoesOn()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Begin(Tower, seconds: 100);
        Level.PlaceNext();
        (Clock.CurrentTime, Clock.ActivityTiming) = (50, 50);
        Play.BeginTowerVideo(WatchVideoRewardType.TIPS);

        Open(PuzzleName.RamenShop, Tower);
        Assert.False(App.World.FindComponent<TimingActivitiesPanel>()!.Explanation.ActiveSelf);
        App.RunUntil(() => !Clock.IsScreenHeld, seconds: 30);
        App.Run(3);
        // Three seconds from 50 leave about 47. A second bonus would push the clock above the
        // upper bound.
        Assert.InRange(Clock.CurrentTime, 45, 50);
    }

    [Theory]
    [InlineData(WatchVideoRewardType.TIPS, GameState.TheCountdownPanel, 50)]
    [InlineData(WatchVideoRewardType.ClimbTower_WatchVideoRewardType, GameState.ClimbTowerFramentResultFailurePanel, 1)]
    public void ATowerLevelGoesOnWhereAVideoHasInterruptedIt(WatchVideoRewardType video, GameState opensWith, float seconds)
    {
        Begin(Tower, seconds: 100);
        Level.PlaceNext();
        (Clock.CurrentTime, Clock.ActivityTiming) = (50, 50);
        Play.BeginTowerVideo(video);

        Open(PuzzleName.RamenShop, Tower);

        // 13 is the full tray less the piece placed before the video. The tip video comes back to
        // the start countdown with its 50 seconds, the other one to the failure screen with a
        // single second.
        Assert.Equal((13, seconds, true), (Tray.Left, Clock.CurrentTime, IsOpen(opensWith)));
    }

    [Fact]
    public void TheEventLogTellsWhenAVideoInATowerLevelBeginsAndWhenItsHelpIsUsed()
    {
        KitSettings.Channel = "cnArm";
        Begin(Tower, seconds: 300);
        Player.SetHelpMeBtnTimes(0);
        Own(GoodsType.Tip, 0);
        AskForTip(byVideo: true);
        // AskForTip waits until a tip piece is set. If the first were still there, the second wait
        // would end at once, so a piece is placed in between.
        Level.PlaceNext();
        Own(GoodsType.Tip, 1);
        AskForTip(byVideo: false);
        Level.Wait(5.5f);
        Hand.Click("helpMeBtn");
        Hand.WatchVideo();
        Level.Wait(2);
        Level.PlaceNext();

        var requests = KitsTest.EventsOf(App).Where(line => line.Contains(" ad_request "));
        Assert.Equal(
            ["type=6 number=7", "type=6 number=10", "type=9 number=7", "type=9 number=8", "type=9 number=10"],
            requests.Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Select(words => $"{words[2]} {words[4]}"));

        void AskForTip(bool byVideo)
        {
            Hand.Click("tipBtn");
            if (byVideo) Hand.WatchVideo();
            App.RunUntil(() => Play.Scene!.TipPiece != null);
        }
    }

    [Fact]
    public void BoughtTimeRestartsAFinishedCountdownAndLengthensARunningOneOnlyAsABonus()
    {
        Begin(Troy, seconds: 50);
        const int Bought = 60, Restarted = Bought + 1; // It begins with one second more.
        (float Left, bool IsBonus, float Expected)[] cases =
            [(0, false, Restarted), (0, true, Restarted), (50, false, 50), (50, true, 50 + Bought)];
        // The cases share one clock, so each sets its own time first. An ended countdown gives 61
        // with or without the bonus; a running one stays at 50, or becomes 110 as a bonus.
        foreach (var (left, isBonus, expected) in cases)
        {
            Clock.CurrentTime = left;
            Panel.Timed.AddLevelTime(Bought, isBonus);
            Assert.Equal(expected, Clock.CurrentTime);
        }
    }

    /// <summary>
    /// 249.9 is cut to 249, which is 4 × 60 + 9, and not rounded up to 250. 3723 is 3600 + 2 × 60 +
    /// 3, and 42 stays in plain seconds.
    /// </summary>
    [Theory]
    [InlineData(249.9f, "04 : 09")]
    [InlineData(3723, "01 : 02 : 03")]
    [InlineData(3600, "01 : 00 : 00")]
    [InlineData(42, "42 s")]
    public void TimeIsWrittenByItsSize(float seconds, string text) => Assert.Equal(text, LevelClock.Format(seconds));

    private void Close(GameState state)
    {
        // Closing doubles as a check that the screen had opened, and the message names the one
        // that was missing.
        Assert.True(IsOpen(state), $"{state} is not open.");
        UIManager.Instance.HideUI(state);
        App.Frames();
    }

    private void Begin(PlayKind kind, float seconds)
    {
        Open(PuzzleName.RamenShop, kind);
        Close(GameState.TheCountdownPanel);
        // The seconds are set while the clock is still held, so none of them is lost before the
        // test begins.
        Clock.ShowCountdown(seconds);
        Play.HoldCountdown(false);
    }
}
