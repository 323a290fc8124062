/*
 * Value keeps no copy: each access calls UserData with the key's name and store, and reads pass
 * the fallback along.
 */
namespace Brenvale.Game.Player;

/// <summary>A stored decimal number.</summary>
internal sealed class StoredFloat(string name, KeyStore store = KeyStore.Synced, float fallback = 0) : StoredKey(name, store)
{
    private readonly float fallback = fallback;

    public float Value
    {
        get => UserData.GetFloat(Name, fallback, Store);
        set => UserData.SetFloat(Name, value, Store);
    }
}
