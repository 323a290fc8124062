using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>Gives levels as prizes. One that the player has already is replaced by a crystal of its kind.</summary>
internal static class LevelPrize
{
    /// <summary>Answers the crystal that is due instead of the level; 0 for none.</summary>
    public static int Grant(Player player, int level)
    {
        if (Unlocks.GrantLevel(player, level)) return 0;

        var tags = player.Tables.Rows<LevelConfig_Level>().Find(row => row.Id == level)?.Tags ?? "";
        return player.Rules.On<LimitedCollectRules>("LimitedCollect").Crystals.GetValueOrDefault(StoreGoods.Numbers(tags, '_')[0]);
    }
}
