using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Finds the stair event or climb tower that a level was entered from.</summary>
public static class TimedActivities
{
    // Levels ask in every frame.
    private static readonly AppLocal<Dictionary<PuzzleLevelEnterType, StairActivity>> byRoute = new(() =>
        ActivityManagers.All<StairActivity>().Where(stairs => stairs.Route is not null).ToDictionary(stairs => stairs.Route!.Value));

    public static StairActivity? Of(PuzzleLevelEnterType route) => byRoute.Value.GetValueOrDefault(route);
}
