using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Offers at a lower price.</summary>
[Pending("store")]
public sealed class SaleGiftManager : InnerSingleton<SaleGiftManager>
{
    public void Init()
    {
    }
}
