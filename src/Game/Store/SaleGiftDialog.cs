using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Shows and sells one sale gift.</summary>
public sealed class SaleGiftDialog : Component
{
    [Pending("store")]
    public void Init(SaleGiftPanelData data)
    {
    }
}
