/*
 * Bridges a shortfall by selling the missing currency and then going on with the caller's action.
 * OfferCoins sells coins for diamonds and falls back on OfferDiamonds, after which it calls itself
 * with the same price, so the shortfall is measured again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>Offers what a player lacks for a price of the workshop.</summary>
internal static class WorkShopPayment
{
    /// <param name="onBought">Mostly the question before, which can be answered now.</param>
    public static void OfferDiamonds(int price, Action onBought) => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        price, buySuccessCallBack: onBought, pushScene: PushScene.Fortune_BuyDiamond, uiGroup: UIGroup.SECOND);

    public static void OfferCoins(int price, Action onBought)
    {
        var missing = price - DrawGoods.CountOf(GoodsType.Coin);
        if (missing <= 0) return;

        // Rounds up, so the diamonds always cover the gap: at 10 coins a diamond, 25 missing coins
        // would take (25 + 9) / 10 = 3.
        var diamonds = (missing + DiamondExchange.CoinsPerDiamond - 1) / DiamondExchange.CoinsPerDiamond;
        HomeUi.Open<BuyCoinDialog>(GameState.BuyCoinDialog).OrNone()?.Init(() =>
        {
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_diamond_exchange_coin, 2, diamonds);
            onBought();
        }, () => OfferDiamonds(diamonds, () => OfferCoins(price, onBought)), diamondNum: diamonds, coinNum: missing);
    }
}
