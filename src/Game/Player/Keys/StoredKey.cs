using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>The name and place of one stored value.</summary>
internal abstract class StoredKey(string name, KeyStore store)
{
    public string Name { get; } = name;

    protected static UserDataManager UserData => UserDataManager.Instance;

    protected static Settings Settings => App.Current.Get<Settings>();

    protected bool IsLocal { get; } = store != KeyStore.Synced;

    protected bool IsOfDevice { get; } = store == KeyStore.Device;

    /// <summary>Removes the value from this device.</summary>
    public void Remove() => UserData.RemoveKey(Name);
}
