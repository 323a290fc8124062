using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The boxes that a level's first three stars win. The table holds a row for every kind of goods in each.</summary>
internal static class TreasureBoxes
{
    public static List<CBagItem> Contents(Player player, TreasureBoxType kind) =>
        [.. player.Tables.Rows<WorldTwoLevelConfig_WorldTwoChest>().Where(row => row.ChestRare == (int)kind)
            .Select(row => StoreGoods.Item(row.ChestGood, row.ChestNum))];

    public static void Give(Player player, TreasureBoxType kind, Bill bill)
    {
        foreach (var item in Contents(player, kind)) bill.Give(item.itemId, item.itemNum);
    }

    /// <summary>Golden in turn, purple for a city's last level, otherwise blue.</summary>
    public static TreasureBoxType KindOf(SecondWorldProgress progress, ScoredLevel level) =>
        progress.State.Boxes % progress.Rules.GoldenBox == 0 ? TreasureBoxType.Gold
        : progress.LevelsOf(level.City).LastOrDefault() == level.Id ? TreasureBoxType.Purple
        : TreasureBoxType.Blue;

    /// <summary>The boxes since the last golden one; a golden one completes the count.</summary>
    public static int Count(SecondWorldProgress progress) =>
        progress.State.Boxes == 0 ? 0 : (progress.State.Boxes - 1) % progress.Rules.GoldenBox + 1;
}
