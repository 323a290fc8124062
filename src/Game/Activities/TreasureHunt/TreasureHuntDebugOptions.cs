using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The debug tab of the treasure hunt.</summary>
public sealed class TreasureHuntDebugOptions : IDebugOptions
{
    private const int Plenty = 50;

    /// <summary>Finishes enough levels first, if it is still locked.</summary>
    public void OpenTreasureHunt()
    {
        ActivityDebugOptions.Unlock(FunctionIdType.TreasureHunt);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.TreasureHunt);
    }

    public void GetHuntSupplies()
    {
        foreach (var goods in new[] { GoodsType.Energy, GoodsType.Hammer, GoodsType.Magic, GoodsType.FCoin })
            PlayerDataManager.Instance.AddGoods(goods, Plenty);
    }

    /// <summary>Prepared players are spared the poster; this lets it come on the next way home from a level.</summary>
    public void ForgetHuntPoster() => new DailyFlag(TreasureHuntManager.AnnouncedKey).SetUntil(TimeManager.Now.AddDays(-1));

    public void ResetHuntGuide() => GuideHelper.Instance.ForceFinishModule(GuideIdType.TreasureHunt, false);
}
