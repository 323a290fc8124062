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
    public IReadOnlyList<JigsawPuzzleEntityProxy> CheckCanCombine(JigsawPuzzleEntityProxy piece)
    {
        var places = CheckCanCombination(piece);
        var joined = CanCombineFrom(piece, places);
        if (joined is not null)
        {
            board.Move(piece, places[joined]);
            if (!board.CheckCanMove(joined)) board.SetEntityToCorrectPosition(piece);
        }

        if (board.CheckCanMove(piece) && CheckCanJoinKeepToSide(piece) is { } edge) board.Move(piece, edge);
        if (!piece.JigsawDirection.IsTurned && CheckCanJointEdge(piece) is { } corner)
        {
            board.Move(piece, corner);
            board.SetEntityToCorrectPosition(piece);
        }

        return joined is null ? [] : board.GetBlockByItemName(piece);
    }

    /// <summary>The neighbours that a piece lies beside, each with the place where the piece fits exactly.</summary>
    public OrderedDictionary<JigsawPuzzleEntityProxy, Vector2> CheckCanCombination(JigsawPuzzleEntityProxy piece)
    {
        var places = new OrderedDictionary<JigsawPuzzleEntityProxy, Vector2>();
        foreach (var other in board.GetNearby(piece, SnapDistance))
        {
            if (canRotate && IsTurnedOtherwise(piece, other)) continue;
            var way = -piece.WayTo(other);
            var place = other.CurrentCenterPosition + way * JigsawSize.Cell;
            if (way.LengthSquared() == 1 && IsNear(place, piece.CurrentCenterPosition)) places.Add(other, place);
        }

        return places;
    }

    /// <summary>Chooses the neighbour to which a piece goes, and makes a block of the two and all others that fit as well.</summary>
    public JigsawPuzzleEntityProxy? CanCombineFrom(
        JigsawPuzzleEntityProxy piece, OrderedDictionary<JigsawPuzzleEntityProxy, Vector2> places)
    {
        var block = board.GetBlockByItemName(piece);
        var others = places.Where(entry => !block.Contains(entry.Key)).ToList();
        if (others.Count == 0) return null;

        var distances = others.ConvertAll(entry => piece.CurrentCenterPosition - entry.Value);
        var first = distances[0];
        var chosen = others.FindLastIndex(entry => !board.CheckCanMove(entry.Key));
        if (chosen < 0 && MathF.Abs(first.Y) <= SameDistance) chosen = distances.FindLastIndex(way => way.X >= MathF.Abs(first.X));
        var (choice, target) = others[Math.Max(chosen, 0)];

        var joined = others.Where((entry, index) => !board.CheckCanMove(entry.Key) || AreSame(distances[index], Vector2.Zero))
            .Concat(places.Where(entry => AreSame(entry.Value, target))).Select(entry => entry.Key).Append(choice);
        board.SetCombination(piece, [.. joined.Distinct()]);
        return choice;
    }

    /// <summary>The place of a corner piece that lies near its corner.</summary>
    public static Vector2? CheckCanJointEdge(JigsawPuzzleEntityProxy piece) =>
        piece.IsCorner && IsNear(piece.Slot, piece.CurrentCenterPosition) ? piece.Slot : null;

    /// <summary>Where a piece goes that lies with a straight edge near that side of the frame.</summary>
    public static Vector2? CheckCanJoinKeepToSide(JigsawPuzzleEntityProxy piece)
    {
        var side = Array.Find(Sides, piece.CheckAgainstTheWall);
        if (side == Vector2.Zero) return null;
        var border = side * (JigsawSize.Picture - new Vector2(JigsawSize.Cell)) / 2;
        var place = side.X == 0 ? piece.CurrentCenterPosition with { Y = border.Y } : piece.CurrentCenterPosition with { X = border.X };
        return IsNear(place, piece.CurrentCenterPosition) ? place : null;
    }

    private static bool IsTurnedOtherwise(JigsawPuzzleEntityProxy piece, JigsawPuzzleEntityProxy other) =>
        (piece.JigsawDirection.IsTurned || other.JigsawDirection.IsTurned) && piece.JigsawDirection != other.JigsawDirection;

    private static bool IsNear(Vector2 a, Vector2 b) => Vector2.LessThanAll(Vector2.Abs(a - b), new Vector2(SnapDistance));

    private static bool AreSame(Vector2 a, Vector2 b) => Vector2.LessThanOrEqualAll(Vector2.Abs(a - b), new Vector2(SameDistance));
}
