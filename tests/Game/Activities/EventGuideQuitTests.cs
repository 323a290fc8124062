/*
 * Starts the guide of an event, breaks it off twice by a restart, and then follows it to its end.
 * Each restart is followed by a new request for the open events, because Open needs to know of the
 * round again.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Quits the game in the middle of an event's guide: it must come again, reach its end, and leave the page usable.</summary>
public sealed class EventGuideQuitTests : ActivityTest
{
    [Theory]
    [InlineData(OverallActivityType.CharacterLottery, ActivityOpenStateType.CharLottery, GuideIdType.CharacterLottery)]
    [InlineData(OverallActivityType.ChallengeStar, ActivityOpenStateType.ChallengeStar, GuideIdType.ChallengeStar)]
    [InlineData(OverallActivityType.TravelDiary, ActivityOpenStateType.TravelDiary, GuideIdType.TravelDiary)]
    [InlineData(OverallActivityType.TreasureHunt, ActivityOpenStateType.TreasureHunt, GuideIdType.TreasureHunt)]
    [InlineData(OverallActivityType.WorkShop, ActivityOpenStateType.WorkShop, GuideIdType.WorkShop)]
    public void AGuideSurvivesAQuit(OverallActivityType kind, ActivityOpenStateType type, GuideIdType guide)
    {
        Player.FirstWorldLevelCompleteCount = 1000;
        StartRound(type);
        GuideHelper.Instance.ForceFinishModule(guide, false);
        // Two quits, an early and a later one, on the same player.
        foreach (var turnsUntilQuit in new[] { 5, 12 })
        {
            Open(kind);
            // A copy that the condition counts down: with 5 it allows five turns and then stops
            // the guide midway.
            var turns = turnsUntilQuit;
            FollowGuides(() => turns-- > 0);
            Game.Restart();
            Player.FirstWorldLevelCompleteCount = 1000;
            Hub.RequestActivityOpenStateData(false);
            Settle();
        }

        Open(kind);
        // A guide may come in several parts. Three tries are the limit, so a guide that never ends
        // fails below instead of hanging.
        for (var part = 0; part < 3 && !GuideHelper.Instance.IsGuideFinished(guide); part++)
        {
            new LevelHand(Game.App, Game.Hand).FollowTutorial();
            Settle(4);
        }

        Assert.True(GuideHelper.Instance.IsGuideFinished(guide));
        // A panel left open by the guide would keep the page from being used.
        Assert.False(Ui.IsOpenPanel(GameState.GuideForcePanel));
    }
}
