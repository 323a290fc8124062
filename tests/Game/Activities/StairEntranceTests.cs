/*
 * Checks where stair events show themselves outside their own boards: on posters, as icons in the
 * city list, and not at all on a player's first day. The tests start events with Run, show a panel
 * through UIManager, let it settle and then read the component that the panel has brought into the
 * world. UnlockStairs sets the day and the number of finished models that the events ask for, so
 * it comes before the panels are shown. The newcomer's test leaves it out on purpose.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The posters and icons that lead to stair events.</summary>
public sealed class StairEntranceTests : StairEventTest
{
    [Fact]
    public void EachPosterTellsItsOwnStoryOnce()
    {
        UnlockStairs();
        foreach (var (type, poster) in new[]
        {
            (ActivityOpenStateType.ChangAn, GameState.FlourishChangAnPublicityPanel),
            (ActivityOpenStateType.FastFurious, GameState.FastFuriousPublicityPanel),
            (ActivityOpenStateType.ClimbTowerAroundWorld, GameState.ClimbTowerAroundWorldPublicityPanel),
        })
        {
            Run(type);
            // The poster is shown twice in the same event: Opening has to be active the first time
            // and inactive the second. It is hidden in between because FindComponent looks for a
            // StairPoster without saying which.
            foreach (var isFirst in new[] { true, false })
            {
                UIManager.Instance.ShowUI(poster, UIGroup.SECOND);
                Settle(2);
                Assert.Equal(isFirst, Game.App.World.FindComponent<StairPoster>()!.Opening.ActiveSelf);
                UIManager.Instance.HideUI(poster);
            }
        }
    }

    [Fact]
    public void AnIconInTheCityListMovesWhileItsKeysSufficeForALevel()
    {
        UnlockStairs();
        PuzzleLevelEnterType[] routes = [Dinosaurs, Troy, ChangAn, Christmas, PuzzleLevelEnterType.ClimbTowerDiversified, WorldTour];
        var events = Array.ConvertAll(routes, route => TimedActivities.Of(route)!);
        foreach (var stairs in events) Run(stairs.OpenStateType);
        foreach (var missing in new[] { 0, 1 })
        {
            // ChangeUpStairKeyCount takes a difference, so the held keys are subtracted from the
            // wanted count. With a price of 100, 250 held and one missing, the change is 100 - 1 -
            // 250 = -151, which leaves 99: one too few for a level.
            foreach (var stairs in events) stairs.ChangeUpStairKeyCount(stairs.GetConsumeTicketCount() - missing - stairs.GetHadKeyCount());
            // The city list is closed and shown again after the counts have changed, and the icons
            // are looked up only then.
            UIManager.Instance.HideAllUI();
            UIManager.Instance.ShowUI(GameState.MainUI);
            Settle(1);
            var icons = Game.App.World.FindComponents<StairEntrance>().Where(entrance => routes.Contains(entrance.Route)).ToList();
            Assert.Equal(routes.Length, icons.Count);
            Assert.All(icons, icon => Assert.Equal(missing == 0, icon.Icon.Enabled));
        }
    }

    [Fact]
    public void ANewcomerSeesNoStairEventOnTheFirstDay()
    {
        // The event runs from the start, so the player's day is the only thing that changes
        // between the two answers: locked on day 1, open after the skip to day 2.
        Run(ActivityOpenStateType.FastFurious);
        Assert.Equal(1, Player.GetDay());
        Assert.False(TimedActivities.Of(Dinosaurs)!.IsActivated());
        TimeManager.Skip(TimeSpan.FromDays(1));
        Assert.True(TimedActivities.Of(Dinosaurs)!.IsActivated());
    }
}
