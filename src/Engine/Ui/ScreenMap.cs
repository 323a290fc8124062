/*
 * Turns flat rectangles of objects into upright pixel boxes, which ScreenOrder uses for clipping.
 * An orthographic projection is affine, so four points projected at construction give later boxes
 * by sums alone; a perspective one is not, so each box projects its own corners. The orthographic
 * values are not renewed, so a camera that moves needs a new map.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A camera's world-to-screen projection, computed once for many points.</summary>
internal readonly struct ScreenMap
{
    private readonly Camera camera;
    private readonly Vector2 origin;
    private readonly Vector2 right;
    private readonly Vector2 up;
    private readonly Vector2 forward;

    public ScreenMap(Camera camera)
    {
        this.camera = camera;
        if (!camera.IsOrthographic) return;
        origin = Project(Vector3.Zero);
        // Without the origin, what remains is the pixels that one world unit adds along this axis.
        right = Project(Vector3.UnitX) - origin;
        up = Project(Vector3.UnitY) - origin;
        forward = Project(Vector3.UnitZ) - origin;
    }

    /// <summary>The upright box in pixels around a rectangle of an object.</summary>
    public Box2 AreaOf(in Matrix4x4 toWorld, Box2 area)
    {
        if (!camera.IsOrthographic) return InPerspective(toWorld, area);
        var wide = Turn(toWorld.M11, toWorld.M12, toWorld.M13) * (area.Width / 2);
        var high = Turn(toWorld.M21, toWorld.M22, toWorld.M23) * (area.Height / 2);
        // Absolute values give the upright box around a turned rectangle: half sides (0, 100) and
        // (-50, 0) make a half size of (50, 100).
        var half = Vector2.Abs(wide) + Vector2.Abs(high);
        var middle = area.Min + area.Size / 2;
        var centre = origin + Turn(toWorld.M41, toWorld.M42, toWorld.M43)
            + Turn(toWorld.M11, toWorld.M12, toWorld.M13) * middle.X
            + Turn(toWorld.M21, toWorld.M22, toWorld.M23) * middle.Y;
        return new Box2(centre - half, half * 2);
    }

    private Vector2 Turn(float x, float y, float z) => right * x + up * y + forward * z;

    private Box2 InPerspective(in Matrix4x4 toWorld, Box2 area)
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        for (var corner = 0; corner < 4; corner++)
        {
            // The low bit picks left or right, the high bit the other axis: 0 to 3 visit all four
            // corners.
            var local = area.Min + area.Size * new Vector2(corner & 1, corner >> 1);
            var seen = camera.WorldToScreen(Vector3.Transform(new Vector3(local, 0), toWorld));
            // One corner not in front of the camera empties the whole box, as its projection would
            // be meaningless.
            if (seen.Z <= 0) return default;
            min = Vector2.Min(min, new Vector2(seen.X, seen.Y));
            max = Vector2.Max(max, new Vector2(seen.X, seen.Y));
        }

        return new Box2(min, max - min);
    }

    private Vector2 Project(Vector3 world)
    {
        var seen = camera.WorldToScreen(world);
        return new Vector2(seen.X, seen.Y);
    }
}
