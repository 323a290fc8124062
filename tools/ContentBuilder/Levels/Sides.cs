using System.Numerics;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;
using Brenvale.ContentBuilder.Models.Studio;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Looks at models from their four sides.</summary>
internal static class Sides
{
    public static readonly IReadOnlyList<Side> All = [Side.Front, Side.Left, Side.Back, Side.Right];

    private const int Samples = 400;
    private const float Lift = 0.004f;
    private const float Enough = 0.33f;

    // Every level begins in front, so a glimpse from there will do.
    private const float EnoughInFront = 0.12f;

    // Who names a side knows the piece.
    private const float EnoughIfNamed = 0.12f;

    /// <summary>A piece is seen edge-on if it is less than this share as wide as deep.</summary>
    private const float EdgeOn = 0.4f;

    /// <summary>How far beside its edge the player looks for a piece's place.</summary>
    private const float Beside = 0.1f;

    /// <summary>A picture that shows less of a piece than this share of its broadest view looks like a mere stick.</summary>
    private const float EnoughInPicture = 0.5f;

    /// <summary>The pixels a unit of the pictures that tell how broad a piece looks.</summary>
    private const float OutlineFineness = 50;

    /// <summary>How far round the model the viewer stands, in degrees.</summary>
    public static float YawOf(Side side) => 90 * All.ToList().IndexOf(side);

    /// <summary>
    /// Chooses for each piece the sides from which it is well seen in the finished model, among those that its recipe names, if any. Its
    /// slot can also be hit from where only later pieces will hide it, as a house's front can until its porch stands.
    /// </summary>
    public static void Choose(Level level, LevelTree tree)
    {
        var (covers, pitch) = (new PieceCovers(level), level.Stages[0].CameraAngles.X);
        foreach (var piece in level.Pieces)
        {
            var (own, named) = (LevelLight.Merge([piece]), piece.From);
            piece.From = named == Side.None ? From(own, tree.Whole, pitch) : Shown(own, tree.Whole, pitch, named);
            var standing = tree.Only(level.Before(piece).Append(piece), hasGround: false);
            var facing = From(own, standing, pitch) | named;
            piece.OpenFrom = (facing | EdgeFrom(own, standing, pitch)) & ~piece.From;
            foreach (var side in Each(piece.OpenFrom))
            {
                var towardsViewer = View.From(pitch, YawOf(side), 1).Back;
                var points = facing.HasFlag(side) ? Surface(own, towardsViewer) : Largest(own).Select(triangle => (BesideOf(triangle), 1f));
                var clear = points.Where(spot => !standing.IsBlocked(spot.Item1, towardsViewer, 8)).ToList();
                var hiding = covers.Find(piece, side, clear, towardsViewer, Enough);
                if (hiding.Count > 0) piece.Covers.Add((side, hiding));
            }
        }
    }

    public static IEnumerable<Side> Each(Side sides) => All.Where(side => sides.HasFlag(side));

    /// <summary>The first of a piece's sides from which it is not seen edge-on.</summary>
    public static Side ForPicture(Piece piece, float pitch)
    {
        var sides = Each(piece.From).OrderByDescending(side => side == piece.FirstSide).ToList();
        var views = sides.Select(side => View.From(pitch, YawOf(side), OutlineFineness));
        var areas = views.Select(view => AreaOf(Camera.TakeOutline(piece.Solid, view))).ToList();
        return sides[areas.FindIndex(area => area >= areas.Max() * EnoughInPicture)];
    }

    /// <summary>How much of what a piece turns to one side is not hidden by others, 0 to 1.</summary>
    public static float ShareSeen(Solid piece, TriangleTree others, float pitch, Side side)
    {
        var (largest, towardsViewer) = (Largest(piece), View.From(pitch, YawOf(side), 1).Back);
        var whole = AmountSeen(largest, new TriangleTree([]), towardsViewer);
        return whole > 0 ? AmountSeen(largest, others, towardsViewer) / whole : 0;
    }

    /// <summary>Those of the named sides from which the finished model shows something of a piece, or the best of them.</summary>
    private static Side Shown(Solid piece, TriangleTree all, float pitch, Side named)
    {
        var seen = Each(named).ToDictionary(side => side, SeenFrom);
        var most = seen.Values.Max();
        return seen.Where(pair => pair.Value >= most * EnoughIfNamed).Aggregate(Side.None, (sides, pair) => sides | pair.Key);

        float SeenFrom(Side side)
        {
            var towardsViewer = View.From(pitch, YawOf(side), 1).Back;
            return Surface(piece, towardsViewer).Where(spot => !all.IsBlocked(spot.Point, towardsViewer, 8)).Sum(spot => spot.Size);
        }
    }

    private static Side From(Solid piece, TriangleTree all, float pitch)
    {
        var largest = Largest(piece);
        var seen = All.Select(side => AmountSeen(largest, all, View.From(pitch, YawOf(side), 1).Back)).ToArray();
        var most = seen.Max();
        return All.Where((_, i) => seen[i] >= most * (i == 0 ? EnoughInFront : Enough)).Aggregate(Side.None, (sides, side) => sides | side);
    }

    /// <summary>
    /// The sides that see a piece edge-on, as the front of a house sees its side walls. A post may hide that edge, but the place is clear
    /// as long as something beside it is in sight.
    /// </summary>
    private static Side EdgeFrom(Solid piece, TriangleTree all, float pitch)
    {
        var (largest, (min, max)) = (Largest(piece), piece.Bounds());
        var (width, depth) = (max.X - min.X, max.Z - min.Z);
        var narrow = width < depth * EdgeOn ? Side.Front | Side.Back : depth < width * EdgeOn ? Side.Left | Side.Right : Side.None;
        return Each(narrow).Where(IsClear).Aggregate(Side.None, (sides, side) => sides | side);

        bool IsClear(Side side)
        {
            var towardsViewer = View.From(pitch, YawOf(side), 1).Back;
            return largest.Count(triangle => !all.IsBlocked(BesideOf(triangle), towardsViewer, 8)) > largest.Count * Enough;
        }
    }

    /// <summary>Points just above what a piece turns to the viewer, each with its size.</summary>
    private static IEnumerable<(Vector3 Point, float Size)> Surface(Solid piece, Vector3 towardsViewer) =>
        SurfacePoints.Spread(piece, Samples)
            .Select(spot => (spot.Point + towardsViewer * Lift, Size: Vector3.Dot(spot.Normal, towardsViewer)))
            .Where(spot => spot.Size > 0);

    private static Vector3 BesideOf((Vector3 Middle, Vector3 Facing) triangle) =>
        triangle.Middle + Vector3.Normalize(triangle.Facing) * Beside;

    /// <summary>How many pixels the model covers.</summary>
    private static float AreaOf(Photo photo)
    {
        var sum = 0;
        for (var i = 3; i < photo.Pixels.Length; i += 4) sum += photo.Pixels[i];
        return sum / (float)byte.MaxValue;
    }

    private static List<(Vector3 Middle, Vector3 Facing)> Largest(Solid piece) =>
    [
        .. piece.Triangles.Values.SelectMany(list => list.Chunk(3)).Select(triangle => Measure(piece, triangle))
            .OrderByDescending(triangle => triangle.Facing.LengthSquared()).Take(Samples),
    ];

    private static float AmountSeen(IEnumerable<(Vector3 Middle, Vector3 Facing)> triangles, TriangleTree all, Vector3 towardsViewer)
    {
        var sum = 0f;
        foreach (var (middle, facing) in triangles)
        {
            var size = Vector3.Dot(facing, towardsViewer);
            if (size > 0 && !all.IsBlocked(middle + towardsViewer * Lift, towardsViewer, 8)) sum += size;
        }

        return sum;
    }

    private static (Vector3 Middle, Vector3 Facing) Measure(Solid piece, int[] triangle)
    {
        var (a, b, c) = (piece.Corners[triangle[0]].Position, piece.Corners[triangle[1]].Position, piece.Corners[triangle[2]].Position);
        return ((a + b + c) / 3, Vector3.Cross(b - a, c - a));
    }
}
