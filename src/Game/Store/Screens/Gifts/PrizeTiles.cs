using Brenvale.Game.Assets;
using Brenvale.Game.Framework;
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>Shows the prizes of a gift pack as tiles.</summary>
internal static class PrizeTiles
{
    /// <summary>A kit has its own picture, and prizes of closed activities are not given.</summary>
    public static void Show(this GoodsTiles tiles, ReturnGiftType pack)
    {
        GiftMananer.Instance.SyncGiftPrizeItemEnable();
        foreach (var prize in GiftMananer.Instance.GetGiftByType(pack) ?? [])
        {
            if (!prize._isItemEnable || prize._itemType == GiftPrizeItemType.Kit) continue;
            tiles.Add(prize.Goods != 0 ? IconOf(prize.Goods) : IconManager.Instance.GetSpriteByIconId((int)prize._itemType),
                prize._itemNum, NameOf(prize));
        }
    }

    /// <summary>What is only of use in an activity is named after it.</summary>
    private static string NameOf(GiftPrizeItem prize) => prize._itemType switch
    {
        GiftPrizeItemType.FortuneTicket or GiftPrizeItemType.FortuneDirect or GiftPrizeItemType.FortuneRelive =>
            Texts.Get(TextId.FortuneTower),
        GiftPrizeItemType.ClimbTowerTicket or GiftPrizeItemType.ClimbTowerFlop => Texts.Get(TextId.TowerClimb),
        GiftPrizeItemType.WorkShopTicket or GiftPrizeItemType.WorkShopFragment or GiftPrizeItemType.WorkShopFlower =>
            Texts.Get(TextId.WorkshopName),
        GiftPrizeItemType.LostPieceTicket or GiftPrizeItemType.LostPieceFragment => Texts.Get(TextId.PuzzleHunt),
        GiftPrizeItemType.CombosStar => Texts.Get(TextId.ComboChallenge),
        _ => OfferUi.NameOf(prize.Goods),
    };
}
