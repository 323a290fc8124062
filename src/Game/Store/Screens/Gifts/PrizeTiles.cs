using Brenvale.Game.Assets;
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>Shows the prizes of a gift pack as tiles.</summary>
internal static class PrizeTiles
{
    /// <summary>A kit has its own picture, and prizes of closed activities are not given.</summary>
    public static void Show(this GoodsTiles tiles, ReturnGiftType pack)
    {
        foreach (var prize in GiftManager.Instance.GetGiftByType(pack) ?? [])
        {
            if (!prize.IsItemEnable || prize.ItemType == GiftPrizeItemType.Kit) continue;
            tiles.Add(prize.Goods != 0 ? IconOf(prize.Goods) : IconManager.Instance.GetSpriteByIconId((int)prize.ItemType),
                prize.ItemNum, NameOf(prize));
        }
    }

    /// <summary>What is no goods and has no name of its own is named after its activity.</summary>
    private static string NameOf(GiftPrizeItem prize) => prize.ItemType switch
    {
        GiftPrizeItemType.FortuneTicket => OfferUi.NameOf(GoodsType.FortuneTicket),
        GiftPrizeItemType.FortuneDirect => OfferUi.NameOf(GoodsType.FortuneDirect),
        GiftPrizeItemType.FortuneRelive => OfferUi.NameOf(GoodsType.FortuneRelive),
        GiftPrizeItemType.ClimbTowerTicket => OfferUi.NameOf(GoodsType.ClimbTowerDiversifiedTicket),
        GiftPrizeItemType.ClimbTowerFlop => OfferUi.NameOf(GoodsType.ClimbTowerFlipCardsVouchers),
        GiftPrizeItemType.WorkShopFragment => Texts.Get(TextId.WorkshopName),
        GiftPrizeItemType.LostPieceTicket or GiftPrizeItemType.LostPieceFragment => Texts.Get(TextId.PuzzleHunt),
        GiftPrizeItemType.CombosStar => Texts.Get(TextId.ComboChallenge),
        _ => OfferUi.NameOf(prize.Goods),
    };
}
