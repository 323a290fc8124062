using Brenvale.Engine;

namespace Brenvale.Game.Player;

/// <summary>The kits that the player collected or played last, newest first. A kit stands in one of the two lists at the most.</summary>
public sealed class PlayerRecentRecordKitData
{
    public const int MaxKit = 5;

    public List<Kit> lastCollectKits = [];
    public List<Kit> lastPlayKits = [];

    public void InitData()
    {
        var stored = PlayerKeys.RecentKits.ReadRecord<PlayerRecentRecordKitData>();
        (lastCollectKits, lastPlayKits) = (stored?.lastCollectKits ?? [], stored?.lastPlayKits ?? []);
    }

    public void AddRecentCollectKit(Kit kit)
    {
        lastPlayKits.Remove(kit);
        PutFirst(lastCollectKits, kit);
    }

    public void AddRecentPlayKit(Kit kit)
    {
        if (!lastCollectKits.Contains(kit)) PutFirst(lastPlayKits, kit);
    }

    public List<Kit> GetRecentKitList() => [.. lastCollectKits, .. lastPlayKits];

    private void PutFirst(List<Kit> kits, Kit kit)
    {
        var wasListed = kits.Remove(kit);
        kits.Insert(0, kit);
        if (wasListed) return;

        if (kits.Count > MaxKit) kits.RemoveAt(kits.Count - 1);
        PlayerKeys.RecentKits.Value = Json.Write(this);
    }
}
