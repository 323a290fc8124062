using Brenvale.Engine;
using Brenvale.Game.Activities.TieIns;

namespace Brenvale.Game.Store;

/// <summary>The card of the physical model, which is sold outside the game.</summary>
public sealed class StoreEntityModelItem : Component
{
    public void OnBuyBtnCallBack() => EntityModelManager.Instance.OpenShop();
}
