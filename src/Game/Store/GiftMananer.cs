using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The gift packs.</summary>
[Pending("store")]
public sealed class GiftMananer : InnerSingleton<GiftMananer>
{
    public void Init()
    {
    }
}
