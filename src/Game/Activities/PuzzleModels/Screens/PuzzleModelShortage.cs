using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>What is offered to players who lack the diamonds or coins for a jigsaw.</summary>
internal static class PuzzleModelShortage
{
    private const int SmallExchange = 30;

    /// <summary>A small pack, or a larger one to who has bought before.</summary>
    public static void OfferDiamonds(Action? onBought = null)
    {
        var purchases = PlayerPurchaseData.Instance;
        var isSmall = purchases.GetInAppPurchaseStr(InAppPurchaseType.PuzzleModelBuyDiamond) == ProductOrderID.ProductDiamonds1;
        HomeUi.Open<BuyDiamondDialog>(GameState.BuyDiamondDialog, UIGroup.SECOND).OrNone()?.Init(
            buySuccessCallBack: onBought,
            payProduct: isSmall ? PayProductEnum.Diamond_60 : PayProductEnum.Diamond_210,
            buyNum: isSmall ? 60 : 210);
        purchases.ShowInAppPurchase(isSmall ? ProductOrderID.ProductDiamonds1 : ProductOrderID.ProductDiamonds5);
    }

    /// <summary>As many coins as the player's diamonds can buy.</summary>
    public static void OfferCoins()
    {
        var isLarge = PlayerDataManager.Instance.CanPay(GoodsType.Diamond, Payment.DiamondsForExchange);
        HomeUi.Open<BuyCoinDialog>(GameState.BuyCoinDialog, UIGroup.SECOND).OrNone()?.Init(
            buyFailCallBack: () => OfferDiamonds(isLarge ? null : OfferCoins),
            diamondNum: isLarge ? Payment.DiamondsForExchange : SmallExchange);
    }
}
