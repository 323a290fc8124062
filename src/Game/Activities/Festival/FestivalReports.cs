using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>What the festival reports.</summary>
internal static class FestivalReports
{
    private const int Claimed = 2;

    private static ThinkingMgr Reports => ThinkingMgr.Instance;

    public static void BoxOpened(GoodsType box, int choice) => Reports.Dispatch(ThinkingEventKey.get_ramdombox, (int)box, choice);

    public static void CardClaimed(PayProductEnum product) => Reports.Dispatch(ThinkingEventKey.spring_diamond, Claimed, (int)product, 1);

    public static void BagOpened(SpringGift bag)
    {
        var isPriced = bag.type is SpringGiftType.Gold or SpringGiftType.Diamond;
        Reports.Dispatch(ThinkingEventKey.endless_get, bag.id, (int)bag.type, isPriced ? bag.varCost : 1);
    }

    public static void TaskClaimed(int task) => Reports.Dispatch(ThinkingEventKey.rewardtask_get, task, 1);

    public static void OfferBought(int offer) => Reports.Dispatch(ThinkingEventKey.spring_superpackage, offer, 1);

    /// <param name="kind">The daily gifts have an event of their own.</param>
    public static void TargetsClaimed(FestivalTaskKind kind, int last)
    {
        if (kind == FestivalTaskKind.Login) Reports.Dispatch(ThinkingEventKey.spring_login, last);
        else Reports.Dispatch(ThinkingEventKey.spring_purchase, Claimed, FestivalManager.ID, last);
    }
}
