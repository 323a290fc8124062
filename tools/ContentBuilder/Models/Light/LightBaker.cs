using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>
/// Bakes soft light into the corners of a solid, and adds corners where it changes: under eaves, in nooks, at the ground.
/// </summary>
internal static class LightBaker
{
    private const int MostRounds = 5;
    private const float ShortestEdge = 0.07f;
    private const float LongestEdge = 0.32f;
    private const float Visible = 0.055f;

    /// <param name="solid">In the same space as the things around it.</param>
    public static Solid Bake(Solid solid, TriangleTree around)
    {
        var light = new SkyLight(around);
        var baked = Weld(solid);
        Shine(baked, light);
        SpreadToHidden(baked);
        var settled = new HashSet<(int, int)>();
        for (var round = 0; round < MostRounds && Refine(baked, light, settled); round++) { }
        return baked;
    }

    /// <summary>Makes one corner of all that are the same.</summary>
    public static Solid Weld(Solid solid)
    {
        var welded = new Solid();
        var numbers = new Dictionary<Corner, int>();
        foreach (var (material, triangles) in solid.Triangles)
        {
            var list = welded.ListOf(material);
            foreach (var old in triangles)
            {
                var corner = Round(solid.Corners[old]);
                if (!numbers.TryGetValue(corner, out var number))
                {
                    numbers[corner] = number = welded.Corners.Count;
                    welded.Corners.Add(corner);
                }

                list.Add(number);
            }
        }

        return welded;
    }

    private static Corner Round(Corner corner) => corner with
    {
        Position = Round(corner.Position, 1e5f),
        Normal = Round(corner.Normal, 500),
        Color = Round(Vector3.Clamp(corner.Color, Vector3.Zero, Vector3.One), 255),
    };

    private static Vector3 Round(Vector3 value, float steps) =>
        new(MathF.Round(value.X * steps) / steps, MathF.Round(value.Y * steps) / steps, MathF.Round(value.Z * steps) / steps);

    private static void Shine(Solid solid, SkyLight light) => Parallel.For(0, solid.Corners.Count, i =>
    {
        var corner = solid.Corners[i];
        solid.Corners[i] = corner with { Openness = light.At(corner.Position, Vector3.Normalize(corner.Normal)) };
    });

    /// <summary>
    /// Corners inside other things take the light of their neighbours: theirs would darken the whole face that peeps out.
    /// </summary>
    private static void SpreadToHidden(Solid solid)
    {
        var edges = EdgesOf(solid);
        for (var round = 0; round < MostRounds; round++)
        {
            var sums = new Dictionary<int, (float Sum, int Count)>();
            foreach (var (a, b) in edges)
            {
                Spread(a, b);
                Spread(b, a);
            }

            foreach (var (corner, (sum, count)) in sums) solid.Corners[corner] = solid.Corners[corner] with { Openness = sum / count };

            void Spread(int from, int to)
            {
                if (solid.Corners[from].Openness < 0 || solid.Corners[to].Openness >= 0) return;
                var (sum, count) = sums.GetValueOrDefault(to);
                sums[to] = (sum + solid.Corners[from].Openness, count + 1);
            }
        }

        for (var i = 0; i < solid.Corners.Count; i++)
        {
            if (solid.Corners[i].Openness < 0) solid.Corners[i] = solid.Corners[i] with { Openness = 0.5f };
        }
    }

    /// <summary>Cuts edges in whose middle the light is not what lies between their ends. False when there were none.</summary>
    private static bool Refine(Solid solid, SkyLight light, HashSet<(int, int)> settled)
    {
        var edges = EdgesOf(solid).Where(edge => !settled.Contains(edge) && Length(solid, edge) > ShortestEdge).ToArray();
        var middles = new Corner[edges.Length];
        Parallel.For(0, edges.Length, i => middles[i] = Middle(solid, edges[i], light));

        var cuts = new Dictionary<(int, int), int>();
        for (var i = 0; i < edges.Length; i++)
        {
            var (a, b) = edges[i];
            var expected = (solid.Corners[a].Openness + solid.Corners[b].Openness) / 2;
            if (middles[i].Openness < 0) middles[i] = middles[i] with { Openness = expected };
            if (MathF.Abs(middles[i].Openness - expected) < Visible && Length(solid, edges[i]) < LongestEdge)
            {
                settled.Add(edges[i]);
                continue;
            }

            cuts[edges[i]] = solid.Corners.Count;
            solid.Corners.Add(middles[i]);
        }

        if (cuts.Count == 0) return false;
        foreach (var material in solid.Triangles.Keys.ToArray()) solid.Triangles[material] = Cut(solid.Triangles[material], cuts);
        return true;
    }

    private static HashSet<(int A, int B)> EdgesOf(Solid solid)
    {
        var edges = new HashSet<(int, int)>();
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

    private static (int, int) Key(int a, int b) => a < b ? (a, b) : (b, a);

    private static float Length(Solid solid, (int A, int B) edge) => Vector3.Distance(solid.Corners[edge.A].Position, solid.Corners[edge.B].Position);

    private static Corner Middle(Solid solid, (int A, int B) edge, SkyLight light)
    {
        var (a, b) = (solid.Corners[edge.A], solid.Corners[edge.B]);
        var (position, normal) = ((a.Position + b.Position) / 2, Vector3.Normalize(a.Normal + b.Normal));
        return new Corner(position, normal, (a.Color + b.Color) / 2, (a.Uv + b.Uv) / 2, light.At(position, normal));
    }

    private static List<int> Cut(List<int> triangles, Dictionary<(int, int), int> cuts)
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
