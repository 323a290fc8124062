using Brenvale.Engine;
using Brenvale.Game.Activities.TieIns;

namespace Brenvale.Game.Store;

/// <summary>The card of the Tamberlo models, which are sold outside the game.</summary>
public sealed class StoreTamberloItem : Component
{
    public void OnBuyBtnCallBack() => TamberloManager.Instance.OpenShop();
}
