/*
 * Holds the type and count of a prize, and knows whether its activity runs and how it is granted.
 * GiftManager refreshes IsItemEnable whenever it looks up a pack, books the prizes that are goods
 * itself, and then calls HandOver on the enabled ones for what goes to a kit or an activity.
 */
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>One prize of a gift pack.</summary>
public sealed class GiftPrizeItem(GiftPrizeItemType type, int count)
{
    public readonly GiftPrizeItemType ItemType = type;
    public readonly int ItemNum = count;

    /// <summary>False while the prize's activity does not run; it is neither shown nor granted then.</summary>
    public bool IsItemEnable = true;

    /// <summary>0 for a prize that is no goods.</summary>
    public GoodsType Goods => (GoodsType)GiftPrizes.GoodsOf((int)ItemType);

    /// <summary>
    /// Goes with the goods change that GiftManager builds; types not listed report 0.
    /// </summary>
    internal int Scene => ItemType switch
    {
        GiftPrizeItemType.Gold or GiftPrizeItemType.Tips => 25,
        GiftPrizeItemType.DelayProp => 28,
        GiftPrizeItemType.Diamond => 38,
        _ => 0,
    };

    /// <summary>
    /// An activity that is absent counts as not running, so its prizes are switched off. Types tied
    /// to no activity stay enabled.
    /// </summary>
    internal void RefreshEnabled() => IsItemEnable = ItemType switch
    {
        GiftPrizeItemType.FortuneTicket or GiftPrizeItemType.FortuneDirect or GiftPrizeItemType.FortuneRelive =>
            FortuneManager.Instance.IsActivated(),
        GiftPrizeItemType.ClimbTowerTicket or GiftPrizeItemType.ClimbTowerFlop =>
            RunningActivities.Tower?.IsActivated() == true,
        GiftPrizeItemType.WorkShopTicket or GiftPrizeItemType.WorkShopFragment or GiftPrizeItemType.WorkShopFlower =>
            WorkShopManager.Instance.IsActivated(),
        GiftPrizeItemType.LostPieceTicket or GiftPrizeItemType.LostPieceFragment =>
            RunningActivities.PuzzleModelEvent?.IsActivated() == true,
        GiftPrizeItemType.CombosStar => CombosPopManager.Instance.IsActivated(),
        _ => true,
    };

    /// <summary>Grants a prize that is no goods.</summary>
    internal void HandOver()
    {
        // Null unless the puzzle event runs at this moment, which turns both lost-piece grants
        // below into no-ops.
        var puzzles = RunningActivities.PuzzleModelEvent is { } running && running.IsActivated() ? running : null;
        // Gold, for example, falls to null and does nothing here, as GiftManager has already dealt
        // with the goods; granting it here too would count it twice.
        Action? grant = ItemType switch
        {
            GiftPrizeItemType.Kit => () => PlayerData.UnlockKitLevelByKit(GiftManager.PrizeKit),
            GiftPrizeItemType.FortuneTicket => () => FortuneManager.Instance.AddFreeTicket(ItemNum),
            GiftPrizeItemType.FortuneDirect => () => FortuneManager.Instance.AddDirectCoupon(ItemNum),
            GiftPrizeItemType.FortuneRelive => () => FortuneManager.Instance.AddReliveCoupon(ItemNum),
            GiftPrizeItemType.ClimbTowerTicket => () => RunningActivities.Tower?.ChangeUpStairKeyCount(ItemNum),
            GiftPrizeItemType.ClimbTowerFlop => () => RunningActivities.Tower?.ChangeCardVolumeTicket(ItemNum),
            GiftPrizeItemType.LostPieceTicket => () => puzzles?.ChangeTicketCount(ItemNum, true),
            GiftPrizeItemType.LostPieceFragment => () => puzzles?.ChangeItemPiecesCount(ItemNum, true),
            _ => null,
        };
        grant?.Invoke();
    }
}
