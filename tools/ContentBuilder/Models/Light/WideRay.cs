using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>A ray that meets eight things at once.</summary>
[method: MethodImpl(MethodImplOptions.AggressiveInlining)]
internal readonly struct WideRay(Vector3 from, Vector3 way)
{
    private readonly Vector256<float> fromX = Vector256.Create(from.X);
    private readonly Vector256<float> fromY = Vector256.Create(from.Y);
    private readonly Vector256<float> fromZ = Vector256.Create(from.Z);
    private readonly Vector256<float> wayX = Vector256.Create(way.X);
    private readonly Vector256<float> wayY = Vector256.Create(way.Y);
    private readonly Vector256<float> wayZ = Vector256.Create(way.Z);
    private readonly Vector256<float> perX = Vector256.Create(1 / way.X);
    private readonly Vector256<float> perY = Vector256.Create(1 / way.Y);
    private readonly Vector256<float> perZ = Vector256.Create(1 / way.Z);

    /// <summary>A bit for each of eight boxes that it goes through.</summary>
    /// <param name="boxes">Eight numbers after each other for each of: least x, y, z, greatest x, y, z.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public uint MeetBoxes(ref float boxes, float length)
    {
        var (nearX, farX) = Sort((Load(ref boxes, 0) - fromX) * perX, (Load(ref boxes, 3) - fromX) * perX);
        var (nearY, farY) = Sort((Load(ref boxes, 1) - fromY) * perY, (Load(ref boxes, 4) - fromY) * perY);
        var (nearZ, farZ) = Sort((Load(ref boxes, 2) - fromZ) * perZ, (Load(ref boxes, 5) - fromZ) * perZ);
        var near = Vector256.MaxNative(Vector256.MaxNative(nearX, nearY), Vector256.MaxNative(nearZ, Vector256<float>.Zero));
        var far = Vector256.MinNative(Vector256.MinNative(farX, farY), Vector256.MinNative(farZ, Vector256.Create(length)));
        return Vector256.LessThanOrEqual(near, far).ExtractMostSignificantBits();
    }

    /// <summary>A bit for each of eight triangles that it meets within a length.</summary>
    /// <param name="triangles">
    /// Eight numbers after each other for each of: first corner x, y, z, the way to the second x, y, z, and to the third.
    /// </param>
    /// <param name="sides">Less than 0 where it meets a triangle from behind.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public uint MeetTriangles(ref float triangles, float length, out Vector256<float> distances, out Vector256<float> sides)
    {
        var (rightX, rightY, rightZ) = (Load(ref triangles, 3), Load(ref triangles, 4), Load(ref triangles, 5));
        var (upX, upY, upZ) = (Load(ref triangles, 6), Load(ref triangles, 7), Load(ref triangles, 8));
        var (acrossX, acrossY, acrossZ) = (wayY * upZ - wayZ * upY, wayZ * upX - wayX * upZ, wayX * upY - wayY * upX);
        sides = rightX * acrossX + rightY * acrossY + rightZ * acrossZ;
        var inverse = Vector256<float>.One / sides;
        var (x, y, z) = (fromX - Load(ref triangles, 0), fromY - Load(ref triangles, 1), fromZ - Load(ref triangles, 2));
        var u = (x * acrossX + y * acrossY + z * acrossZ) * inverse;
        var (alongX, alongY, alongZ) = (y * rightZ - z * rightY, z * rightX - x * rightZ, x * rightY - y * rightX);
        var v = (wayX * alongX + wayY * alongY + wayZ * alongZ) * inverse;
        distances = (upX * alongX + upY * alongY + upZ * alongZ) * inverse;
        var hit = Vector256.GreaterThanOrEqual(Vector256.MinNative(u, v), Vector256<float>.Zero)
            & Vector256.LessThanOrEqual(u + v, Vector256<float>.One)
            & Vector256.GreaterThan(distances, Vector256<float>.Zero)
            & Vector256.LessThan(distances, Vector256.Create(length));
        return hit.ExtractMostSignificantBits();
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static (Vector256<float> Less, Vector256<float> More) Sort(Vector256<float> a, Vector256<float> b) =>
        (Vector256.MinNative(a, b), Vector256.MaxNative(a, b));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> Load(ref float numbers, int row) =>
        Vector256.LoadUnsafe(ref numbers, (nuint)(row * Vector256<float>.Count));
}
