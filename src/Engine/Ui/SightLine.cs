using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Intersects a view ray with the plane of a flat object.</summary>
internal static class SightLine
{
    /// <summary>
    /// The point in the object's own x and y. Depth plays no part, so icons scaled to nothing along z can be touched.
    /// </summary>
    public static bool TryMeet(Ray sight, in Matrix4x4 toWorld, out Vector2 local)
    {
        local = Vector2.Zero;
        var right = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        var facing = Vector3.Cross(right, up);
        var length = facing.Length();
        var slope = Vector3.Dot(facing, sight.Direction);
        if (length == 0 || MathF.Abs(slope) < length * 1e-5f) return false;

        var distance = Vector3.Dot(facing, toWorld.Translation - sight.Origin) / slope;
        if (distance < 0) return false;

        var way = sight.At(distance) - toWorld.Translation;
        var (wide, high, skew) = (right.LengthSquared(), up.LengthSquared(), Vector3.Dot(right, up));
        var (alongRight, alongUp) = (Vector3.Dot(way, right), Vector3.Dot(way, up));
        var scale = 1 / (wide * high - skew * skew);
        local = new Vector2(alongRight * high - alongUp * skew, alongUp * wide - alongRight * skew) * scale;
        return true;
    }
}
