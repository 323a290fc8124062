using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>What the festival reports.</summary>
internal static class FestivalReports
{
    private const int Claimed = 2;

    private static ThinkingMgr Reports => ThinkingMgr.Instance;

    public static void BoxOpened(GoodsType box, int choice) => Reports.Dispatch(ThinkingEventKey.get_ramdombox, (int)box, choice);

    /// <summary>Reports what a reply says that the player has received.</summary>
    public static void Received(FestivalConfigData reply)
    {
        foreach (var card in reply.receiveGiftId)
            Reports.Dispatch(ThinkingEventKey.spring_diamond, Claimed, (int)FestivalManager.Instance.GetProductEnumByGiftId(card), 1);
        if (reply is ReceiveTaskRewardData claim) TargetsClaimed(claim.taskType, claim.taskRewardList.Max(reward => reward.id));
        else if (reply is SpringCollectTaskRewardData task) Reports.Dispatch(ThinkingEventKey.rewardtask_get, task.taskId, 1);
        else if (reply is BuySpringSaleGiftData offer) Reports.Dispatch(ThinkingEventKey.spring_superpackage, offer.giftId, 1);
        else if (reply is ResUnlockGiftData opened && reply.springGifts.Find(bag => bag.id == opened.rewardId) is { } bag) BagOpened(bag);
    }

    private static void BagOpened(SpringGift bag)
    {
        var isPriced = bag.type is SpringGiftType.Gold or SpringGiftType.Diamond;
        Reports.Dispatch(ThinkingEventKey.endless_get, bag.id, (int)bag.type, isPriced ? bag.varCost : 1);
    }

    private static void TargetsClaimed(FestivalTaskKind kind, int last)
    {
        if (kind == FestivalTaskKind.Login) Reports.Dispatch(ThinkingEventKey.spring_login, last);
        else Reports.Dispatch(ThinkingEventKey.spring_purchase, Claimed, FestivalManager.ID, last);
    }
}
