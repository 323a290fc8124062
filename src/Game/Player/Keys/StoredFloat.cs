using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>A stored decimal number; 0 when there is none.</summary>
internal sealed class StoredFloat(string name, KeyStore store = KeyStore.Synced) : StoredKey(name, store)
{
    public float Value
    {
        get => UserData.GetFloat(Name, 0, Store);
        set => UserData.SetFloat(Name, value, Store);
    }
}
