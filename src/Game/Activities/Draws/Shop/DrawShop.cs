/*
 * Fetches a gacha's shop and pays for its offers, as extension methods on IDrawActivity. The
 * message ids and the spending scenes come from the activity's Setup. Each reply carries the
 * player's balances, which go to DrawGoods.Adopt before the caller's callback runs. When the
 * player cannot pay for an offer, OfferCurrency chooses what to show instead.
 */
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>The messages of a gacha's shop.</summary>
public static class DrawShop
{
    extension(IDrawActivity activity)
    {
        public void RequestShop(Action<GachaShopData> onListed, Action? onFailed = null, bool showLoading = true) =>
            activity.Request<GachaShopData>(activity.Setup.ShopMessage, null, shop =>
            {
                DrawGoods.Adopt(activity.Setup.Ticket, shop.ticketNum);
                DrawGoods.Adopt(GoodsType.Coin, shop.coin);
                DrawGoods.Adopt(GoodsType.Diamond, shop.diamond);
                activity.OnShopListed(shop);
                onListed(shop);
            }, _ => onFailed?.Invoke(), showLoading: showLoading);

        /// <summary>Pays an offer with coins or diamonds, or offers more of what the player lacks.</summary>
        public void BuyOffer(GachaShopItemData offer, Action onBought, Action onFailed)
        {
            var setup = activity.Setup;
            // The reply's coin balance goes down only when coins are the price. An offer paid
            // otherwise may bring coins of its own, so its change belongs to the gained scene.
            var coinScene = offer.itemType == GachaPriceType.Coins ? setup.CoinsSpentScene : setup.CoinsGainedScene;
            activity.Request<GachaBuyData>(setup.BuyMessage, new GachaBuyReqData(offer.id), bought =>
            {
                DrawGoods.Adopt(GoodsType.Coin, bought.coin, coinScene);
                DrawGoods.Adopt(GoodsType.Diamond, bought.diamond, setup.DiamondsSpentScene);
                onBought();
            }, _ => onFailed(), () => OfferCurrency(offer), scenes: new(coinScene, setup.DiamondsSpentScene));
        }
    }

    private static void OfferCurrency(GachaShopItemData offer)
    {
        // With a price of 500 and 420 coins counted here, 80 are missing and only those 80 are
        // offered; the diamond branch passes the whole price instead.
        var missingCoins = offer.price - DrawGoods.CountOf(GoodsType.Coin);
        if (offer.itemType == GachaPriceType.Diamonds) OfferUi.OfferDiamonds(offer.price);
        else if (missingCoins > 0) CoinShortage.Offer(missingCoins);
        else OfferUi.Tell(GoodItemsManager.Instance.TooFew(GoodsType.Coin)); // spent on another device, but still counted here
    }
}
