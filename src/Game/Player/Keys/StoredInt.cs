using Brenvale.Engine;

namespace Brenvale.Game.Player;

/// <summary>A stored whole number.</summary>
internal sealed class StoredInt(string name, KeyStore store = KeyStore.Synced, int fallback = 0) : StoredKey(name, store)
{
    private readonly int fallback = fallback;

    public int Value
    {
        get => IsOfDevice ? Settings.GetInt(Name, fallback) : UserData.GetInt(Name, fallback, IsLocal);
        set
        {
            if (IsOfDevice) Settings.Set(Name, value);
            else UserData.SetInt(Name, value, IsLocal);
        }
    }

    /// <summary>The number as a flag: only 1 counts as set.</summary>
    public bool IsSet
    {
        get => Value == 1;
        set => Value = value ? 1 : 0;
    }

    /// <summary>What this device holds, whatever the cloud save says.</summary>
    public int OnDevice => UserData.GetInt(Name, fallback, true);
}
