using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brenvale.Engine;

/// <summary>Finds what walks or flies by itself through the scene and looks aside or backwards while it does.</summary>
internal sealed class SidewaysMoves(App app)
{
    private const float WidestTurn = 60, SecondsToTurn = 4, LeastSpeed = 1, LongestPause = 2;
    private readonly ConditionalWeakTable<Component, Walk> walks = [];

    /// <summary>What has done so for too long by now. To be called several times a second.</summary>
    public IEnumerable<Component> Find()
    {
        foreach (var mover in app.World.Stepping)
        {
            if (mover.Rect is not null || !mover.IsRunning || mover.GetType().Assembly == typeof(App).Assembly) continue;
            if (walks.GetValue(mover, static _ => new()).IsSidewaysFor(mover.Owner, app.Clock.GameTime) > SecondsToTurn) yield return mover;
        }
    }

    private sealed class Walk
    {
        private Vector3 local, place;
        private float time = float.MinValue;
        private float seconds;

        /// <summary>The seconds sideways less those ahead, since whoever turns at a corner looks aside for a moment.</summary>
        public float IsSidewaysFor(SceneObject item, float now)
        {
            var (way, passed) = ((item.Position - place) with { Y = 0 }, now - time);
            var isMoved = local != item.LocalPosition && way.Length() > LeastSpeed * passed && passed < LongestPause;
            (local, place, time) = (item.LocalPosition, item.Position, now);
            var isAside = isMoved && Vector3.Dot(Vector3.Normalize(way), item.Forward) < MathF.Cos(WidestTurn * Angles.ToRadians);
            return seconds = Math.Max(0, seconds + (isAside ? passed : -passed));
        }
    }
}
