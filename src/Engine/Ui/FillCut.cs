/*
 * Cuts pieces of an image down to the part that its fill amount shows. Add takes one piece at a
 * time but measures the cut on the whole image, so the pieces together show a single fill. It
 * describes the shown part by two borders, either the same straight edge twice or two spokes from
 * the middle; AddInside clips the piece's corners against both with Cut and adds what is left to
 * the mesh.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Clips an image to its fill amount, for progress bars and radial timers.</summary>
internal readonly struct FillCut(Box2 whole, FillFrom from, float amount)
{
    /// <summary>
    /// Cutting a convex shape with a line adds at most one corner, so the four of a piece become
    /// six at most.
    /// </summary>
    private const int MostCorners = 8;

    public bool IsStraight => from is not (FillFrom.Clockwise or FillFrom.CounterClockwise);

    /// <summary>The part that is shown, where that is a rectangle.</summary>
    public Box2 Shown
    {
        get
        {
            // From the left, 0.25 of a width of 200 gives 50. The radial kinds would be treated
            // like Bottom here, so IsStraight has to be checked first.
            var size = from is FillFrom.Left or FillFrom.Right ? whole.Size * new Vector2(amount, 1) : whole.Size * new Vector2(1, amount);
            return new Box2(from is FillFrom.Right or FillFrom.Top ? whole.Max - size : whole.Min, size);
        }
    }

    public void Add(UiMesh mesh, Box2 piece, Box2 uv, Color color)
    {
        if (IsStraight)
        {
            AddInside(mesh, piece, uv, color, Edge(), Edge());
            return;
        }

        // More than half a turn is no convex shape, so it is cut as two.
        AddInside(mesh, piece, uv, color, Spoke(0, true), Spoke(MathF.Min(amount, 0.5f), false));
        // An amount of 0.75 gives one wedge from 0 to 0.5 and this one from 0.5 to 0.75.
        if (amount > 0.5f) AddInside(mesh, piece, uv, color, Spoke(0.5f, true), Spoke(amount, false));
    }

    private static void AddInside(UiMesh mesh, Box2 piece, Box2 uv, Color color, Border first, Border second)
    {
        Span<Vector2> corners = stackalloc Vector2[MostCorners];
        Span<Vector2> kept = stackalloc Vector2[MostCorners];
        corners[0] = piece.Min;
        corners[1] = new Vector2(piece.Min.X, piece.Max.Y);
        corners[2] = piece.Max;
        corners[3] = new Vector2(piece.Max.X, piece.Min.Y);
        var count = Cut(corners[..4], first, kept);
        // The two buffers swap roles; the piece's own corners are no longer needed and are
        // overwritten.
        count = Cut(kept[..count], second, corners);
        if (count < 3) return;

        var start = mesh.Vertices.Count;
        foreach (var corner in corners[..count])
        {
            // Divides by the piece's size, which must not be zero. Y is turned round because
            // uv.Min belongs to the upper edge.
            var part = (corner - piece.Min) / piece.Size;
            var point = uv.Min + uv.Size * new Vector2(part.X, 1 - part.Y);
            mesh.Vertices.Add(new UiVertex(new Vector3(corner, 0), point, color));
        }

        for (var i = 2; i < count; i++) mesh.AddTriangle(start, start + i - 1, start + i);
    }

    private static int Cut(ReadOnlySpan<Vector2> corners, Border border, Span<Vector2> kept)
    {
        var count = 0;
        for (var i = 0; i < corners.Length; i++)
        {
            var (here, next) = (corners[i], corners[(i + 1) % corners.Length]);
            var (inside, nextInside) = (border.Inside(here), border.Inside(next));
            if (inside >= 0) kept[count++] = here;
            // A side that crosses the border gets a new corner there: distances of 30 and -10
            // place it at 0.75 of the way. The signs differ, so the divisor is not zero.
            if (inside >= 0 != nextInside >= 0) kept[count++] = Vector2.Lerp(here, next, inside / (inside - nextInside));
        }

        return count;
    }

    private Border Edge() => from switch
    {
        FillFrom.Left => new Border(whole.Min + new Vector2(whole.Width * amount, 0), -Vector2.UnitX),
        FillFrom.Right => new Border(whole.Max - new Vector2(whole.Width * amount, 0), Vector2.UnitX),
        FillFrom.Bottom => new Border(whole.Min + new Vector2(0, whole.Height * amount), -Vector2.UnitY),
        _ => new Border(whole.Max - new Vector2(0, whole.Height * amount), Vector2.UnitY),
    };

    /// <summary>The line from the middle at this part of a turn; what is shown lies after the first one and before the last.</summary>
    private Border Spoke(float turn, bool isFirst)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        // Points at right angles to the spoke, to its clockwise side: at a quarter turn the spoke
        // points right and this points down.
        var after = new Vector2(cos, -sin);
        if (from == FillFrom.CounterClockwise) after.X = -after.X;
        return new Border(whole.Centre, isFirst ? after : -after);
    }

    /// <summary>A line with the side of it that stays.</summary>
    private readonly record struct Border(Vector2 Point, Vector2 Inward)
    {
        public float Inside(Vector2 place) => Vector2.Dot(place - Point, Inward);
    }
}
