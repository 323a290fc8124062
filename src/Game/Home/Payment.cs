using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>Payments in coins or diamonds for levels and kits, one at a time, and the ways to get more of either.</summary>
internal static class Payment
{
    public const int DiamondsForExchange = 100;

    private const int DiamondPack = 210;

    private static readonly AppLocal<bool> isPaying = new();

    /// <summary>True while a payment is on its way, so that no second one starts.</summary>
    public static bool IsPaying => isPaying.Value;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>Asks for a kit's price, or offers the store when the player has too little.</summary>
    public static void Offer(string bought, GoodsType goods, int price, Action onPaid)
    {
        var scene = goods == GoodsType.Coin
            ? (int)ThinkingCoinsConsumeScene.Coins_BuyLevelSceneTheme
            : (int)ThinkingDiamondsConsumeScene.Diamond_BuyLevelScene;
        if (!Player.CanPay(goods, price)) OfferStore(goods);
        else Confirm(bought, goods, price, scene, onPaid);
    }

    /// <param name="onPaid">Runs only when the server has booked the payment.</param>
    public static void Confirm(string bought, GoodsType goods, int price, int scene, Action onPaid)
    {
        if (IsPaying) return;
        var dialog = goods == GoodsType.Coin ? CommonDialogEnum.ConsumeGold : CommonDialogEnum.ConsumeDiamond;
        UIManager.Instance.ShowCommonDialog(dialog, price, () => Pay(goods, price, scene, onPaid), bought: bought);
    }

    public static void OfferStore(GoodsType goods, Action? onDeclined = null)
    {
        var (question, notice) = goods == GoodsType.Coin
            ? (TextId.CoinsShortVisitStore, TextId.CoinsShort)
            : (TextId.DiamondsShortVisitStore, TextId.DiamondsShort);
        if (!HomeUi.IsPaymentEnabled) HomeUi.Tell(Texts.Get(notice));
        else HomeUi.Ask(Texts.Get(question), () => Player.OnGoToShopStore(goods), onDeclined);
    }

    /// <summary>Offers coins for diamonds; a player who lacks those is offered a pack of them first.</summary>
    public static void OfferCoinExchange(Action? onExchanged = null, Action? onDeclined = null, bool hasTitle = true) =>
        HomeUi.Open<BuyCoinDialog>(GameState.BuyCoinDialog).OrNone()?.Init(
            onExchanged, () => OfferDiamondPack(() => OfferCoinExchange(onExchanged, onDeclined, hasTitle), onDeclined), onDeclined,
            DiamondsForExchange, hasTitle);

    public static void OfferDiamondPack(Action? onBought = null, Action? onClosed = null, bool hasTitle = true) =>
        HomeUi.Open<BuyDiamondDialog>(GameState.BuyDiamondDialog).OrNone()?.Init(
            null, onBought, onClosed, PayProductEnum.Diamond_210, DiamondPack, isShowTitle: hasTitle);

    private static void Pay(GoodsType goods, int price, int scene, Action onPaid)
    {
        if (IsPaying) return;
        isPaying.Value = true;
        Player.CostGoods(goods, price, result =>
        {
            isPaying.Value = false;
            if (!result.IsPaid) return;
            HomeUi.PlaySound("buy");
            onPaid();
        }, scene);
    }
}
