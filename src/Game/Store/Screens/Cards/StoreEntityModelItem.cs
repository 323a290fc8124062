using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Store;

/// <summary>The card of the physical model, which is sold outside the game.</summary>
public sealed class StoreEntityModelItem : Component
{
    public void OnBuyBtnCallBack()
    {
        OstrelMgr.Instance.SendActivityReport(ActivityScene.ActivityScene_Main, "", ActivityAction.ActivityAction_EntityModel_GetCouPon, 5);
        OstrelMgr.Instance.SendDataByType(AfReportType.AfReport_Model_GetTicket);
        PellixNativeUtil.Instance.OpenTaobao(EntityModelManager.Instance.GetEntityModelUrl());
    }
}
