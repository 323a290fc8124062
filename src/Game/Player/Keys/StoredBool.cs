/*
 * Each read and write of Value goes straight to UserData under the key's name and store; nothing
 * is cached here.
 */
namespace Brenvale.Game.Player;

/// <summary>A stored "True" or "False".</summary>
internal sealed class StoredBool(string name, KeyStore store = KeyStore.Synced, bool fallback = false) : StoredKey(name, store)
{
    private readonly bool fallback = fallback;

    public bool Value
    {
        get => UserData.GetBoolean(Name, fallback, Store);
        set => UserData.SetBoolean(Name, value, Store);
    }
}
