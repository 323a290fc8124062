using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// What the device's settings hold of an account: the values in <see cref="KeyStore.Account"/>, and copies of those in the cloud save.
/// They lie there under their own names, and are set aside while another account plays.
/// </summary>
internal sealed class AccountKeys(Settings device)
{
    private const string NamesKey = "AccountKeys";
    private const string CopiesKey = "AccountCopies";
    private const string OwnerKey = "DeviceRecordsOwner";
    private readonly HashSet<string> names = Read(device, NamesKey);
    private readonly HashSet<string> copies = Read(device, CopiesKey);

    /// <summary>Notes that a stored value belongs to the account that plays.</summary>
    /// <param name="isCopy">The cloud save has it, too.</param>
    public void Add(string name, bool isCopy = false)
    {
        if (names.Add(name)) device.Set(NamesKey, string.Join('\n', names));
        if (isCopy && copies.Add(name)) device.Set(CopiesKey, string.Join('\n', copies));
    }

    /// <summary>This device's copies of an account's cloud save; none while another one plays.</summary>
    public IEnumerable<(string Name, string Value)> CopiesOf(string userId) => device.GetText(OwnerKey) == userId
        ? copies.Where(device.Has).Select(name => (name, device.GetText(name)))
        : [];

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

    private static HashSet<string> Read(Settings device, string key) =>
        [.. device.GetText(key).Split('\n', StringSplitOptions.RemoveEmptyEntries)];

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
