/*
 * Saves both scroll positions under a shared key prefix and, once both are stored, puts the
 * vertical one back.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>Keeps a list's scroll position on the device.</summary>
internal readonly struct ScrollMemory(string key, ScrollView list)
{
    private static UserDataManager Store => UserDataManager.Instance;

    public void Save()
    {
        Store.SetFloat(key + "_x", list.HorizontalPosition, KeyStore.Account);
        Store.SetFloat(key + "_Y", list.VerticalPosition, KeyStore.Account);
    }

    public void Restore()
    {
        if (!Store.HasKey(key + "_x", true) || !Store.HasKey(key + "_Y", true)) return;
        // The position is a fraction from 0 to 1, so the content needs its current size first.
        list.Content!.RebuildLayout();
        list.VerticalPosition = Math.Clamp(Store.GetFloat(key + "_Y", 1, KeyStore.Account), 0, 1);
    }
}
