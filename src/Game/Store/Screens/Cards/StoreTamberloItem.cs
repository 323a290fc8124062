using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Store;

/// <summary>The card of the Tamberlo models, which are sold outside the game.</summary>
public sealed class StoreTamberloItem : Component
{
    public void OnBuyBtnCallBack()
    {
        PellixNativeUtil.Instance.OpenTaobao(TamberloManager.Instance.GetEntityModelUrl());
        OstrelMgr.Instance.SendAfData("event_crane_item", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_crane_purchase, 1);
    }
}
