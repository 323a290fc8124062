namespace Brenvale.Game.Player;

/// <summary>A stored whole number.</summary>
internal sealed class StoredInt(string name, KeyStore store = KeyStore.Synced, int fallback = 0) : StoredKey(name, store)
{
    private readonly int fallback = fallback;

    public int Value
    {
        get => UserData.GetInt(Name, fallback, Store);
        set => UserData.SetInt(Name, value, Store);
    }

    /// <summary>The number as a flag: only 1 counts as set.</summary>
    public bool IsSet
    {
        get => Value == 1;
        set => Value = value ? 1 : 0;
    }

    /// <summary>What this device holds, whatever the cloud save says.</summary>
    public int OnDevice => UserData.GetInt(Name, fallback, KeyStore.Device);
}
