/*
 * Checks how jigsaw pieces join, move, turn, lock and complete the picture, on a plain board
 * without any screen. Most tests lay pieces through Lay and let the JigsawJoining look for
 * neighbours; the private Join skips that look and ties two pieces on the board directly. Names
 * read column_row, with y growing upwards and 120 units from one slot to the next. The last test
 * leaves the board's rules aside and compares PlaceIndex with a plain search.
 */
using System.Numerics;
using Brenvale.Game.Activities.Jigsaw;

namespace Brenvale.Game.Tests.Activities;

public sealed class JigsawBoardTests
{
    private readonly JigsawBoard board = new();
    /// <summary>
    /// Works on the same board as the field above. xUnit makes a new instance for each test and
    /// each data row, so all of them begin with an empty board.
    /// </summary>
    private readonly JigsawJoining joining;

    public JigsawBoardTests() => joining = new JigsawJoining(board, canRotate: true);

    /// <summary>
    /// The anchor 1_2 lies at zero, so 1_3 belongs at (0, 120). At (60, 125) it is 60 off and
    /// joins; at (71, 120) it is 71 off and doesn't. 2_3 lies exactly right but only touches
    /// diagonally, and 3_2 lies where 2_2 belongs, so neither joins.
    /// </summary>
    [Theory]
    [InlineData("1_3", 60, 125, "joins what lies below it")]
    [InlineData("1_3", 71, 120, null)]
    [InlineData("2_3", 120, 120, null)]
    [InlineData("0_2", -110, 5, "joins what lies to its right")]
    [InlineData("3_2", 120, 0, null)]
    public void APieceJoinsOnlyItsNeighboursAndOnlyNearby(string name, float x, float y, string? joins)
    {
        var anchor = Lay("1_2", Vector2.Zero);
        var piece = Lay(name, new Vector2(x, y));
        joining.Join(piece);

        Assert.Equal(joins is not null, board.BlockOf(piece).Contains(anchor));
        // A join must also close the gap: afterwards the two centres are as far apart as their
        // slots.
        if (joins is not null) Assert.Equal(piece.Slot - anchor.Slot, piece.Centre - anchor.Centre);
    }

    [Fact]
    public void TurnedPiecesJoinOnlyThoseThatAreTurnedLikeThemAndMoveAlong()
    {
        var anchor = Lay("2_2", Vector2.Zero, JigsawDirection.Right);
        var above = Lay("2_3", new Vector2(110, 8));
        Assert.Empty(joining.Join(above));

        // Turned right, the slot above the anchor, (0, 120), becomes (120, 0). The piece at (110,
        // 8) is then close enough, and the block has two pieces.
        above.JigsawDirection = JigsawDirection.Right;
        Assert.Equal(2, joining.Join(above).Count);
        board.Move(anchor, new Vector2(40, 50));
        Assert.Equal(new Vector2(160, 50), above.Centre);

        // The block turns about the anchor at (40, 50): the offset (120, 0) becomes (0, -120),
        // which puts the other piece at (40, -70).
        board.Turn(anchor);
        Assert.Equal((JigsawDirection.Down, new Vector2(40, -70)), (above.JigsawDirection, above.Centre));
    }

    [Fact]
    public void APieceBetweenTwoBlocksMakesOneOfThem()
    {
        Join("1_2", "0_2");
        Join("3_2", "4_2");
        // Shifts the right pair only, so that the middle piece, itself off by (6, 3), fits neither
        // block exactly and both gaps must close.
        foreach (var name in new[] { "3_2", "4_2" }) Find(name).Centre += new Vector2(10, -8);
        joining.Join(Lay("2_2", Find("2_2").Slot + new Vector2(6, 3)));

        var block = Assert.Single(board.Blocks);
        Assert.Equal(5, block.Count);
        Assert.All(block, piece => Assert.Equal(piece.Slot - block[0].Slot, piece.Centre - block[0].Centre));
    }

    [Fact]
    public void APieceThatWasTakenAwayJoinsNothingAnyMore()
    {
        var taken = Lay("1_2", Vector2.Zero);
        board.Remove(taken);
        Assert.Empty(joining.Join(Lay("1_3", new Vector2(0, 120))));

        // Once it is placed again, the piece can be joined as before; the removal leaves no
        // lasting mark.
        board.Place(taken, new Vector2(10, -6));
        Assert.Equal(2, joining.Join(taken).Count);
        board.Clear();
        Assert.Empty(joining.Join(Lay("2_2", new Vector2(120, 0))));
    }

    [Fact]
    public void CornersAreLockedWithAllThatJoinsThem()
    {
        // A corner that is near its slot and upright snaps into it and is locked.
        var corner = Lay("0_0", Find("0_0").Slot + new Vector2(50, -40));
        joining.Join(corner);
        Assert.Equal((false, corner.Slot), (board.IsFree(corner), corner.Centre));

        var next = Lay("1_0", Find("1_0").Slot + new Vector2(-30, 30));
        joining.Join(next);
        Assert.Equal((false, next.Slot), (board.IsFree(next), next.Centre));

        // Lies exactly in its slot but is turned, so it stays free.
        var turned = Lay("4_5", Find("4_5").Slot, JigsawDirection.Left);
        joining.Join(turned);
        Assert.True(board.IsFree(turned));

        board.Clear();
        Assert.True(board.IsFree(corner));
    }

    [Fact]
    public void ThePictureIsCompleteInItsFrameAndAsOneBlockAnywhere()
    {
        foreach (var piece in board.Pieces) board.Place(piece, piece.Slot + new Vector2(4, -4));
        Assert.True(board.IsComplete);

        // No piece is joined yet, so a picture that is 30 off its frame doesn't count. As one
        // block it does, wherever it lies.
        foreach (var piece in board.Pieces) piece.Centre += new Vector2(30, 0);
        Assert.False(board.IsComplete);
        board.Join(board.Pieces[0], board.Pieces);
        Assert.True(board.IsComplete);

        board.Pieces[7].JigsawDirection = JigsawDirection.Down;
        Assert.False(board.IsComplete);
    }

    [Fact]
    public void TheIndexFindsWhatALookAtEveryBoxFinds()
    {
        // The fixed seed repeats the same moves on every run.
        var random = new Random(3);
        var index = new PlaceIndex();
        var pieces = board.Pieces.ToList();
        foreach (var piece in pieces)
        {
            piece.Centre = Anywhere();
            index.Add(piece);
        }

        for (var i = 0; i < 400; i++)
        {
            var moved = pieces[random.Next(pieces.Count)];
            // The piece may be out of the index already, so Remove has to bear that. Leaf is null
            // while a piece is out, and only then is it added again.
            if (i % 7 == 0) index.Remove(moved);
            else if (moved.Leaf is null) index.Add(moved);
            else index.Move(moved, Anywhere());

            var seeker = pieces[random.Next(pieces.Count)];
            var near = pieces.Where(piece => piece != seeker && piece.Leaf is not null && IsNear(piece, seeker));
            // Sets are compared, so the order of the finds doesn't matter.
            Assert.Equal(near.ToHashSet(), index.GetNearby(seeker, 190, 190).Cast<JigsawPiece>().ToHashSet());
        }

        Vector2 Anywhere() => new(random.Next(-300, 300), random.Next(-360, 360));
    }

    /// <summary>
    /// Two boxes meet when their centres are at most half of both sizes apart on each axis, the
    /// edge included. The 190 must match what is passed to GetNearby.
    /// </summary>
    private static bool IsNear(PlacedThing a, PlacedThing b) =>
        Vector2.LessThanOrEqualAll(Vector2.Abs(a.Centre - b.Centre), new Vector2((190 + a.Width) / 2));

    private JigsawPiece Find(string name) => board.Find(name)!;

    private JigsawPiece Lay(string name, Vector2 place, JigsawDirection direction = JigsawDirection.NoDirection)
    {
        var piece = Find(name);
        piece.JigsawDirection = direction;
        board.Place(piece, place);
        return piece;
    }

    /// <summary>
    /// Both pieces lie in their slots first, so joining them shifts neither.
    /// </summary>
    private void Join(string a, string b)
    {
        Lay(a, Find(a).Slot);
        board.Join(Find(a), [Lay(b, Find(b).Slot)]);
    }
}
