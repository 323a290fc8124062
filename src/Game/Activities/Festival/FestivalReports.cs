/*
 * Sends the festival's events to the shared ThinkingMgr. Purchases for money come in by product,
 * while server replies go through Received, which picks the event by the reply's runtime type and
 * leaves the numbers to the private methods. Nothing here changes festival data.
 */
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>What the festival reports.</summary>
internal static class FestivalReports
{
    private const int BoughtCard = 1;
    private const int CountedDiamonds = 1;
    private const int Claimed = 2;
    private const int ClaimedTogether = 3;
    /// <summary>
    /// Serves both as the id of the first login target and as the value reported for it.
    /// </summary>
    private const int FirstDay = 1;
    private const int WonBox = 2;

    private static ThinkingMgr Reports => ThinkingMgr.Instance;

    private static FestivalManager Festival => FestivalManager.Instance;

    public static void BoxOpened(GoodsType box, int choice) => Reports.Dispatch(ThinkingEventKey.get_ramdombox, (int)box, choice);

    public static void DiamondsSpent(int total) =>
        Reports.Dispatch(ThinkingEventKey.spring_consumption_diamonds, CountedDiamonds, FestivalManager.ID, total);

    /// <summary>Reports a purchase for money, if the festival sells the product.</summary>
    public static void Bought(PayProductEnum product)
    {
        // Cards are tried before offers. An offer keeps its product number as text in Cost, so the
        // two are compared as strings; a product that matches neither is not reported.
        if (Festival.Data.giftType.Exists(card => Festival.GetProductEnumByGiftId(card.id) == product))
            Reports.Dispatch(ThinkingEventKey.spring_diamond, BoughtCard, (int)product, 0);
        else if (Festival.EventGifts.Find(offer => offer.Cost == $"{(int)product}") is { } offer)
            Reports.Dispatch(ThinkingEventKey.spring_superpackage, offer.Id, 1);
    }

    /// <summary>Reports what a reply says that the player has received.</summary>
    public static void Received(FestivalConfigData reply)
    {
        // Cards are reported for whatever type the reply has, in addition to the one event that
        // the chain below may send.
        foreach (var card in reply.giftType.Where(card => reply.receiveGiftId.Contains(card.id))) CardPaid(card);
        if (reply is ReceiveTaskRewardData claim) TargetsClaimed(claim.taskType, claim.taskRewardList.ConvertAll(reward => reward.id));
        else if (reply is SpringCollectTaskRewardData task) Reports.Dispatch(ThinkingEventKey.rewardtask_get, task.taskId, 1);
        else if (reply is BuySpringSaleGiftData offer) Reports.Dispatch(ThinkingEventKey.spring_superpackage, offer.giftId, 1);
        else if (reply is ResUnlockGiftData opened && reply.springGifts.Find(bag => bag.id == opened.rewardId) is { } bag) BagOpened(bag);
    }

    /// <summary>The purchase is the first time that a card pays.</summary>
    private static void CardPaid(GiftPackList card)
    {
        // With 300 diamonds at first and 60 a day, a total of 420 gives 1 + 120 / 60 = 3 payments,
        // and a total of 300 gives 1. Max keeps a daily amount of 0 from dividing by zero.
        var times = 1 + ((card.accumulativeDiamond - card.firstDiamond) / Math.Max(card.dailyDiamond, 1));
        Reports.Dispatch(ThinkingEventKey.spring_diamond, Claimed, (int)Festival.GetProductEnumByGiftId(card.id), times);
    }

    private static void BagOpened(SpringGift bag)
    {
        // A money bag holds its product number in varCost, not an amount, so it reports 1 as a
        // free bag does.
        var isPriced = bag.type is SpringGiftType.Gold or SpringGiftType.Diamond;
        Reports.Dispatch(ThinkingEventKey.endless_get, bag.id, (int)bag.type, isPriced ? bag.varCost : 1);
    }

    /// <summary>
    /// Token and diamond claims need at least one target, because Max throws on an empty list.
    /// </summary>
    private static void TargetsClaimed(FestivalTaskKind kind, List<int> targets)
    {
        if (kind == FestivalTaskKind.Login) DaysClaimed(targets);
        else if (kind == FestivalTaskKind.Token)
            Reports.Dispatch(ThinkingEventKey.spring_purchase, Claimed, FestivalManager.ID, targets.Max());
        else if (kind == FestivalTaskKind.Diamond) DiamondTargetsClaimed(targets);
    }

    private static void DaysClaimed(List<int> days)
    {
        // The box is looked for in the player's stock, not in the reply, and goes before the first
        // day. Without a box, a claim that lacks day 1 reports nothing.
        if (FestivalBox.FindHeld() is not null) Reports.Dispatch(ThinkingEventKey.spring_login, WonBox);
        else if (days.Contains(FirstDay)) Reports.Dispatch(ThinkingEventKey.spring_login, FirstDay);
    }

    private static void DiamondTargetsClaimed(List<int> targets)
    {
        // Targets 3 and 5 claimed at once send one event each, then a single one with
        // ClaimedTogether and the highest, 5.
        targets.ForEach(target => Reports.Dispatch(ThinkingEventKey.aniversary_pack_receive, Claimed, target));
        var type = targets.Count == 1 ? Claimed : ClaimedTogether;
        Reports.Dispatch(ThinkingEventKey.spring_consumption_diamonds, type, FestivalManager.ID, targets.Max());
    }
}
