namespace Brenvale.Game.Player;

/// <summary>The name of one stored value, its place and its owner.</summary>
internal abstract class StoredKey(string name, KeyStore store)
{
    public string Name { get; } = name;

    protected static UserDataManager UserData => UserDataManager.Instance;

    protected KeyStore Store { get; } = store;

    /// <summary>Removes the value from this device.</summary>
    public void Remove() => UserData.RemoveKey(Name);
}
