using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Tells to which counters won goods fly.</summary>
internal static class FlightTargets
{
    /// <summary>The pictures are almost there, and disappear when they arrive.</summary>
    private const float SecondsOfFlight = CommonAnimation.Seconds - 0.05f;

    /// <summary>Waits for the flight that has just begun, and answers the nearest counter for each kind of goods.</summary>
    public static IEnumerable<SceneObject> Follow(App app, IReadOnlyCollection<SceneObject> counters)
    {
        app.Run(SecondsOfFlight);
        return UIManager.Instance.GetObjByGameState(GameState.CommonAnimationDialog)!.Children.Select(
            goods => counters.MinBy(counter => Vector3.Distance(counter.Rect!.WorldCentre, goods.Position))!);
    }
}
