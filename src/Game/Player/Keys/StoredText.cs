using Brenvale.Engine;

namespace Brenvale.Game.Player;

/// <summary>A stored text.</summary>
internal sealed class StoredText(string name, KeyStore store = KeyStore.Synced, string fallback = "") : StoredKey(name, store)
{
    private readonly string fallback = fallback;

    public string Value
    {
        get => UserData.GetString(Name, fallback, Store);
        set => UserData.SetString(Name, value, Store);
    }

    /// <summary>False while the key answers its default.</summary>
    public bool IsStored => UserData.GetString(Name, "", Store) != "";

    /// <summary>The record whose JSON is stored. One that can't be read counts as absent and is logged.</summary>
    public T? ReadRecord<T>()
        where T : class
    {
        if (Value == "") return null;
        if (Json.TryRead<T>(Value, out var record)) return record;

        Log.Warning($"The stored record {Name} can't be read and is ignored.");
        return null;
    }
}
