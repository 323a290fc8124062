/*
 * Checks the rules of the treasure hunt board directly, without a server or a player. The board
 * has 20 cells in five rows of four, numbered from 0, so the cell below is 4 further on. Tests
 * build a board with chosen contents, act on it through Apply, and compare cell states; Use works
 * out the changes and the board's own Apply writes them.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.TreasureHuntGridStatus;
using static Brenvale.Protocol.TreasureHuntGridType;
using static Brenvale.Protocol.TreasureHuntUseType;

namespace Brenvale.Server.Tests;

public sealed class TreasureHuntBoardTests
{
    /// <summary>
    /// Order matters in both lists. Neighbours come left, right, up, down, without those outside
    /// the board. The eye area is a square of four that reaches right and down, but turns left in
    /// the last column and up in the last row: 19 shows 19, 18, 15 and 14.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 1, 4 }, new[] { 0, 1, 4, 5 })]
    [InlineData(1, new[] { 2, 5 }, new[] { 1, 2, 5, 6 })]
    [InlineData(3, new[] { 2, 7 }, new[] { 3, 2, 7, 6 })]
    [InlineData(5, new[] { 4, 6, 1, 9 }, new[] { 5, 6, 9, 10 })]
    [InlineData(16, new[] { 17, 12 }, new[] { 16, 17, 12, 13 })]
    [InlineData(19, new[] { 18, 15 }, new[] { 19, 18, 15, 14 })]
    public void EveryCellHasItsNeighboursAndItsEyeArea(int pos, int[] around, int[] shown)
    {
        Assert.Equal(around, TreasureHuntBoard.Around(pos));
        Assert.Equal(shown, TreasureHuntBoard.EyeArea(pos));
    }

    [Fact]
    public void ObstaclesLockWhatIsAroundThemUntilTheLastOneIsGone()
    {
        // Opening the obstacle at 1 locks its neighbours 2 and 5, while 6 is not next to it and
        // stays as it was.
        var board = Board((1, Obstacle), (6, Obstacle));
        Apply(board, Open, 1);
        Assert.Equal([BeLocked, BeLocked, CanNotOpen], States(board, 2, 5, 6));

        // The eye on 5 also reveals 6, 9 and 10. The hammer then removes the obstacle at 6 and
        // makes 10 reachable, but 2 and 5 stay locked because they still touch the one at 1.
        Apply(board, Eye, 5);
        Apply(board, Hammer, 6);
        Assert.Equal([BeLockedPerspective, BeLocked, CanOpenPerspective, OpenedAndFinished], States(board, 5, 2, 10, 6));

        Apply(board, Clear, 1);
        Assert.Equal([CanOpenPerspective, CanOpen], States(board, 5, 2));
    }

    [Fact]
    public void TwoObstaclesHoldTheCellBetweenThem()
    {
        var board = Board((1, Obstacle), (4, Obstacle));
        Apply(board, Open, 1);
        Apply(board, Open, 4);
        // Cell 5 touches both obstacles, so releasing 1 leaves it held by 4. The state of 1 is
        // then set by hand, since the second release has to see it as gone.
        Assert.DoesNotContain(board.Release(1), change => change.pos == 5);
        board[1]!.state = OpenedAndFinished;
        Assert.Contains(new(5, CanOpen), board.Release(4));
    }

    [Theory]
    [InlineData(Hammer, Reward, OpenedNotFinish, false)]
    [InlineData(Hammer, ChallengeLevel, OpenedNotFinish, true)]
    [InlineData(Hammer, Reward, CanNotOpen, true)]
    [InlineData(Eye, Empty, CanOpenPerspective, false)]
    [InlineData(Eye, Empty, BeLocked, true)]
    [InlineData(Open, Empty, BeLocked, false)]
    [InlineData(Clear, Obstacle, OpenedAndFinished, false)]
    public void OnlyWhatHelpsIsAllowed(
        TreasureHuntUseType use, TreasureHuntGridType type, TreasureHuntGridStatus state, bool isAllowed) =>
        Assert.Equal(isAllowed, TreasureHuntBoard.Allows(use, new() { type = type, state = state }));

    private static void Apply(TreasureHuntBoard board, TreasureHuntUseType use, int pos)
    {
        // The changes are written first; a cleared obstacle is then marked finished here, so that
        // later steps no longer count it.
        board.Apply(board.Use(use, pos));
        if (use == Clear) board[pos]!.state = OpenedAndFinished;
    }

    private static TreasureHuntGridStatus[] States(TreasureHuntBoard board, params int[] places) =>
        [.. places.Select(pos => board[pos]!.state)];

    private static TreasureHuntBoard Board(params (int Pos, TreasureHuntGridType Type)[] contents)
    {
        return new([.. Enumerable.Range(0, 20).Select(Cell)]);

        // Cell 0 starts open, which makes its neighbours 1 and 4 openable. A cell without chosen
        // contents finds the default tuple, whose type is 0, and becomes Empty.
        TreasureHuntCaseData Cell(int pos) => new()
        {
            pos = pos,
            type = contents.FirstOrDefault(content => content.Pos == pos) is { Type: > 0 } content ? content.Type : Empty,
            state = pos == 0 ? OpenedAndFinished : pos is 1 or 4 ? CanOpen : CanNotOpen,
        };
    }
}
