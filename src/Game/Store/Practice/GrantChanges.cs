using Brenvale.Engine;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>
/// Holds back what a grant changes in the cloud save until its receipt's record is on the disk. A receipt without a record is
/// delivered again after a kill, which would count the purchase or extend the month card twice.
/// </summary>
internal sealed class GrantChanges
{
    private readonly Dictionary<string, string> changes = [];
    private readonly Action<string, string>? push = UserData.Push;
    private bool isHolding = true;

    private GrantChanges() => UserData.Push = (key, value) => changes[key] = value;

    private static StoredText Unsent => new("UnsentGrantChanges_" + UserData.GetUserId(), KeyStore.Device);

    public static GrantChanges Hold() => new();

    /// <summary>Applies the changes of a grant that was killed before their release. Runs before anything reads the cloud save.</summary>
    public static void Recover()
    {
        if (!Json.TryRead<Dictionary<string, string>>(Unsent.Value, out var unsent)) return;
        foreach (var (key, value) in unsent) UserData.SetString(key, value);
        Forget();
    }

    /// <summary>Saves the changes in one write with the record that <paramref name="keepRecord"/> stores, then releases them.</summary>
    public void Commit(Action keepRecord)
    {
        if (!isHolding) return;
        (isHolding, UserData.Push) = (false, push);
        Unsent.Value = Json.Write(changes);
        keepRecord();
        App.Current.Get<Settings>().SaveAndWait();
        foreach (var (key, value) in changes) push?.Invoke(key, value);
        Forget();
    }

    private static void Forget()
    {
        Unsent.Remove();
        App.Current.Get<Settings>().Save();
    }
}
