using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The debug tab of the daily and the time-limited gacha.</summary>
public sealed class DailyGachaDebugOptions : IDebugOptions
{
    public void AddDailyGachaTickets() => PlayerDataManager.Instance.AddGoods(GoodsType.DailyGacha_Ticket, 100);

    public void AddTimeTicket() => PlayerDataManager.Instance.AddGoods(GoodsType.DailyGachaTimeTicket, 1);

    public void ResetDailyGachaGuide() => GuideHelper.Instance.ForceFinishModule(GuideIdType.DailyGacha, false);

    /// <summary>The poster greets the player on the next home screen, or on the one after if my world shows its tutorial hand.</summary>
    public void ResetDailyGachaPoster() => new DailyFlag(DailyGachaManager.PosterKey).SetUntil(TimeManager.Now.AddDays(-1));
}
