/*
 * Configures stair event 3 and leaves its running to StairEvent, apart from what happens when it
 * is opened from its kit. TimedActivities finds it by its route, which must not be shared with
 * another stair activity.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The third stair event.</summary>
public sealed class UpStairTroyActivityManager() : StairEvent(
    new(3, ActivityOpenStateType.Troy, OverallActivityType.Troy, "")
    {
        Route = PuzzleLevelEnterType.TROY,
        KitMode = PlayMode.PlayMode_Troy,
        KitPlace = 240,
        LeastKeys = 0,
        MostKeys = MostFreeKeys,
        KeyPrices = [10, 20, 30],
    }), ILeadingKit
{
    private static readonly AppLocal<UpStairTroyActivityManager> instance = new(() => new());

    public static UpStairTroyActivityManager Instance => instance.Value;

    protected override int KeyScene => 16;

    private protected override void OpenFromKit()
    {
        // The main page is closed first, so it is already gone when the base class opens the
        // event.
        HomeUi.Close(GameState.MainUI);
        base.OpenFromKit();
    }
}
