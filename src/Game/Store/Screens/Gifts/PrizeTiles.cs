using Brenvale.Game.Assets;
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
                prize._itemNum);
        }
    }
}
