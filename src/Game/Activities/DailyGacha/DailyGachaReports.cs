/*
 * Turns draws, ticket purchases and picks into analytics events, and moves the daily and seven-day
 * tasks forward. The ticket methods differ only in the way number that they hand to TicketsBought.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The analytics and the task progress of the daily and the time-limited gacha.</summary>
internal static class DailyGachaReports
{
    /// <summary>
    /// FirstMoneyOffer has to stay the highest, since money offers count upwards from it.
    /// </summary>
    private const int Exchange = 1, SpecialPackage = 2, VipOffer = 3, Offer = 4, FirstMoneyOffer = 5;
    private const int DailyGachaKind = 2;

    private static ThinkingMgr Analytics => ThinkingMgr.Instance;

    /// <param name="roundDraws">The draws for <paramref name="favouredKit"/> so far.</param>
    public static void Drawn(DrawType type, List<Prize> prizes, int totalDraws, int roundDraws, int favouredKit)
    {
        foreach (var prize in prizes.Where(each => each.IsCollectible))
        {
            // A level is reported under its kit, so levels of one kit share an id; other prizes go
            // by their type id.
            var (id, item) = (prize.IsLevel ? (int)prize.Kit : prize.Item.typeId, prize.Item);
            Analytics.Dispatch(ThinkingEventKey.system_gacha_content, id, item.hunchTimes + 1, item.getTimes, item.isNew);
        }

        // An empty prize list still counts as one draw.
        var count = Math.Max(prizes.Count, 1);
        var kind = type switch { DrawType.Free => 1, DrawType.VipFree => 2, DrawType.One => 3, _ => 4 };
        Analytics.Dispatch(ThinkingEventKey.system_gacha_total, totalDraws);
        // Without a favoured kit the round's draws are sent as 0.
        Analytics.Dispatch(ThinkingEventKey.system_gacha_enter, kind, favouredKit > 0 ? roundDraws : 0, count, favouredKit);
        // Reports a draw of several prizes that held nothing collectible.
        if (count > 1 && !prizes.Exists(prize => prize.IsCollectible)) Analytics.Dispatch(ThinkingEventKey.gacha_bug_10, DailyGachaKind, 1);

        // Progress goes by prizes and not by presses: a ten-draw adds 10.
        DailyTaskManager.Instance.AddTaskFinishCount(DailyTaskNewType.JoinDailyGacha, count);
        SevenSignManager.Instance.AddTaskFinishCount(SevenSignTaskType.JoinDailyGacha, count);
    }

    public static void Exchanged(int tickets) => TicketsBought(Exchange, tickets);

    public static void PackageBought(int tickets) => TicketsBought(SpecialPackage, tickets);

    /// <summary>
    /// For money offers the price field holds a product number, and its distance from the first
    /// ticket package is added: the first package gives 5, the next number 6. Otherwise a vipLimit
    /// of 1 gives 3, and the rest give 4.
    /// </summary>
    public static void OfferBought(GachaShopItemData offer) => TicketsBought(
        offer.itemType == GachaPriceType.Money ? FirstMoneyOffer + offer.price - (int)PayProductEnum.DailyGacha_Reelticketpackage1
        : offer.vipLimit == 1 ? VipOffer
        : Offer,
        offer.ticketNum);

    public static void Picked(int id) => Analytics.Dispatch(ThinkingEventKey.reopen_gacha_chose, id, 1);

    private static void TicketsBought(int way, int tickets) => Analytics.Dispatch(ThinkingEventKey.system_gacha_ticket, way, tickets);
}
