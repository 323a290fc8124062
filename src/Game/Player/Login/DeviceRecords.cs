/*
 * Swaps the values that belong to one account when another account signs in on the same device.
 * SwitchTo compares the new user with the stored owner, SetAside packs the owner's stored values
 * into one JSON record and removes them, and Restore unpacks the record kept for the new user. The
 * new owner is written last, after both steps.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Board;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Player;

/// <summary>
/// Begun levels, running offers and the like are stored on the device only, but belong to one account. They are
/// set aside while another account plays.
/// </summary>
internal static class DeviceRecords
{
    private static IEnumerable<StoredText> Keys =>
    [
        .. PlayerDataManager.Instance.levelDataDic.Keys.SelectMany(KeysOf),
        .. GiftData.All.Select(gift => PushGiftManager.Stored(gift.Id)),
        .. CityListMemory.Keys.Select(Local),
        Local(CityUnlockRequest.RequestedKey),
        Local(PlayerKeys.UnlockDialogCity.Name),
        PlayerKeys.RecentKits,
        Local(GardenGuide.LastStep.Name),
    ];

    public static void SwitchTo(string userId)
    {
        var owner = PlayerKeys.RecordsOwner.Value;
        if (userId == "" || userId == owner) return;

        // With no owner noted yet, the values found on the device simply become the new user's.
        if (owner != "")
        {
            SetAside(owner);
            Restore(userId);
        }

        PlayerKeys.RecordsOwner.Value = userId;
    }

    private static StoredText Local(string name) => new(name, KeyStore.Local);

    private static StoredText[] KeysOf(PuzzleName level) => [PlayerKeys.LevelProgress(level), PlayerKeys.LevelTips(level)];

    private static void SetAside(string userId)
    {
        // Keys that were never stored stay out of the record, so that Restore doesn't turn their
        // defaults into stored values.
        var stored = Keys.Where(key => key.IsStored).ToList();
        PlayerKeys.SetAsideRecords(userId).Value = Json.Write(stored.ToDictionary(key => key.Name, key => key.Value));
        // Comes after the JSON is written, since it reads these values; without the removal the
        // next account would take them over.
        stored.ForEach(key => key.Remove());
    }

    private static void Restore(string userId)
    {
        var setAside = PlayerKeys.SetAsideRecords(userId);
        // A user with no record gets an empty loop and starts with nothing stored.
        foreach (var (name, value) in setAside.ReadRecord<Dictionary<string, string>>() ?? []) Local(name).Value = value;
        setAside.Remove();
    }
}
