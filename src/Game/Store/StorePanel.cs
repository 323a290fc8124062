using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Store;

/// <summary>The store.</summary>
public sealed class StorePanel : Component
{
    /// <summary>Notes where the player came from.</summary>
    [Pending("store")]
    public void SetFromUIState(GameState gameState, UIGroup group)
    {
    }

    /// <summary>Turns to the tab that sells some goods.</summary>
    [Pending("store")]
    public void OnProductTypeChanged(GoodsType goodsType, bool isWait = true)
    {
    }
}
