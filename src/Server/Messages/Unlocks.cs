using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The levels that the server knows as unlocked. Features that give them as prizes add to these.</summary>
internal sealed class Unlocks
{
    private const string Name = "unlocks";

    public List<LevelSynDataItem> Levels { get; set; } = [];

    public static Unlocks Of(Player player) => player.Note<Unlocks>(Name);

    /// <summary>The game itself opens the levels of a bought kit: only the player's save tells of those.</summary>
    public static bool HasAll(Player player, IEnumerable<int> levels)
    {
        var own = Of(player).Levels;
        return levels.All(level => own.Exists(known => known.id == level) || IsInSave(player, level));
    }

    /// <summary>Unlocks a level as a prize; false when the player has it already.</summary>
    public static bool GrantLevel(Player player, int level)
    {
        var unlocks = Of(player);
        if (level <= 0 || unlocks.Levels.Exists(known => known.id == level)) return false;

        unlocks.AddLevel(new LevelSynDataItem { id = level, lockState = 1 });
        unlocks.Keep(player);
        return true;
    }

    public void Keep(Player player) => player.Keep(Name, this);

    public void AddLevel(LevelSynDataItem level)
    {
        if (level.id > 0 && level.IsUnlocked() && !Levels.Exists(known => known.id == level.id)) Levels.Add(level);
    }

    private static bool IsInSave(Player player, int level) =>
        player.Tables.Rows<LevelConfig_Level>().Find(row => row.Id == level) is { } row && player.Save[$"{row.NameDes}unlockBase"] == "1";
}
