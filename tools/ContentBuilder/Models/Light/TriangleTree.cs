using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>
/// Triangles in a tree of boxes. Each branch has eight boxes and each leaf eight triangles, which a ray meets all at once: baking
/// light takes millions of rays.
/// </summary>
internal sealed class TriangleTree
{
    private const int Wide = 8;
    private const int BoxNumbers = 6 * Wide;
    private const int TriangleNumbers = 9 * Wide;

    // Eight numbers after each other for each of: least x, y, z, greatest x, y, z.
    private readonly List<float> boxes = [];

    // The number of a branch, or that of a leaf turned over.
    private readonly List<int> below = [];

    // Eight numbers after each other for each of: first corner x, y, z, the way to the second x, y, z, and to the third.
    private readonly List<float> leaves = [];

    /// <param name="corners">Three corners a triangle, clockwise as seen from outside.</param>
    public TriangleTree(Vector3[] corners)
    {
        // Leaves are about two thirds full.
        leaves.Capacity = corners.Length / 3 / Wide * 3 / 2 * TriangleNumbers;
        if (corners.Length > 0) AddBranch(corners, new TriangleSorter(corners), (0, corners.Length / 3));
    }

    public bool IsBlocked(Vector3 from, Vector3 way, float length) => Nearest(from, way, length, stopsAtFirst: true, out _) < length;

    /// <summary>The distance to the nearest triangle, or <paramref name="length"/> when there is none before.</summary>
    /// <param name="isInside">The ray met the triangle from behind: it began inside something.</param>
    [SkipLocalsInit]
    public float Nearest(Vector3 from, Vector3 way, float length, bool stopsAtFirst, out bool isInside)
    {
        isInside = false;
        if (below.Count == 0) return length;
        var ray = new Ray(from, way);
        var children = CollectionsMarshal.AsSpan(below);
        Span<int> open = stackalloc int[128];
        var count = 1;
        open[0] = 0;
        while (count > 0)
        {
            var next = open[--count];
            if (next < 0)
            {
                if (!ray.TryHit(ref Part(leaves, ~next * TriangleNumbers), ref length, ref isInside)) continue;
                if (stopsAtFirst) return length;
                continue;
            }

            for (var met = ray.Meet(ref Part(boxes, next * BoxNumbers), length); met != 0; met &= met - 1)
            {
                open[count++] = children[next * Wide + BitOperations.TrailingZeroCount(met)];
            }
        }

        return length;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static ref float Part(List<float> numbers, int start) => ref CollectionsMarshal.AsSpan(numbers)[start];

    private int AddBranch(Vector3[] corners, TriangleSorter sorter, (int First, int Count) group)
    {
        var number = below.Count / Wide;
        CollectionsMarshal.SetCount(below, below.Count + Wide);
        CollectionsMarshal.SetCount(boxes, boxes.Count + BoxNumbers);
        var parts = sorter.Divide(group, Wide, Wide);
        var nowhere = new Box(new Vector3(1e30f), new Vector3(1e30f));
        for (var i = 0; i < Wide; i++)
        {
            var box = i < parts.Count ? sorter.BoxOf(parts[i]) : nowhere;
            for (var axis = 0; axis < 3; axis++)
            {
                boxes[number * BoxNumbers + axis * Wide + i] = box.Min[axis];
                boxes[number * BoxNumbers + (axis + 3) * Wide + i] = box.Max[axis];
            }
        }

        for (var i = 0; i < parts.Count; i++)
        {
            below[number * Wide + i] = parts[i].Count > Wide ? AddBranch(corners, sorter, parts[i]) : ~AddLeaf(corners, sorter, parts[i]);
        }

        return number;
    }

    private int AddLeaf(Vector3[] corners, TriangleSorter sorter, (int First, int Count) group)
    {
        var number = leaves.Count / TriangleNumbers;
        CollectionsMarshal.SetCount(leaves, leaves.Count + TriangleNumbers);
        var own = CollectionsMarshal.AsSpan(leaves)[(number * TriangleNumbers)..];
        own.Clear();
        for (var i = 0; i < group.Count; i++)
        {
            var first = sorter.Order[group.First + i] * 3;
            var (corner, second, third) = (corners[first], corners[first + 1] - corners[first], corners[first + 2] - corners[first]);
            for (var axis = 0; axis < 3; axis++)
            {
                (own[axis * Wide + i], own[(axis + 3) * Wide + i], own[(axis + 6) * Wide + i]) = (corner[axis], second[axis], third[axis]);
            }
        }

        return number;
    }

    /// <summary>A ray, ready to meet eight things at once.</summary>
    [method: MethodImpl(MethodImplOptions.AggressiveInlining)]
    private readonly struct Ray(Vector3 from, Vector3 way)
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
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public uint Meet(ref float boxes, float length)
        {
            var (nearX, farX) = Sort((Load(ref boxes, 0) - fromX) * perX, (Load(ref boxes, 3) - fromX) * perX);
            var (nearY, farY) = Sort((Load(ref boxes, 1) - fromY) * perY, (Load(ref boxes, 4) - fromY) * perY);
            var (nearZ, farZ) = Sort((Load(ref boxes, 2) - fromZ) * perZ, (Load(ref boxes, 5) - fromZ) * perZ);
            var near = Vector256.MaxNative(Vector256.MaxNative(nearX, nearY), Vector256.MaxNative(nearZ, Vector256<float>.Zero));
            var far = Vector256.MinNative(Vector256.MinNative(farX, farY), Vector256.MinNative(farZ, Vector256.Create(length)));
            return Vector256.LessThanOrEqual(near, far).ExtractMostSignificantBits();
        }

        /// <summary>Shortens the length to the nearest of eight triangles, if it meets one.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public bool TryHit(ref float triangles, ref float length, ref bool isInside)
        {
            var (rightX, rightY, rightZ) = (Load(ref triangles, 3), Load(ref triangles, 4), Load(ref triangles, 5));
            var (upX, upY, upZ) = (Load(ref triangles, 6), Load(ref triangles, 7), Load(ref triangles, 8));
            var (acrossX, acrossY, acrossZ) = (wayY * upZ - wayZ * upY, wayZ * upX - wayX * upZ, wayX * upY - wayY * upX);
            var scale = rightX * acrossX + rightY * acrossY + rightZ * acrossZ;
            var inverse = Vector256<float>.One / scale;
            var (x, y, z) = (fromX - Load(ref triangles, 0), fromY - Load(ref triangles, 1), fromZ - Load(ref triangles, 2));
            var u = (x * acrossX + y * acrossY + z * acrossZ) * inverse;
            var (alongX, alongY, alongZ) = (y * rightZ - z * rightY, z * rightX - x * rightZ, x * rightY - y * rightX);
            var v = (wayX * alongX + wayY * alongY + wayZ * alongZ) * inverse;
            var distance = (upX * alongX + upY * alongY + upZ * alongZ) * inverse;
            var hit = Vector256.GreaterThanOrEqual(Vector256.MinNative(u, v), Vector256<float>.Zero)
                & Vector256.LessThanOrEqual(u + v, Vector256<float>.One)
                & Vector256.GreaterThan(distance, Vector256<float>.Zero)
                & Vector256.LessThan(distance, Vector256.Create(length));
            var bits = hit.ExtractMostSignificantBits();
            if (bits == 0) return false;
            for (; bits != 0; bits &= bits - 1)
            {
                var i = BitOperations.TrailingZeroCount(bits);
                if (distance[i] < length) (length, isInside) = (distance[i], scale[i] < 0);
            }

            return true;
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        private static (Vector256<float> Less, Vector256<float> More) Sort(Vector256<float> a, Vector256<float> b) =>
            (Vector256.MinNative(a, b), Vector256.MaxNative(a, b));

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        private static Vector256<float> Load(ref float numbers, int row) => Vector256.LoadUnsafe(ref numbers, (nuint)(row * Wide));
    }
}
