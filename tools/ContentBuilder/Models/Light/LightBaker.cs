using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>
/// Bakes soft light into the corners of a solid, and adds corners where it changes: under eaves, in nooks, at the ground.
/// </summary>
internal static class LightBaker
{
    private const int SpreadRounds = 5;

    /// <param name="solid">In the same space as the things around it.</param>
    /// <param name="staysWhole">Keeps what is hidden now, for things that can be seen without their neighbours.</param>
    /// <param name="rays">Where the same solid is baked among some of the things around it, too.</param>
    public static Solid Bake(Solid solid, TriangleTree around, bool staysWhole = false, RayMemory? rays = null)
    {
        var light = new SkyLight(around, rays);
        var baked = Welder.Weld(solid);
        Shine(baked, light);
        if (!staysWhole) baked = new HiddenParts(baked, light).LeaveOut();
        SpreadToHidden(baked);
        new EdgeCutter(baked, light).Run();
        return baked;
    }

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
        var edges = EdgeCutter.EdgesOf(solid);
        for (var round = 0; round < SpreadRounds; round++)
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
}
