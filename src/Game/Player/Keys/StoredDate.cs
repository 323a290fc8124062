namespace Brenvale.Game.Player;

/// <summary>A stored date and time, in whole seconds.</summary>
internal sealed class StoredDate(string name, KeyStore store = KeyStore.Synced) : StoredKey(name, store)
{
    public DateTime? Value => UserData.GetDataTime(Name, null, Store);

    public void Set(DateTime time) => UserData.SetDataTime(Name, time, Store);
}
