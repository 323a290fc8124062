namespace Brenvale.Server;

/// <summary>What a player has done on a board. Times are milliseconds.</summary>
internal sealed class BoardEntry
{
    /// <summary>The finished models of the board's kit.</summary>
    public int Steps { get; set; }

    /// <summary>0 for who is not on the board.</summary>
    public long Start { get; set; }

    public long FirstStep { get; set; }

    public long LastStep { get; set; }

    public static BoardEntry Of(Player player, RankBoard board) => player.Note<BoardEntry>(NameOf(board));

    public void Keep(Player player, RankBoard board) => player.Keep(NameOf(board), this);

    private static string NameOf(RankBoard board) => $"board/{board.Id}";
}
