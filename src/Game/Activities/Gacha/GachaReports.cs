/*
 * Turns gacha actions into analytics events and sends them through ThinkingMgr. Callers pass in
 * what happened; the kit order, the mode and the need for a wish are read from GachaManager at the
 * moment of reporting. Drawn is the widest entry: it reports the remaining pool, then each log
 * entry, then a possible sure prize.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The gacha's analytics events.</summary>
internal static class GachaReports
{
    /// <summary>Where tickets came from.</summary>
    public const int ForDiamonds = 1, CoinOffer = 2, VipOffer = 3, DiamondOffer = 4, MoneyOffer = 5, Gift = 6, PetPack = 8;

    private static ThinkingMgr Analytics => ThinkingMgr.Instance;

    private static GachaManager Gacha => GachaManager.Instance;

    public static void Tickets(int source, int count) => Analytics.Dispatch(ThinkingEventKey.event_gacha_ticket, source, count);

    /// <summary>
    /// The first matching case wins, so the order matters: a money offer with vipLimit 1 counts as
    /// MoneyOffer, while one for coins with that limit counts as VipOffer.
    /// </summary>
    public static void Bought(GachaShopItemData offer) => Tickets(offer switch
    {
        { itemType: GachaPriceType.Money } => MoneyOffer,
        { vipLimit: 1 } => VipOffer,
        { itemType: GachaPriceType.Coins } => CoinOffer,
        _ => DiamondOffer,
    }, offer.ticketNum);

    public static void Wished(int kitIndex)
    {
        // Kits are reported from 1, so index 0 sends 1 and index 1 sends 2. Another index, such as
        // -1 for a kit not found, sends nothing.
        if (kitIndex is 0 or 1) Analytics.Dispatch(ThinkingEventKey.event_gacha_wish, kitIndex + 1);
    }

    public static void Asked(DrawType type) =>
        Analytics.Dispatch(ThinkingEventKey.event_gacha_enter, (int)type + 1, GachaManager.ID, type == DrawType.Ten ? 10 : 1);

    public static void Drawn(GachaConfigData state, List<Prize> prizes)
    {
        // ReportPool reads pool[0] when no wish is needed, so an empty pool must not reach it.
        if (state.gachaLess.Count > 0) ReportPool(state.gachaLess);
        foreach (var entry in state.hunchLogList) Analytics.Dispatch(ThinkingEventKey.event_gacha_result, entry.type, entry.hunchTimes);
        if (prizes.Count > 1) ReportSurePrize(prizes);
    }

    private static void ReportPool(List<GachaLess> pool)
    {
        Dictionary<string, object> properties = new() { ["type"] = Gacha.GetGachaMode(), ["state"] = GachaManager.ID };
        if (Gacha.IsNeedWish())
        {
            // The lists keep the pool's order, so equal positions describe the same entry. Two
            // entries with less 3 and 5 and curNum 1 and 2 give the totalStr "3_5|1_2".
            properties["rewardStr"] = string.Join('_', pool.Select(CodeOf));
            properties["totalStr"] =
                $"{string.Join('_', pool.Select(entry => entry.less))}|{string.Join('_', pool.Select(entry => entry.curNum))}";
        }
        else
        {
            properties["number"] = pool[0].less;
        }

        Analytics.Dispatch(nameof(ThinkingEventKey.event_gacha_content), properties);
    }

    /// <summary>The <see cref="GachaRewardType"/> of a pool entry: those of the second kit lie 3 higher.</summary>
    private static int CodeOf(GachaLess entry)
    {
        // Level entries are matched by kit and the others by character. Index 0 keeps its type;
        // for the second, type 1 becomes 4.
        var isFirst = entry.type == GachaLess.Levels ? Gacha.KitIds.IndexOf(entry.kitId) == 0 : Gacha.Chars.IndexOf(entry.charId) == 0;
        return entry.type + (isFirst ? 0 : 3);
    }

    /// <summary>
    /// Reports a ten draw without any level or piece, and one whose only such prize is a repeat or a piece that came last.
    /// </summary>
    private static void ReportSurePrize(List<Prize> prizes)
    {
        // A lone last level that is new is not reported; as a repeat it sends 1, and a lone last
        // piece sends 2.
        var collectibles = prizes.FindAll(prize => prize.IsCollectible);
        if (collectibles.Count == 0) Analytics.Dispatch(ThinkingEventKey.gacha_bug_10, 1, 1);
        else if (collectibles is [var only] && only == prizes[^1] && (only.BecameCrystal || !only.IsLevel))
            Analytics.Dispatch(ThinkingEventKey.event_gacha_guaranteed, GachaManager.ID, only.IsLevel ? 1 : 2, only.Item.typeId);
    }
}
