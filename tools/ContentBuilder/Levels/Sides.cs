using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;
using Brenvale.ContentBuilder.Models.Studio;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Looks at models from their four sides.</summary>
internal static class Sides
{
    public static readonly IReadOnlyList<Side> All = [Side.Front, Side.Left, Side.Back, Side.Right];

    private const int Samples = 300;
    private const float Enough = 0.45f;

    /// <summary>How far round the model the viewer stands, in degrees.</summary>
    public static float YawOf(Side side) => 90 * All.ToList().IndexOf(side);

    /// <summary>The sides from which a piece is well seen while everything stands.</summary>
    public static Side From(Solid piece, TriangleTree all, float pitch)
    {
        var seen = All.Select(side => AmountSeen(piece, all, View.From(pitch, YawOf(side), 1).Back)).ToArray();
        var most = seen.Max();
        return All.Where((_, i) => seen[i] >= most * Enough).Aggregate(Side.None, (sides, side) => sides | side);
    }

    private static float AmountSeen(Solid piece, TriangleTree all, Vector3 towardsViewer)
    {
        var triangles = piece.Triangles.Values.SelectMany(list => list.Chunk(3)).ToList();
        var step = Math.Max(triangles.Count / Samples, 1);
        var sum = 0f;
        for (var i = 0; i < triangles.Count; i += step)
        {
            var (a, b, c) = (piece.Corners[triangles[i][0]].Position, piece.Corners[triangles[i][1]].Position, piece.Corners[triangles[i][2]].Position);
            var facing = Vector3.Dot(Vector3.Cross(b - a, c - a), towardsViewer);
            if (facing > 0 && !all.IsBlocked((a + b + c) / 3 + towardsViewer * 0.004f, towardsViewer, 8)) sum += facing;
        }

        return sum;
    }
}
