using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>The ranks of the arena's table, in ascending order of the honor that they ask for.</summary>
internal sealed class ArenaRanks(Visitor visitor)
{
    private static readonly BattleArea_ArenaPlayerTier None = new();
    private readonly List<BattleArea_ArenaPlayerTier> rows = visitor.Tables.Rows<BattleArea_ArenaPlayerTier>();

    public int Top => rows.Count;

    public int Of(int honor) => RowOf(honor).Id;

    public int HonorFor(int rank) => rows.ElementAtOrDefault(rank - 1)?.ScoreRequire ?? 0;

    public BattleArea_ArenaPlayerTier RowOf(int honor) => rows.FindLast(row => row.ScoreRequire <= honor) ?? None;

    /// <summary>The honor after a battle; it never falls below 0.</summary>
    public int After(int honor, bool isWon) =>
        RowOf(honor) is var row && isWon ? honor + row.WinScore : Math.Max(honor - row.FailScore, 0);

    /// <summary>The honor with which the next week starts.</summary>
    public int StartAfter(int honor) => HonorFor(Math.Max(Of(honor) - ArenaRules.Of(visitor).RanksLostAWeek, 1));
}
