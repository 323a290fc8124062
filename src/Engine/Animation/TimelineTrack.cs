using System.Numerics;

namespace Brenvale.Engine;

/// <summary>The smooth path of one object through the keys of a <see cref="Timeline"/>.</summary>
[Data]
public sealed class TimelineTrack
{
    public SceneObject? Target;

    /// <summary>In the order of their times. A path whose last key repeats the first one closes without a jolt.</summary>
    public List<TimelineKey> Keys = [];

    internal float Length => Keys.Count == 0 ? 0 : Keys[^1].Time;

    internal void Apply(float time)
    {
        if (Target == null || Keys.Count == 0) return;
        var next = Math.Min(1, Keys.Count - 1);
        while (next < Keys.Count - 1 && Keys[next].Time < time) next++;
        var (before, from, to, after) = (At(next - 2), At(next - 1), Keys[next], At(next + 1));
        var share = to.Time > from.Time ? Math.Clamp((time - from.Time) / (to.Time - from.Time), 0, 1) : 1;
        Target.Position = Spline(before.Position, from.Position, to.Position, after.Position, share);
        Target.LookAt(Spline(before.LookAt, from.LookAt, to.LookAt, after.LookAt, share));
    }

    // Catmull-Rom, between b and c.
    private static Vector3 Spline(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));

    private TimelineKey At(int index)
    {
        var last = Keys.Count - 1;
        var isClosed = last > 1 && Keys[0].Position == Keys[last].Position;
        return Keys[isClosed ? (index + last) % last : Math.Clamp(index, 0, last)];
    }
}
