/*
 * Sells for coins or diamonds in two steps. Offer compares the balance with the price and either
 * shows the confirmation dialog or turns to the store; confirming runs Pay, which charges and then
 * calls onPaid. The flag isPaying is shared by both and blocks them from the charge until its
 * result arrives.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Home;

/// <summary>Asks the player to confirm a price on a kit screen, and takes it once.</summary>
internal static class KitPayment
{
    private static readonly AppLocal<bool> isPaying = new();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <param name="goods">Coins or diamonds.</param>
    /// <param name="onPaid">Runs only when the server has booked the payment.</param>
    public static void Offer(GoodsType goods, int price, Action onPaid)
    {
        if (isPaying.Value) return;
        var dialog = goods == GoodsType.Coin ? CommonDialogEnum.ConsumeGold : CommonDialogEnum.ConsumeDiamond;
        // A balance equal to the price is enough: 100 coins pay for 100.
        if (Player.GetGoods(goods) < price) OfferStore(goods == GoodsType.Coin);
        else UIManager.Instance.ShowCommonDialog(dialog, price, () => Pay(goods, price, onPaid));
    }

    private static void Pay(GoodsType goods, int price, Action onPaid)
    {
        // Checked again because a payment can have begun since the dialog was opened, and a second
        // confirmation would charge twice.
        if (isPaying.Value) return;
        // A price of 0 doesn't raise the flag, so it holds no other offer back.
        isPaying.Value = price > 0;
        var scene = goods == GoodsType.Coin
            ? (int)ThinkingCoinsConsumeScene.Coins_BuyLevelSceneTheme
            : (int)ThinkingDiamondsConsumeScene.Diamond_BuyLevelScene;
        Player.CostGoods(goods, price, result =>
        {
            // Lowered before the result is examined, so that a refused payment can be tried again
            // and onPaid may itself start another offer.
            isPaying.Value = false;
            if (!result.IsPaid) return;
            HomeUi.PlaySound("buy");
            onPaid();
        }, scene);
    }

    private static void OfferStore(bool lacksCoins)
    {
        if (!HomeUi.HasStore || !HomeUi.IsPaymentEnabled) HomeUi.Tell(Texts.Get(lacksCoins ? TextId.CoinsShort : TextId.DiamondsShort));
        else HomeUi.Ask(Texts.Get(lacksCoins ? TextId.CoinsShortVisitStore : TextId.DiamondsShortVisitStore), GoToStorePanel);
    }

    private static void GoToStorePanel() => Player.OnGoToShopStore(GoodsType.Coin, GameState.NONE, UIGroup.SECOND);
}
