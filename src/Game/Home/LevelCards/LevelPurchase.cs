using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Home;

/// <summary>Buys a level with coins or diamonds and starts it, or tells the player how to get more of them.</summary>
internal static class LevelPurchase
{
    private const int DiamondScene = 14;
    private const int KitLevelScene = 17;
    private const int CityLevelScene = 18;
    private const int OfferKitScene = 19;
    private const int LevelReportScene = 4;
    private const int ExchangeCoins = 20000;
    private const int ExchangeDiamonds = 100;
    private const int DiamondPack = 210;

    private static readonly AppLocal<bool> isPaying = new();

    /// <summary>True while a payment is on its way, so that no second one starts.</summary>
    public static bool IsPaying => isPaying.Value;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static void HandleBuyPayLevel(LevelEntry entry)
    {
        if (entry.IsPlayable) entry.StartPuzzle();
        else if (CanAfford(entry, GoodsType.Coin)) Confirm(entry, CommonDialogEnum.ConsumeGold, GoodsType.Coin, CoinSceneOf(entry.Kit));
        else if (LevelEntry.IsOnKitDetail && PanelTable.HasTemplate(GameState.BuyCoinDialog)) ShowBuyCoinDialog(entry);
        else OfferStore(GoodsType.Coin, TextId.CoinsShortVisitStore, TextId.CoinsShort, PushCoinGift);
    }

    public static void HandleBuyPayLevelByDiamond(LevelEntry entry)
    {
        if (CanAfford(entry, GoodsType.Diamond)) Confirm(entry, CommonDialogEnum.ConsumeDiamond, GoodsType.Diamond, DiamondScene);
        else if (LevelEntry.IsOnKitDetail && PanelTable.HasTemplate(GameState.BuyDiamondDialog))
            ShowBuyDiamondDialog(null, PushDiamondGift);
        else OfferStore(GoodsType.Diamond, TextId.DiamondsShortVisitStore, TextId.DiamondsShort, PushDiamondGift);
    }

    private static int PriceOf(LevelEntry entry) => Player.GetPayNum(entry.Level, PlayMode.None);

    private static bool CanAfford(LevelEntry entry, GoodsType goods) => Player.GetGoods(goods) >= PriceOf(entry);

    private static int CoinSceneOf(Kit kit) =>
        kit == LimitedPurchaseManager.Instance.curLimitedPurchaseKit ? OfferKitScene : kit != Kit.None ? KitLevelScene : CityLevelScene;

    private static void Confirm(LevelEntry entry, CommonDialogEnum dialog, GoodsType goods, int scene) =>
        UIManager.Instance.ShowCommonDialog(dialog, PriceOf(entry), () => Pay(entry, goods, scene));

    private static void Pay(LevelEntry entry, GoodsType goods, int scene)
    {
        if (IsPaying || entry.IsPlayable) return;
        var price = PriceOf(entry);
        isPaying.Value = price > 0;
        Player.CostGoods(goods, price, result =>
        {
            isPaying.Value = false;
            if (!result.IsPaid) return;
            Player.SetUnLockState(entry.Level, 1, false);
            OstrelMgr.Instance.SendGamesCurrencyReport(LevelReportScene, (int)goods, price);
            if (goods == GoodsType.Coin) KitUnlockGuard.ReleasedOffers?.SendLastUnlockAfData(entry.Level);
            HomeUi.PlaySound("buy");
            entry.StartPuzzle();
        }, scene);
    }

    private static void OfferStore(GoodsType goods, int question, int notice, Action onDeclined)
    {
        if (!HomeUi.HasStore || (goods == GoodsType.Coin && !HomeUi.IsPaymentEnabled)) HomeUi.Tell(Texts.Get(notice));
        else HomeUi.Ask(Texts.Get(question), () => Player.OnGoToShopStore(goods, GameState.NONE, UIGroup.SECOND), onDeclined);
    }

    private static void ShowBuyCoinDialog(LevelEntry entry) => HomeUi.Open<BuyCoinDialog>(GameState.BuyCoinDialog).OrNone()?.Init(
        () => OnCoinsExchanged(entry), () => ShowBuyDiamondDialog(() => ShowBuyCoinDialog(entry), PushCoinGift), PushCoinGift,
        ExchangeCoins, ExchangeDiamonds);

    private static void OnCoinsExchanged(LevelEntry entry)
    {
        NotificationMgr.Instance.PostNotification(null, "On_LimitedPurchaseUnlockSuccess");
        HandleBuyPayLevel(entry);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_diamond_exchange_coin, LevelReportScene, ExchangeDiamonds);
    }

    private static void ShowBuyDiamondDialog(Action? onBought, Action onClosed) =>
        HomeUi.Open<BuyDiamondDialog>(GameState.BuyDiamondDialog)
            .OrNone()?.Init(null, onBought, onClosed, PayProductEnum.Diamond_210, DiamondPack);

    private static void PushCoinGift() => PushGiftManager.Instance.IsPushSkyDropGift(GiftType.SkyDropGoldGift);

    private static void PushDiamondGift() => PushGiftManager.Instance.IsPushSkyDropGift(GiftType.SkyDropDiamondGift);
}
