using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Offers that come by themselves.</summary>
[Pending("store")]
public sealed class PushGiftManager : InnerSingleton<PushGiftManager>
{
    public void Init()
    {
    }
}
