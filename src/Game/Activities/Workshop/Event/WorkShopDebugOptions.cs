using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The debug tab of the workshop.</summary>
public sealed class WorkShopDebugOptions : IDebugOptions
{
    /// <summary>Finishes enough levels first, if it is still locked.</summary>
    public void OpenWorkshop()
    {
        if (!WorkShopManager.Instance.IsActivated()) ActivityDebugOptions.Unlock(FunctionIdType.WorkShop);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.WorkShop);
    }

    /// <summary>Begins a round without a ticket. Nothing that it brings is booked.</summary>
    public void PlayCards() => WorkShopManager.StartRound();

    public void GetFragments()
    {
        for (var goods = GoodsType.WorkShopFlower; goods <= GoodsType.WorkShopSun; goods++)
            PlayerDataManager.Instance.AddGoods(goods, 30);
    }

    /// <summary>Brings back both guides and the announcement.</summary>
    public void ResetWorkshopHints()
    {
        WorkShopKeys.GuideDone.IsSet = false;
        GuideHelper.Instance.ForceFinishModule(GuideIdType.WorkShop, false);
        new DailyFlag(WorkShopKeys.Announced).SetUntil(Network.TimeManager.Now.AddDays(-1));
    }
}
