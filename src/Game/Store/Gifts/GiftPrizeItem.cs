using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>One prize of a gift pack.</summary>
public sealed class GiftPrizeItem(GiftPrizeItemType type, int count)
{
    public readonly GiftPrizeItemType _itemType = type;
    public readonly int _itemNum = count;

    /// <summary>False while the prize's activity does not run; it is neither shown nor granted then.</summary>
    public bool _isItemEnable = true;

    /// <summary>0 for a prize that is no goods.</summary>
    public GoodsType Goods => (GoodsType)GiftPrizes.GoodsOf((int)_itemType);

    internal int Scene => _itemType switch
    {
        GiftPrizeItemType.Gold or GiftPrizeItemType.Tips => 25,
        GiftPrizeItemType.DelayProp => 28,
        GiftPrizeItemType.Diamond => 38,
        _ => 0,
    };

    internal void RefreshEnabled() => _isItemEnable = _itemType switch
    {
        GiftPrizeItemType.FortuneTicket or GiftPrizeItemType.FortuneDirect or GiftPrizeItemType.FortuneRelive =>
            FortuneManager.Instance.IsActived(),
        GiftPrizeItemType.ClimbTowerTicket or GiftPrizeItemType.ClimbTowerFlop =>
            RunningActivities.Tower?.IsActived() == true,
        GiftPrizeItemType.WorkShopTicket or GiftPrizeItemType.WorkShopFragment or GiftPrizeItemType.WorkShopFlower =>
            WorkShopManager.Instance.IsActived(),
        GiftPrizeItemType.LostPieceTicket or GiftPrizeItemType.LostPieceFragment => RunningActivities.PuzzleModelEvent?.IsActived() == true,
        GiftPrizeItemType.CombosStar => CombosPopManager.Instance.IsActived(),
        _ => true,
    };

    /// <summary>Grants a prize that is no goods.</summary>
    internal void HandOver()
    {
        var puzzles = RunningActivities.PuzzleModelEvent is { } running && running.IsActived() ? running : null;
        Action? grant = _itemType switch
        {
            GiftPrizeItemType.Kit => () => PlayerData.UnLockKitLevelByKit(GiftMananer.PrizeKit),
            GiftPrizeItemType.FortuneTicket => () => FortuneManager.Instance.AddFreeTicket(_itemNum),
            GiftPrizeItemType.FortuneDirect => () => FortuneManager.Instance.AddDirectCoupon(_itemNum),
            GiftPrizeItemType.FortuneRelive => () => FortuneManager.Instance.AddReliveCoupon(_itemNum),
            GiftPrizeItemType.ClimbTowerTicket => () => RunningActivities.Tower?.ChangeUpStairKeyCount(_itemNum),
            GiftPrizeItemType.ClimbTowerFlop => () => RunningActivities.Tower?.ChangeCardVolumeTicket(_itemNum),
            GiftPrizeItemType.LostPieceTicket => () => puzzles?.ChangeTicketCount(_itemNum, true),
            GiftPrizeItemType.LostPieceFragment => () => puzzles?.ChangeItemPiecesCount(_itemNum, true),
            _ => null,
        };
        grant?.Invoke();
    }
}
