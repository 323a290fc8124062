using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Store;

/// <summary>The store.</summary>
[Pending("store")]
public sealed class StorePanel : Component
{
    /// <summary>Notes where the player came from.</summary>
    public void SetFromUIState(GameState gameState, UIGroup group)
    {
    }

    /// <summary>Turns to the tab that sells some goods.</summary>
    public void OnProductTypeChanged(GoodsType goodsType, bool isWait = true)
    {
    }
}
