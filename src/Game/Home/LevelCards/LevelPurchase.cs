/*
 * Takes the player from a locked level's price to its start. Both entry points compare the balance
 * with the price: enough leads to Confirm, while too little leads to an exchange or a pack on the
 * kit screen, and to the store elsewhere. Confirm's callback unlocks and reports the level through
 * Deliver, then runs the sale's Start. After a coin exchange, OnCoinsExchanged runs the coin
 * purchase again from the top.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>Buys a level with coins or diamonds and starts it, or tells the player how to get more of them.</summary>
internal static class LevelPurchase
{
    private static readonly AppLocal<Signal> coinsExchanged = new(() => new());
    private const int DiamondScene = 14;
    private const int KitLevelScene = 17;
    private const int CityLevelScene = 18;
    /// <summary>
    /// CoinSceneOf tests for this one first, so a kit in the current limited purchase is reported
    /// as 19 and not as 17.
    /// </summary>
    private const int OfferKitScene = 19;
    private const int LevelReportScene = 4;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static void HandleBuyPayLevel(LevelSale sale)
    {
        if (Player.GetIsUnlocked(sale.Level)) sale.Start();
        else if (CanAfford(sale, GoodsType.Coin)) Confirm(sale, GoodsType.Coin, sale.CoinScene);
        else if (LevelEntry.IsOnKitDetail) Payment.OfferCoinExchange(() => OnCoinsExchanged(sale), PushCoinGift);
        else Payment.OfferStore(GoodsType.Coin, PushCoinGift);
    }

    public static void HandleBuyPayLevelByDiamond(LevelSale sale)
    {
        if (CanAfford(sale, GoodsType.Diamond)) Confirm(sale, GoodsType.Diamond, DiamondScene);
        else if (LevelEntry.IsOnKitDetail) Payment.OfferDiamondPack(onClosed: PushDiamondGift);
        else Payment.OfferStore(GoodsType.Diamond, PushDiamondGift);
    }

    /// <summary>The player has bought the coins that a level costs.</summary>
    public static Signal CoinsExchanged => coinsExchanged.Value;

    /// <summary>Unlocks a level that has been paid for.</summary>
    public static void Deliver(PuzzleName level, GoodsType goods, int price)
    {
        Player.SetUnlockState(level, true);
        OstrelMgr.Instance.SendGamesCurrencyReport(LevelReportScene, (int)goods, price);
    }

    /// <summary>How coins for a level of the first world are reported.</summary>
    public static int CoinSceneOf(Kit kit) =>
        kit == LimitedPurchaseManager.Instance.CurLimitedPurchaseKit ? OfferKitScene : kit != Kit.None ? KitLevelScene : CityLevelScene;

    private static bool CanAfford(LevelSale sale, GoodsType goods) => Player.CanPay(goods, Player.GetPayNum(sale.Level));

    private static void Confirm(LevelSale sale, GoodsType goods, int scene)
    {
        // Read once, so the price that the player confirms is also the one reported, even if it
        // changes while the dialog is open.
        var price = Player.GetPayNum(sale.Level);
        Payment.Confirm(LevelNames.Of(sale.Level), goods, price, scene, () =>
        {
            // The unlock comes before Start, so that the level is already playable when it opens.
            Deliver(sale.Level, goods, price);
            if (goods == GoodsType.Coin) KitUnlockGuard.ReleasedOffers?.SendLastUnlockAfData(sale.Level);
            sale.Start();
        });
    }

    private static void OnCoinsExchanged(LevelSale sale)
    {
        CoinsExchanged.Raise();
        // Starts over rather than delivering the level: the player still has to confirm the price,
        // or gets the offer again if the coins are still too few.
        HandleBuyPayLevel(sale);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_diamond_exchange_coin, LevelReportScene, Payment.DiamondsForExchange);
    }

    private static void PushCoinGift() => PushGiftManager.Instance.IsPushSkyDropGift(GiftType.SkyDropGoldGift);

    private static void PushDiamondGift() => PushGiftManager.Instance.IsPushSkyDropGift(GiftType.SkyDropDiamondGift);
}
