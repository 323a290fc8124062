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

    // The things that the triangles of the leaves belong to.
    private readonly List<short> things = [];

    /// <summary>Which things count, by their numbers; null for all.</summary>
    private readonly bool[]? counted;

    /// <param name="corners">Three corners a triangle, clockwise as seen from outside.</param>
    /// <param name="owners">The number of the thing that each triangle belongs to, from 1 on; null when they are all one thing.</param>
    public TriangleTree(Vector3[] corners, short[]? owners = null)
    {
        // Leaves are about two thirds full.
        leaves.Capacity = corners.Length / 3 / Wide * 3 / 2 * TriangleNumbers;
        if (corners.Length > 0) AddBranch(corners, owners, new TriangleSorter(corners), (0, corners.Length / 3));
    }

    private TriangleTree(TriangleTree whole, bool[] counted) =>
        (boxes, below, leaves, things, this.counted) = (whole.boxes, whole.below, whole.leaves, whole.things, counted);

    /// <summary>The same tree for rays that pass through all but some things.</summary>
    /// <param name="things">Whether the thing with each number counts.</param>
    public TriangleTree Only(bool[] things) => new(this, things);

    public bool IsWhole => counted is null;

    public bool Counts(int thing) => counted is null || counted[thing];

    public bool IsBlocked(Vector3 from, Vector3 way, float length) => Find(from, way, length, stopsAtFirst: true).IsMet;

    /// <summary>What a ray meets first within a length.</summary>
    public RayHit FindNearest(Vector3 from, Vector3 way, float length) => Find(from, way, length, stopsAtFirst: false);

    [SkipLocalsInit]
    private RayHit Find(Vector3 from, Vector3 way, float length, bool stopsAtFirst)
    {
        var nearest = new RayHit(length, 0, false);
        if (below.Count == 0) return nearest;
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
                var hits = ray.Hit(ref Part(leaves, ~next * TriangleNumbers), nearest.Distance, out var distances, out var sides);
                for (; hits != 0; hits &= hits - 1)
                {
                    var i = BitOperations.TrailingZeroCount(hits);
                    var thing = things[~next * Wide + i];
                    if (distances[i] >= nearest.Distance || !Counts(thing)) continue;
                    nearest = new RayHit(distances[i], thing, sides[i] < 0);
                    if (stopsAtFirst) return nearest;
                }

                continue;
            }

            for (var met = ray.Meet(ref Part(boxes, next * BoxNumbers), nearest.Distance); met != 0; met &= met - 1)
            {
                open[count++] = children[next * Wide + BitOperations.TrailingZeroCount(met)];
            }
        }

        return nearest;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static ref float Part(List<float> numbers, int start) => ref CollectionsMarshal.AsSpan(numbers)[start];

    private int AddBranch(Vector3[] corners, short[]? owners, TriangleSorter sorter, (int First, int Count) group)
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
            below[number * Wide + i] = parts[i].Count > Wide
                ? AddBranch(corners, owners, sorter, parts[i])
                : ~AddLeaf(corners, owners, sorter, parts[i]);
        }

        return number;
    }

    private int AddLeaf(Vector3[] corners, short[]? owners, TriangleSorter sorter, (int First, int Count) group)
    {
        var number = leaves.Count / TriangleNumbers;
        CollectionsMarshal.SetCount(leaves, leaves.Count + TriangleNumbers);
        var own = CollectionsMarshal.AsSpan(leaves)[(number * TriangleNumbers)..];
        own.Clear();
        CollectionsMarshal.SetCount(things, things.Count + Wide);
        for (var i = 0; i < group.Count; i++)
        {
            var triangle = sorter.Order[group.First + i];
            things[number * Wide + i] = owners?[triangle] ?? 1;
            var first = triangle * 3;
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

        /// <summary>A bit for each of eight triangles that it meets within a length.</summary>
        /// <param name="sides">Less than 0 where it meets a triangle from behind.</param>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public uint Hit(ref float triangles, float length, out Vector256<float> distances, out Vector256<float> sides)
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
        private static Vector256<float> Load(ref float numbers, int row) => Vector256.LoadUnsafe(ref numbers, (nuint)(row * Wide));
    }
}
