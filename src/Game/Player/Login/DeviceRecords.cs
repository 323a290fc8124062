using Brenvale.Engine;

namespace Brenvale.Game.Player;

/// <summary>
/// Begun levels and recent kits are stored on the device only, but belong to one account. They are set aside while another
/// account plays.
/// </summary>
internal static class DeviceRecords
{
    private static IEnumerable<StoredText> Keys => PlayerDataManager.Instance.levelDataDic.Keys
        .SelectMany(level => new[] { PlayerKeys.LevelProgress(level), PlayerKeys.LevelTips(level) })
        .Append(PlayerKeys.RecentKits);

    public static void SwitchTo(string userId)
    {
        var owner = PlayerKeys.RecordsOwner.Value;
        if (userId == "" || userId == owner) return;

        if (owner != "")
        {
            SetAside(owner);
            Restore(userId);
        }

        PlayerKeys.RecordsOwner.Value = userId;
    }

    private static void SetAside(string userId)
    {
        var stored = Keys.Where(key => key.IsStored).ToList();
        PlayerKeys.SetAsideRecords(userId).Value = Json.Write(stored.ToDictionary(key => key.Name, key => key.Value));
        stored.ForEach(key => key.Remove());
    }

    private static void Restore(string userId)
    {
        var setAside = PlayerKeys.SetAsideRecords(userId);
        foreach (var (name, value) in setAside.ReadRecord<Dictionary<string, string>>() ?? [])
            new StoredText(name, KeyStore.Local).Value = value;
        setAside.Remove();
    }
}
