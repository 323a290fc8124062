/*
 * Saves boards through JigsawRecord, reads them back and compares them as text, or by counts where
 * a stored part was damaged on purpose. The board is stored in several texts, each under a key
 * made of the part and the jigsaw's name, and the tests overwrite single ones to see what the rest
 * still yields. JigsawTurns is tested along with it, because what it deals must outlast a visit.
 */
using System.Numerics;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

/// <summary>A jigsaw as it is stored between two visits.</summary>
public sealed class JigsawRecordTests : IDisposable
{
    private const JigsawPuzzleEnumName Jigsaw = (JigsawPuzzleEnumName)3;

    /// <summary>
    /// Field initialisers run from top to bottom, so the stage stands before the record is made.
    /// </summary>
    private readonly PanelStage stage = new();
    private readonly JigsawRecord record = new(Jigsaw);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ABoardIsFoundAsItWasLeft()
    {
        var board = Fill(new JigsawBoard());
        record.Save(board);
        // A new record object has to read the store, so nothing can come from the memory of the
        // one that saved. The next jigsaw's board stays empty, as each has its own keys.
        Assert.Equal(Describe(board), Describe(new JigsawRecord(Jigsaw).Restore()));
        Assert.Empty(new JigsawRecord(Jigsaw + 1).Restore().Placed);

        record.ClearBoard();
        Assert.Equal(Describe(new JigsawBoard()), Describe(record.Restore()));
    }

    /// <param name="part">The stored text that is damaged.</param>
    /// <param name="placed">How many pieces still lie on the board, and how many of them in a block and locked.</param>
    [Theory]
    [InlineData("Postion", 0, 0, 0)]
    [InlineData("areadyToAddItem", 0, 0, 0)]
    [InlineData("Block", 4, 0, 1)]
    [InlineData("CorrectPosition", 4, 2, 0)]
    [InlineData("ALLDirection", 4, 2, 1)]
    public void ADamagedPartCostsOnlyWhatItTells(string part, int placed, int joined, int locked)
    {
        // Undamaged, this board would give 4 placed, 2 joined and 1 locked. Without the places or
        // the list of laid pieces nothing is left, while a damaged block list costs just the
        // block.
        record.Save(Fill(new JigsawBoard()));
        // The part must be spelled exactly as the record spells it. Under any other key the damage
        // would go unread and the counts would stay at 4, 2 and 1.
        UserDataManager.Instance.SetString($"JigsawProgress_{part}_LasVegas{Jigsaw}", "{ damaged", KeyStore.Account);
        var board = record.Restore();
        Assert.Equal((placed, joined, locked), (board.Placed.Count, board.Blocks.Sum(block => block.Count), board.Locked.Count));
    }

    [Fact]
    public void BlocksThatOverlapAndUnknownDirectionsAreLeftOut()
    {
        record.Save(Fill(new JigsawBoard()));
        // A single piece makes no block and doesn't claim 2_2, so the second entry is kept. The
        // third shares 2_3 with it and is dropped whole, which leaves 4_1 without a block.
        Store("Block", """[["2_2"],["2_2","2_3"],["2_3","4_1"]]""");
        Store("ALLDirection", """{"2_2":9,"4_1":1}""");
        var board = record.Restore();
        Assert.Equal(["2_2 2_3"], board.Blocks.Select(block => string.Join(' ', block.Select(piece => piece.Name))));
        // 9 is no known direction, so the piece keeps the one it has on a new board.
        Assert.Equal(new JigsawBoard().Find("2_2")!.JigsawDirection, board.Find("2_2")!.JigsawDirection);

        static void Store(string part, string text) =>
            UserDataManager.Instance.SetString($"JigsawProgress_{part}_LasVegas{Jigsaw}", text, KeyStore.Account);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    [InlineData(30)]
    public void TheSamePiecesStayTurnedOnEveryVisit(int count)
    {
        var board = new JigsawBoard();
        JigsawTurns.Deal(board, record, count);
        Assert.Equal(count, board.Pieces.Count(piece => piece.JigsawDirection.IsTurned));

        record.Save(board);
        var found = record.Restore();
        // Dealing again after a restore must turn no further pieces, or each visit would add to
        // the count.
        JigsawTurns.Deal(found, record, count);
        Assert.Equal(Describe(board), Describe(found));

        // A piece that the player has set upright stays so.
        foreach (var piece in found.Pieces) piece.JigsawDirection = JigsawDirection.Up;
        JigsawTurns.Deal(found, record, count);
        Assert.DoesNotContain(found.Pieces, piece => piece.JigsawDirection.IsTurned);
    }

    /// <summary>Two joined pieces, a single one that is turned, and a locked corner.</summary>
    private static JigsawBoard Fill(JigsawBoard board)
    {
        // 2_2 and 2_3 lie 120 apart, just like their slots, so the join moves neither. The
        // fractions show that places aren't rounded when stored.
        foreach (var (name, x, y) in new[] { ("2_2", 10.5f, 20f), ("2_3", 10.5f, 140f), ("4_1", -200f, 33.25f), ("0_0", -240f, -300f) })
            board.Place(board.Find(name)!, new Vector2(x, y));
        board.Join(board.Find("2_2")!, [board.Find("2_3")!]);
        board.Find("4_1")!.JigsawDirection = JigsawDirection.Left;
        // This piece isn't on the board: directions are kept for those in the tray too.
        board.Find("3_3")!.JigsawDirection = JigsawDirection.Down;
        board.Lock(board.Find("0_0")!);
        return board;
    }

    /// <summary>
    /// The lists are written in their own order, so a restored board must also keep the order of
    /// its pieces and blocks.
    /// </summary>
    private static string Describe(JigsawBoard board) => string.Join('\n',
    [
        .. board.Placed.Select(piece => $"{piece.Name} at {piece.Centre}"),
        .. board.Pieces.Select(piece => $"{piece.Name} {piece.JigsawDirection}"),
        .. board.Blocks.Select(block => string.Join(' ', block.Select(piece => piece.Name))),
        .. board.Locked.Select(piece => $"{piece.Name} is locked"),
    ]);
}
