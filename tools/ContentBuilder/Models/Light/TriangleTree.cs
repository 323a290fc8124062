using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>
/// Triangles in a tree of boxes. Each branch has eight boxes and each leaf eight triangles, which a ray meets all at once: baking
/// light takes millions of rays.
/// </summary>
internal sealed class TriangleTree
{
    private const int Wide = TriangleTreeBuilder.Wide;
    private const int MostOpen = 256;

    private readonly float[] branches;
    private readonly float[] leaves;
    private readonly short[] things;

    /// <summary>Which things count, by their numbers; null for all.</summary>
    private readonly bool[]? counted;

    /// <param name="corners">Three corners a triangle, clockwise as seen from outside.</param>
    /// <param name="owners">The number of the thing that each triangle belongs to, from 1 on; null when they are all one thing.</param>
    public TriangleTree(Vector3[] corners, short[]? owners = null)
    {
        var builder = new TriangleTreeBuilder(corners, owners);
        (branches, leaves, things) = (builder.Branches, builder.Leaves, builder.Things);
    }

    private TriangleTree(TriangleTree whole, bool[] counted) =>
        (branches, leaves, things, this.counted) = (whole.branches, whole.leaves, whole.things, counted);

    public bool IsWhole => counted is null;

    /// <summary>The same tree for rays that pass through all but some things.</summary>
    /// <param name="things">Whether the thing with each number counts.</param>
    public TriangleTree Only(bool[] things) => new(this, things);

    public bool Counts(int thing) => counted is null || counted[thing];

    public bool IsBlocked(Vector3 from, Vector3 way, float length) => Find(from, way, length, stopsAtFirst: true).IsMet;

    /// <summary>What a ray meets first within a length.</summary>
    public RayHit FindNearest(Vector3 from, Vector3 way, float length) => Find(from, way, length, stopsAtFirst: false);

    [SkipLocalsInit]
    private RayHit Find(Vector3 from, Vector3 way, float length, bool stopsAtFirst)
    {
        var nearest = new RayHit(length, 0, false);
        if (branches.Length == 0) return nearest;
        var ray = new WideRay(from, way);
        Span<int> open = stackalloc int[MostOpen];
        var count = 1;
        open[0] = 0;
        while (count > 0)
        {
            var next = open[--count];
            if (next >= 0)
            {
                ref var branch = ref branches[next];
                for (var met = ray.MeetBoxes(ref branch, nearest.Distance); met != 0; met &= met - 1)
                {
                    var below = Unsafe.Add(ref branch, TriangleTreeBuilder.Below + BitOperations.TrailingZeroCount(met));
                    open[count++] = BitConverter.SingleToInt32Bits(below);
                }

                continue;
            }

            var hits = ray.MeetTriangles(ref leaves[~next], nearest.Distance, out var distances, out var sides);
            for (; hits != 0; hits &= hits - 1)
            {
                var i = BitOperations.TrailingZeroCount(hits);
                var thing = things[~next / TriangleTreeBuilder.TriangleNumbers * Wide + i];
                if (distances[i] >= nearest.Distance || !Counts(thing)) continue;
                nearest = new RayHit(distances[i], thing, sides[i] < 0);
                if (stopsAtFirst) return nearest;
            }
        }

        return nearest;
    }
}
