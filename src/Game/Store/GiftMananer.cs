/*
 * Answers as if there were no value pack: its kit is Kit.None, and both loading methods do
 * nothing.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The gift packs.</summary>
public sealed class GiftMananer : InnerSingleton<GiftMananer>
{
    [Pending("store")]
    public void Init()
    {
    }

    [Pending("store")]
    public Kit GetValueGifgPackageKit() => Kit.None;

    [Pending("store")]
    public void LoadDataFromServer()
    {
    }
}
