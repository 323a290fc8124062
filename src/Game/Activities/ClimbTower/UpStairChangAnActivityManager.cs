/*
 * Configures stair event 2 and leaves its running to StairEvent. The route set here is what
 * TimedActivities uses to find this event again from a level, so it must differ from the routes of
 * other stair activities. Keys are priced at 10, 20 and 30.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The second stair event. It has no tab.</summary>
public sealed class UpStairChangAnActivityManager() : StairEvent(
    new(2, ActivityOpenStateType.ChangAn, OverallActivityType.None, "")
    {
        Route = PuzzleLevelEnterType.FLOURISHCHANGAN,
        KitMode = PlayMode.PlayMode_FlourishChangAn,
        KitPlace = 250,
        LeastKeys = 0,
        MostKeys = MostFreeKeys,
        KeyPrices = [10, 20, 30],
    }), ILeadingKit
{
    private static readonly AppLocal<UpStairChangAnActivityManager> instance = new(() => new());

    public static UpStairChangAnActivityManager Instance => instance.Value;

    protected override int KeyScene => 14;
}
