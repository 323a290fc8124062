using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// What the device's settings hold of an account: the values in <see cref="KeyStore.Account"/>, and copies of those in the cloud save.
/// They lie there under their own names, and are set aside while another account plays.
/// </summary>
internal sealed class AccountKeys(Settings device)
{
    private const string NamesKey = "AccountKeys";
    private const string OwnerKey = "DeviceRecordsOwner";
    private readonly HashSet<string> names = [.. device.GetText(NamesKey).Split('\n', StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>Notes that a stored value belongs to the account that plays.</summary>
    public void Add(string name)
    {
        if (names.Add(name)) device.Set(NamesKey, string.Join('\n', names));
    }

    /// <summary>
    /// Sets the values of the last account aside and brings back those of this one; false when it was the same. The first account
    /// keeps what is there.
    /// </summary>
    public bool SwitchTo(string userId)
    {
        var owner = device.GetText(OwnerKey);
        if (userId == "" || userId == owner) return false;

        device.Set(OwnerKey, userId);
        if (owner == "") return false;

        SetAside(owner);
        BringBack(userId);
        return true;
    }

    private static string SetAsideKey(string userId) => $"DeviceRecords_{userId}";

    private void SetAside(string userId)
    {
        var stored = names.Where(device.Has).ToDictionary(name => name, name => device.GetText(name));
        device.Set(SetAsideKey(userId), Json.Write(stored));
        foreach (var name in stored.Keys) device.Delete(name);
    }

    private void BringBack(string userId)
    {
        var key = SetAsideKey(userId);
        if (!device.Has(key)) return;

        if (!Json.TryRead<Dictionary<string, string>>(device.GetText(key), out var stored))
            Log.Warning($"The stored record {key} can't be read and is ignored.");
        foreach (var (name, value) in stored ?? [])
        {
            Add(name);
            device.Set(name, value);
        }

        device.Delete(key);
    }
}
