using Brenvale.Game.ConfigTables;

namespace Brenvale.Protocol;

/// <summary>The floors of an adventure board as the tables describe them, each with its cells in the order of the way.</summary>
public static class AdventureFloors
{
    /// <summary>Of players whose state names none, and of kits that are won elsewhere.</summary>
    public const int FirstBoard = 3;

    private const int MostCells = 85;

    /// <summary>The board on which a kit is won.</summary>
    public static int BoardOf(int kit, List<AdventureConfig_AdventureConfig> boards) =>
        boards.Find(row => row.KitId == kit)?.Id ?? FirstBoard;

    /// <summary>The floors from the first one; null when one is damaged, so that the board must stay closed.</summary>
    public static List<List<DiceItem>>? Read(
        int board, IEnumerable<AdventureConfig_AdventureMap> floors, List<AdventureConfig_AdventureEventVar> kinds)
    {
        var read = floors.Where(floor => floor.EventID == board).OrderBy(floor => floor.FloorId)
            .Select(floor => IntPairs.Parse(floor.FloorSet, '_'))
            .Select(cells => cells.ConvertAll(cell => Read(cell.Key, kinds.Find(kind => kind.Id == cell.Value))))
            .ToList();
        return read.Count > 0 && read.TrueForAll(IsSound) ? read.ConvertAll(cells => cells.OfType<DiceItem>().ToList()) : null;
    }

    private static DiceItem? Read(int place, AdventureConfig_AdventureEventVar? kind) => kind is null ? null
        : new(kind.Id, place, (DiceFloorEventType)kind.FloorType, kind.Integral, kind.FloorVar, kind.IconId);

    private static bool IsSound(List<DiceItem?> cells) =>
        cells is [{ ItemEventType: DiceFloorEventType.Normal }, .., { Level: > 0 }]
        && cells.TrueForAll(cell => cell is { ItemIndex: >= 1 and <= MostCells })
        && cells.Count(cell => cell!.ItemEventType == DiceFloorEventType.Model) == 1;
}
