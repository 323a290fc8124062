using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The levels that the server knows as unlocked. Features that give them as prizes add to these.</summary>
internal sealed class Unlocks
{
    private const string Name = "unlocks";

    public List<LevelSynDataItem> Levels { get; set; } = [];

    public static Unlocks Of(Player player) => player.Note<Unlocks>(Name);

    public void Keep(Player player) => player.Keep(Name, this);

    public void AddLevel(LevelSynDataItem level)
    {
        if (level.id > 0 && level.IsUnLocked() && !Levels.Exists(known => known.id == level.id)) Levels.Add(level);
    }
}
