using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The levels and characters that the server knows as unlocked. Features that give them as prizes add to these.</summary>
internal sealed class Unlocks
{
    private const string Name = "unlocks";

    public List<LevelSynDataItem> Levels { get; set; } = [];

    public List<CharactorSynData> Characters { get; set; } = [];

    public static Unlocks Of(Player player) => player.Note<Unlocks>(Name);

    public void Keep(Player player) => player.Keep(Name, this);

    public void AddLevel(LevelSynDataItem level)
    {
        if (level.id > 0 && level.IsUnLocked() && !Levels.Exists(known => known.id == level.id)) Levels.Add(level);
    }

    public void AddCharacter(int id, IEnumerable<int> forms)
    {
        if (Characters.Find(known => known.id == id) is not { } character) Characters.Add(character = new() { id = id, level = 1 });
        character.avatarUnLockList = [.. character.avatarUnLockList.Union(forms).Order()];
    }
}
