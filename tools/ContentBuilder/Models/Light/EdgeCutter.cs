/*
 * Refines a solid in place, in rounds: FindCuts samples the light in the middle of edges and adds
 * a corner where one is needed, then Cut splits the triangles along these edges. Both steps meet
 * in the cuts, which map an edge to the number of its middle corner. Triangles that share an edge
 * therefore split it at the same corner, and no gap opens. Run expects corners whose Openness is
 * already known and not negative.
 */
using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>Adds corners to a solid where its light changes between those that it has.</summary>
internal sealed class EdgeCutter(Solid solid, SkyLight light)
{
    /// <summary>
    /// Each round halves an edge at most once, so five leave an edge of 9.6 at 0.3.
    /// </summary>
    private const int MostRounds = 5;
    private const float ShortestEdge = 0.12f;
    private const float LongestEdge = 0.6f;
    private const float LongestEvenEdge = 0.25f;
    private const float Visible = 0.12f;
    /// <summary>
    /// Edges found even enough. Corners keep their numbers and their light, so the verdict holds in
    /// later rounds and saves the rays.
    /// </summary>
    private readonly HashSet<(int A, int B)> settled = [];
    private readonly Dictionary<(int A, int B), int> cuts = [];

    public void Run()
    {
        for (var round = 0; round < MostRounds; round++)
        {
            FindCuts();
            if (cuts.Count == 0) return;
            // The keys are copied first, as the loop writes to the dictionary that they come from.
            foreach (var material in solid.Triangles.Keys.ToArray()) solid.Triangles[material] = Cut(solid.Triangles[material]);
        }
    }

    /// <summary>The edges of all triangles, each once, its lower corner first.</summary>
    public static HashSet<(int A, int B)> EdgesOf(Solid solid)
    {
        var edges = new HashSet<(int, int)>(solid.Triangles.Values.Sum(triangles => triangles.Count) * 2 / 3);
        foreach (var triangles in solid.Triangles.Values)
        {
            for (var i = 0; i < triangles.Count; i += 3)
            {
                edges.Add(Key(triangles[i], triangles[i + 1]));
                edges.Add(Key(triangles[i + 1], triangles[i + 2]));
                edges.Add(Key(triangles[i + 2], triangles[i]));
            }
        }

        return edges;
    }

    private static (int A, int B) Key(int a, int b) => a < b ? (a, b) : (b, a);

    /// <summary>Chooses edges that are long, or in whose middle the light is not what lies between their ends.</summary>
    private void FindCuts()
    {
        cuts.Clear();
        var edges = EdgesOf(solid).Where(edge => !settled.Contains(edge) && IsWorthALook(edge)).ToArray();
        var middles = new Corner[edges.Length];
        // The threads only read the solid and fill one slot each; corners are added afterwards,
        // one by one, so their numbers don't depend on timing.
        Parallel.For(0, edges.Length, i => middles[i] = MiddleOf(edges[i]));
        for (var i = 0; i < edges.Length; i++)
        {
            var expected = (solid.Corners[edges[i].A].Openness + solid.Corners[edges[i].B].Openness) / 2;
            // Below 0 the middle lies inside something. It takes the mean of the ends, so only its
            // length can still get the edge cut.
            if (middles[i].Openness < 0) middles[i] = middles[i] with { Openness = expected };
            // With ends of 0.9 and 0.5 the mean is 0.7: a middle of 0.55 is cut at any length, one
            // of 0.65 only from LongestEdge on.
            if (MathF.Abs(middles[i].Openness - expected) < Visible && LengthOf(edges[i]) < LongestEdge)
            {
                settled.Add(edges[i]);
                continue;
            }

            // Must come before the corner is added, while the count is still its number.
            cuts[edges[i]] = solid.Corners.Count;
            solid.Corners.Add(middles[i]);
        }
    }

    // Whatever darkens the middle of a short edge is near its ends too, and hardly ever darkens both alike.
    private bool IsWorthALook((int A, int B) edge) => LengthOf(edge) is var length and > ShortestEdge
        && (length > LongestEvenEdge || MathF.Abs(solid.Corners[edge.A].Openness - solid.Corners[edge.B].Openness) > Visible);

    private float LengthOf((int A, int B) edge) => Vector3.Distance(solid.Corners[edge.A].Position, solid.Corners[edge.B].Position);

    private Corner MiddleOf((int A, int B) edge)
    {
        var (a, b) = (solid.Corners[edge.A], solid.Corners[edge.B]);
        var (position, normal) = ((a.Position + b.Position) / 2, Vector3.Normalize(a.Normal + b.Normal));
        return new Corner(position, normal, (a.Color + b.Color) / 2, (a.Uv + b.Uv) / 2, light.At(position, normal));
    }

    private List<int> Cut(List<int> triangles)
    {
        var finer = new List<int>(triangles.Count * 2);
        for (var i = 0; i < triangles.Count; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            // Turned so that a cut first edge, and a cut second one, come first.
            for (var turn = 0; turn < 2 && !(IsCut(a, b) && (IsCut(b, c) || !IsCut(c, a))); turn++) (a, b, c) = (b, c, a);
            CutOne(a, b, c);
        }

        return finer;

        bool IsCut(int a, int b) => cuts.ContainsKey(Key(a, b));

        // Relies on the turning above: if the first edge is whole, all are, and if just two are
        // cut, they are the first and second. One, two or three cuts give two, three or four
        // triangles, which run the same way round as the old one.
        void CutOne(int a, int b, int c)
        {
            if (!cuts.TryGetValue(Key(a, b), out var ab))
            {
                finer.AddRange([a, b, c]);
                return;
            }

            if (!cuts.TryGetValue(Key(b, c), out var bc)) finer.AddRange([a, ab, c, ab, b, c]);
            else if (!cuts.TryGetValue(Key(c, a), out var ca)) finer.AddRange([ab, b, bc, a, ab, c, ab, bc, c]);
            else finer.AddRange([a, ab, ca, ab, b, bc, ca, bc, c, ab, bc, ca]);
        }
    }
}
