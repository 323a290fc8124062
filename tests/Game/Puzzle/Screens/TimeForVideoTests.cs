/*
 * Checks that a timed event level whose countdown has ended can go on after a video or an ad
 * ticket. LetTimeRunOut brings a level to its failure screen, the test takes the offer there, and
 * then the screen must be gone and the clock running with more time.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using static Brenvale.Game.Puzzle.PuzzleLevelEnterType;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>Videos in the timed levels of events, on a channel that has them.</summary>
public sealed class TimeForVideoTests() : LevelScreenTest(_ => KitSettings.Channel = "cnArm")
{
    [Theory]
    [InlineData(FLOURISHCHANGAN, GameState.FlourishChangAnResultFailurePanel)]
    [InlineData(TROY, GameState.TroyResultFailurePanel)]
    [InlineData(FASTFURIOUS, GameState.FastFuriousResultFailurePanel)]
    [InlineData(ClimbTowerAroundWorld, GameState.ClimbTowerAroundWorldResultFailurePanel)]
    public void WhenTheTimeIsOverAVideoGivesMoreAndIsCounted(PuzzleLevelEnterType route, GameState failure)
    {
        LetTimeRunOut(route, failure);
        var videos = VideosLeft();
        Hand.Click("VideoBtn");
        Hand.WatchVideo();
        Level.Wait(1);
        Assert.False(IsOpen(failure));
        // The upper bound allows one second more than the activity's extra time, and the lower
        // bound leaves room for what has run off since.
        Assert.InRange(Panel.Clock.CurrentTime, 20, TimedActivities.Of(route)!.GetAdditionBattleTime() + 1);

        // The count of videos is a label on the failure screen, so the time has to run out once
        // more before it can be read again.
        Panel.Clock.CurrentTime = 1;
        WaitFor(failure);
        Assert.Equal(videos - 1, VideosLeft());

        int VideosLeft() => int.Parse(
            UIManager.Instance.GetObjByGameState(failure)!.Get<StairFailure>()!.VideoCount.Text, CultureInfo.InvariantCulture);
    }

    [Fact]
    public void AnAdTicketGivesMoreTimeToo()
    {
        Own(GoodsType.AdTicket, 1);
        LetTimeRunOut(TROY, GameState.TroyResultFailurePanel);
        Hand.Click("VideoBtn");
        Level.Wait(0.5f);
        Hand.Click("AdPropsBtn");
        App.RunUntil(() => !IsOpen(GameState.TroyResultFailurePanel));
        Level.Wait(1);
        var time = Panel.Clock.CurrentTime;
        Level.Wait(2);
        // Two further seconds must take at least one off the clock, which shows that it really
        // runs again and wasn't merely refilled.
        Assert.InRange(Panel.Clock.CurrentTime, 10, time - 1);
        Assert.Equal(0, Player.GetGoods(GoodsType.AdTicket));
    }

    /// <summary>The player has no prop that would give more.</summary>
    private void LetTimeRunOut(PuzzleLevelEnterType route, GameState failure)
    {
        Own(GoodsType.Delay, 0);
        Open(PuzzleName.RamenShop, StairPlay.Of(route));
        // The start countdown is hidden and the level given a single second before the hold is
        // released, so the failure comes almost at once.
        UIManager.Instance.HideUI(GameState.TheCountdownPanel);
        Panel.Clock.ShowCountdown(1);
        Play.HoldCountdown(false);
        WaitFor(failure);
    }
}
