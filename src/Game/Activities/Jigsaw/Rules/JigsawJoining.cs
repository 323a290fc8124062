using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>What happens to a piece that was dropped or turned: it joins its neighbours, and is pulled to the frame.</summary>
/// <param name="canRotate">Pieces may be turned, and only join others that are turned like them.</param>
internal sealed class JigsawJoining(JigsawBoard board, bool canRotate)
{
    // A piece snaps over this distance, on each axis.
    private const float SnapDistance = 70;

    // Neighbours that would pull a piece to places no farther apart than this are all joined at once.
    private const float SameDistance = 30;
    private static readonly Vector2[] Sides = [-Vector2.UnitX, Vector2.UnitX, -Vector2.UnitY, Vector2.UnitY];

    /// <summary>Joins a piece on the board to what lies beside it; gives the pieces of the block that it became part of, or none.</summary>
    public IReadOnlyList<JigsawPiece> Join(JigsawPiece piece)
    {
        var places = FindNeighbours(piece);
        var joined = JoinNearest(piece, places);
        if (joined is not null)
        {
            board.Move(piece, places[joined]);
            if (!board.IsFree(joined)) board.Lock(piece);
        }

        if (board.IsFree(piece) && FindEdge(piece) is { } edge) board.Move(piece, edge);
        if (!piece.JigsawDirection.IsTurned && FindCorner(piece) is { } corner)
        {
            board.Move(piece, corner);
            board.Lock(piece);
        }

        return joined is null ? [] : board.BlockOf(piece);
    }

    /// <summary>The neighbours that a piece lies beside, each with the place where the piece fits exactly.</summary>
    public OrderedDictionary<JigsawPiece, Vector2> FindNeighbours(JigsawPiece piece)
    {
        var places = new OrderedDictionary<JigsawPiece, Vector2>();
        foreach (var other in board.GetNearby(piece, SnapDistance))
        {
            if (canRotate && IsTurnedOtherwise(piece, other)) continue;
            var way = -piece.WayTo(other);
            var place = other.Centre + way * JigsawSize.Cell;
            if (way.LengthSquared() == 1 && IsNear(place, piece.Centre)) places.Add(other, place);
        }

        return places;
    }

    /// <summary>Chooses the neighbour to which a piece goes, and makes a block of the two and all others that fit as well.</summary>
    public JigsawPiece? JoinNearest(
        JigsawPiece piece, OrderedDictionary<JigsawPiece, Vector2> places)
    {
        var block = board.BlockOf(piece);
        var others = places.Where(entry => !block.Contains(entry.Key)).ToList();
        if (others.Count == 0) return null;

        var distances = others.ConvertAll(entry => piece.Centre - entry.Value);
        var first = distances[0];
        var chosen = others.FindLastIndex(entry => !board.IsFree(entry.Key));
        if (chosen < 0 && MathF.Abs(first.Y) <= SameDistance) chosen = distances.FindLastIndex(way => way.X >= MathF.Abs(first.X));
        var (choice, target) = others[Math.Max(chosen, 0)];

        var joined = others.Where((entry, index) => !board.IsFree(entry.Key) || AreSame(distances[index], Vector2.Zero))
            .Concat(places.Where(entry => AreSame(entry.Value, target))).Select(entry => entry.Key).Append(choice);
        board.Join(piece, [.. joined.Distinct()]);
        return choice;
    }

    /// <summary>The place of a corner piece that lies near its corner.</summary>
    public static Vector2? FindCorner(JigsawPiece piece) =>
        piece.IsCorner && IsNear(piece.Slot, piece.Centre) ? piece.Slot : null;

    /// <summary>Where a piece goes that lies with a straight edge near that side of the frame.</summary>
    public static Vector2? FindEdge(JigsawPiece piece)
    {
        var side = Array.Find(Sides, piece.HasEdgeOn);
        if (side == Vector2.Zero) return null;
        var border = side * (JigsawSize.Picture - new Vector2(JigsawSize.Cell)) / 2;
        var place = side.X == 0 ? piece.Centre with { Y = border.Y } : piece.Centre with { X = border.X };
        return IsNear(place, piece.Centre) ? place : null;
    }

    private static bool IsTurnedOtherwise(JigsawPiece piece, JigsawPiece other) =>
        (piece.JigsawDirection.IsTurned || other.JigsawDirection.IsTurned) && piece.JigsawDirection != other.JigsawDirection;

    private static bool IsNear(Vector2 a, Vector2 b) => Vector2.LessThanAll(Vector2.Abs(a - b), new Vector2(SnapDistance));

    private static bool AreSame(Vector2 a, Vector2 b) => Vector2.LessThanOrEqualAll(Vector2.Abs(a - b), new Vector2(SameDistance));
}
