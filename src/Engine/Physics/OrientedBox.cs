/*
 * Holds a box as its world centre and three inverted half edges, so that a dot product gives a
 * position in units of half an edge. Of builds it from a matrix, and it doesn't follow later
 * changes of that matrix. Hits discards far rays with a bounding sphere and then narrows one
 * interval through three calls of Cut. Touches turns the axes back into half edges and looks for a
 * separating line with IsApartAlong.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>An oriented bounding box in world space, prepared for ray tests.</summary>
internal readonly struct OrientedBox
{
    private readonly Vector3 centre;
    private readonly Vector3 x;
    private readonly Vector3 y;
    private readonly Vector3 z;
    private readonly float radiusSquared;

    private OrientedBox(Vector3 centre, Vector3 x, Vector3 y, Vector3 z, float radiusSquared)
    {
        this.centre = centre;
        this.x = x;
        this.y = y;
        this.z = z;
        this.radiusSquared = radiusSquared;
    }

    public static OrientedBox Of(in Matrix4x4 toWorld, Vector3 centre, Vector3 extents)
    {
        // The matrix rows are the object's axes in the world with their scale, so these are the
        // half edges there.
        var x = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13) * extents.X;
        var y = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23) * extents.Y;
        var z = new Vector3(toWorld.M31, toWorld.M32, toWorld.M33) * extents.Z;
        // For edges at right angles this is the squared half diagonal: half edges of 1, 2 and 2
        // give 9, a radius of 3.
        var radiusSquared = x.LengthSquared() + y.LengthSquared() + z.LengthSquared();
        return new OrientedBox(Vector3.Transform(centre, toWorld), Inverse(x), Inverse(y), Inverse(z), radiusSquared);
    }

    public bool Hits(in Ray ray, float length, out float distance)
    {
        distance = 0;
        var gap = centre - ray.Origin;
        var along = Vector3.Dot(gap, ray.Direction);
        // By Pythagoras this is the squared distance from the centre to the ray's line, which
        // holds only for a Direction of length 1.
        if (gap.LengthSquared() - along * along > radiusSquared) return false;

        // Starting at 0 leaves out what lies behind the origin, and a ray that starts inside the
        // box reports distance 0.
        var (near, far) = (0f, length);
        if (!Cut(x, gap, ray.Direction, ref near, ref far)) return false;
        if (!Cut(y, gap, ray.Direction, ref near, ref far)) return false;
        if (!Cut(z, gap, ray.Direction, ref near, ref far)) return false;
        distance = near;
        return true;
    }

    /// <summary>Two boxes are apart exactly when some line along an edge, or across two edges, separates them.</summary>
    public bool Touches(in OrientedBox other)
    {
        // Inverse undoes itself: a half edge of 4 is stored as 0.25, and 0.25 / 0.0625 is 4 again.
        ReadOnlySpan<Vector3> own = [Inverse(x), Inverse(y), Inverse(z)];
        ReadOnlySpan<Vector3> others = [Inverse(other.x), Inverse(other.y), Inverse(other.z)];
        var gap = other.centre - centre;
        for (var i = 0; i < own.Length; i++)
        {
            if (IsApartAlong(own[i], gap, own, others) || IsApartAlong(others[i], gap, own, others)) return false;
            foreach (var edge in others)
            {
                if (IsApartAlong(Vector3.Cross(own[i], edge), gap, own, others)) return false;
            }
        }

        return true;
    }

    private static bool IsApartAlong(Vector3 line, Vector3 gap, ReadOnlySpan<Vector3> own, ReadOnlySpan<Vector3> others)
    {
        // Parallel edges have no line across them.
        if (line.LengthSquared() < 1e-12f) return false;

        var reach = 0f;
        foreach (var edge in own) reach += MathF.Abs(Vector3.Dot(edge, line));
        foreach (var edge in others) reach += MathF.Abs(Vector3.Dot(edge, line));
        // Both sides grow with the length of the line, so it needs no normalizing. Boxes that just
        // meet are not apart: two half edges of 1 reach across a gap of 2, but not of 2.1.
        return MathF.Abs(Vector3.Dot(gap, line)) > reach;
    }

    // Half an edge, divided by its squared length: a dot product with it runs from -1 to 1 across the box.
    private static Vector3 Inverse(Vector3 halfEdge)
    {
        var squared = halfEdge.LengthSquared();
        return squared < 1e-12f ? Vector3.Zero : halfEdge / squared;
    }

    private static bool Cut(Vector3 axis, Vector3 gap, Vector3 direction, ref float near, ref float far)
    {
        // The box spans -1 to 1 on this axis. With a half edge of 2 and the centre 10 ahead, start
        // is -5 and speed 0.5, so the ray is inside from 8 to 12.
        var start = -Vector3.Dot(axis, gap);
        var speed = Vector3.Dot(axis, direction);
        // A ray parallel to these faces never crosses them, so it is either between them all the
        // way or misses.
        if (MathF.Abs(speed) < 1e-8f) return MathF.Abs(start) <= 1;

        var first = (-1 - start) / speed;
        var second = (1 - start) / speed;
        // A negative speed swaps entry and exit, hence the inner Min and Max. The interval carries
        // over from axis to axis, and once it is empty the ray misses.
        near = MathF.Max(near, MathF.Min(first, second));
        far = MathF.Min(far, MathF.Max(first, second));
        return near <= far;
    }
}
