/*
 * Turns server data into analytics events. LimitedCollectManager calls Received and Claimed for
 * successful replies, Gained for each changed item, and Buffs whenever it applies a reply.
 */
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>What the limited collection tells the analytics.</summary>
internal static class LimitedCollectReports
{
    private const int TicketSource = 11;

    private static ThinkingMgr Analytics => ThinkingMgr.Instance;

    public static void Received(LimitedCollectConfigData data, int tokens)
    {
        // The place of the furthest target that can be or has been exchanged, counted from 1: a
        // last match at index 2 gives 3, and no match gives -1 + 1 = 0. The comparison relies on
        // the order of the status values.
        var reached = data.collectRewardList.FindLastIndex(target => target.taskStatus >= LimitedCollectTaskStatus.CanExchange) + 1;
        Analytics.Dispatch(ThinkingEventKey.collection_integral, reached, tokens, data.totalScore, LimitedCollectManager.ID);
    }

    public static void Claimed(LimitedCollectConfigData data, int type)
    {
        bool IsPaid(LimitedCollectTaskMsgData target) => data.taskIdList.Contains(target.id);
        var place = data.collectRewardList.FindLastIndex(IsPaid) + 1;
        // DefaultIfEmpty supplies a 0 when no target was paid; Max would throw on an empty
        // sequence.
        var buffLevel = data.collectRewardList.Where(IsPaid).Select(target => target.exchageBuffLevel).DefaultIfEmpty().Max();
        Analytics.Dispatch(ThinkingEventKey.collection_reward, type, place, buffLevel, data.modelAndCrystal.Count);
    }

    public static void Gained(CBagItem total)
    {
        // Only a gain of gacha tickets is reported; other items and losses pass silently.
        if (total is { itemId: (int)GoodsType.DailyGacha_Ticket, Gain: > 0 })
            Analytics.Dispatch(ThinkingEventKey.system_gacha_ticket, TicketSource, total.Gain);
    }

    public static void Buffs(LimitedCollectConfigData data)
    {
        // An empty list sends nothing, so the user property isn't overwritten with a sum of 0.
        if (data.bufferDataList.Count == 0) return;
        Analytics.DispatchUserProperties(ThinkingPropertyKey.asset_buff_addition, data.bufferDataList.Sum(buff => buff.buffAddition));
    }
}
