using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>Buys a level with coins or diamonds and starts it, or tells the player how to get more of them.</summary>
internal static class LevelPurchase
{
    private const int DiamondScene = 14;
    private const int KitLevelScene = 17;
    private const int CityLevelScene = 18;
    private const int OfferKitScene = 19;
    private const int LevelReportScene = 4;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static void HandleBuyPayLevel(LevelEntry entry)
    {
        if (entry.IsPlayable) entry.StartPuzzle();
        else if (CanAfford(entry, GoodsType.Coin)) Confirm(entry, GoodsType.Coin, CoinSceneOf(entry.Kit));
        else if (LevelEntry.IsOnKitDetail) Payment.OfferCoinExchange(() => OnCoinsExchanged(entry), PushCoinGift);
        else Payment.OfferStore(GoodsType.Coin, PushCoinGift);
    }

    public static void HandleBuyPayLevelByDiamond(LevelEntry entry)
    {
        if (CanAfford(entry, GoodsType.Diamond)) Confirm(entry, GoodsType.Diamond, DiamondScene);
        else if (LevelEntry.IsOnKitDetail) Payment.OfferDiamondPack(onClosed: PushDiamondGift);
        else Payment.OfferStore(GoodsType.Diamond, PushDiamondGift);
    }

    /// <summary>Unlocks a level that has been paid for.</summary>
    public static void Deliver(PuzzleName level, GoodsType goods, int price)
    {
        Player.SetUnLockState(level, true);
        OstrelMgr.Instance.SendGamesCurrencyReport(LevelReportScene, (int)goods, price);
    }

    private static bool CanAfford(LevelEntry entry, GoodsType goods) => Player.GetGoods(goods) >= Player.GetPayNum(entry.Level);

    private static int CoinSceneOf(Kit kit) =>
        kit == LimitedPurchaseManager.Instance.curLimitedPurchaseKit ? OfferKitScene : kit != Kit.None ? KitLevelScene : CityLevelScene;

    private static void Confirm(LevelEntry entry, GoodsType goods, int scene)
    {
        var price = Player.GetPayNum(entry.Level);
        Payment.Confirm(goods, price, scene, () =>
        {
            Deliver(entry.Level, goods, price);
            if (goods == GoodsType.Coin) KitUnlockGuard.ReleasedOffers?.SendLastUnlockAfData(entry.Level);
            entry.StartPuzzle();
        });
    }

    private static void OnCoinsExchanged(LevelEntry entry)
    {
        NotificationMgr.Instance.PostNotification(null, "On_LimitedPurchaseUnlockSuccess");
        HandleBuyPayLevel(entry);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_diamond_exchange_coin, LevelReportScene, Payment.DiamondsForExchange);
    }

    private static void PushCoinGift() => PushGiftManager.Instance.IsPushSkyDropGift(GiftType.SkyDropGoldGift);

    private static void PushDiamondGift() => PushGiftManager.Instance.IsPushSkyDropGift(GiftType.SkyDropDiamondGift);
}
