/*
 * Finds the activity whose current kit is the one asked for and wraps its price and payment in a
 * KitSale. Diamond sales deliver the kit here once paid; money sales go through the store.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>Sells the kit of an activity that runs and that the player has not completed.</summary>
internal static class ActivityKitSales
{
    private const int DiamondBuyType = 1;

    /// <summary>Null when no activity sells the kit now.</summary>
    public static KitSale? SaleOf(Kit kit)
    {
        var seller = ActivityManagers.All<IKitSeller>().Find(each => each.GetLevelKitId() == (int)kit);
        // The pattern also rejects a missing seller, so the call after it is reached only with
        // one.
        if (seller is not { SellsKit: true } || !seller.IsOverAllActivated()) return null;
        if (seller is IDiamondKitSeller shop && shop.GetLevelKitBuyType() == DiamondBuyType)
            return new KitSale(Texts.Number(shop.GetLevelKitBuyValue()), true, onBought => PayDiamonds(shop, onBought));

        var product = seller.GetCurrentProductId();
        return KitSale.ForMoney(product, PayMgr.Instance.GetProductIdEnumByProductId(product));
    }

    private static void PayDiamonds(IDiamondKitSeller seller, Action onBought)
    {
        if (CurrencyVerifyWebRequestManager.Instance.IsSendLoading) return;
        var (goodsId, price) = (seller.GetLevelKitBuyGoodsId(), seller.GetLevelKitBuyValue());
        PlayerDataManager.Instance.CostRecoveredGoods(GoodsType.Diamond, goodsId, price, result =>
        {
            // An unpaid result, or one for other goods, delivers nothing and leaves onBought
            // uncalled.
            if (!result.IsPaid || result.GoodsId != goodsId) return;
            seller.DeliverKit();
            onBought();
        }, (int)seller.KitPaymentScene);
    }
}
