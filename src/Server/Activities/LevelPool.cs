using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>The free levels of the first cities that events borrow, by <c>Rules/LevelPool.json</c>.</summary>
internal sealed class LevelPool
{
    private const int Free = 1;

    public int[] Cities { get; set; } = [];

    /// <summary>Levels that are too special to be borrowed.</summary>
    public int[] LeftOut { get; set; } = [];

    public int LeastPieces { get; set; } = 12;

    public int MostPieces { get; set; } = 40;

    public static List<LevelConfig_Level> Of(Visitor visitor) =>
        visitor.Tables.Rows<LevelConfig_Level>().FindAll(visitor.Rules.On<LevelPool>("LevelPool").Fits);

    private bool Fits(LevelConfig_Level row) =>
        row is { Type: Free, PlayMode: Free } && Cities.Contains(row.City) && !LeftOut.Contains(row.Id)
        && row.PieceNum >= LeastPieces && row.PieceNum <= MostPieces;
}
