/*
 * Routes a purchase by the Handler column of its row. Grant deals with diamonds itself and looks
 * up any other handler in All, which puts the store's own entries before those of the features
 * that implement IProductSeller. The entry's Give action then adds goods, unlocks kits or calls
 * the manager concerned. Restores take the same path, and the methods that must treat them
 * differently ask Purchase.IsRestore.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Gives a product to the player, or hands it to the feature that sold it: for purchases and restores alike.</summary>
internal static class ProductGrants
{
    private const int PurchaseScene = 4;
    private const int PropsScene = 1;

    /// <summary>The products of the store itself.</summary>
    private static ProductGrant[] Own =>
    [
        new(ProductHandler.ScreenGoods, bought => bought.GiveGoods()),
        new(ProductHandler.FullAccess, GrantFullAccess),
        new(ProductHandler.RemoveAds, GrantRemoveAds),
        new(ProductHandler.LimitedRemoveAds, bought => StoreManager.Instance.PurchaseLimitBuySuccess(bought.Product)),
        new(ProductHandler.Props, GrantProps),
        new(ProductHandler.AutoFinish, GrantAutoFinish),
        new(ProductHandler.Materials, GrantMaterials),
        new(ProductHandler.AdTickets, bought => bought.GiveGoods()),
        new(ProductHandler.Fund, bought => SecretDataManager.Instance.OnBought(bought.Product)),
        new(ProductHandler.MonthCard, _ => VipDataManager.Instance.BuyMonthCardSuccess()),
        new(ProductHandler.Subscription, GrantSubscription),
        new(ProductHandler.Kit, bought => PlayerData.UnlockKitLevelByKit((Kit)bought.Row.KitId)),
        new(ProductHandler.CoinKit, CoinKitGrant.Grant),
        new(ProductHandler.HuntOrCoinKit, GrantHuntOrCoinKit),
        new(ProductHandler.SkyDropGift, bought => PushGiftManager.Instance.BuySkyDropGiftSuccess(bought.Id)),
        new(ProductHandler.StarterPack, _ => GiftManager.Instance.OnBuyGiftSuccess(ReturnGiftType.OneYuanGifgPackage)),
        new(ProductHandler.ReturnPack, _ => GiftManager.Instance.OnBuyGiftSuccess(ReturnGiftType.ReturnValueGiftPackage)),
        new(ProductHandler.ValuePack, GrantValuePack),
    ];

    /// <summary>Everything that somebody delivers, but for diamonds.</summary>
    internal static IEnumerable<ProductGrant> All =>
        Own.Concat(ActivityManagers.All<IProductSeller>().SelectMany(seller => seller.Products));

    /// <summary>Answers the diamonds that a diamond pack gave.</summary>
    public static int Grant(Purchase bought)
    {
        var handler = HandlerOf(bought.Row);
        // Diamonds have no entry in All, so they must branch off before the lookup. This path also
        // skips the AfKey event below.
        if (handler == ProductHandler.Diamonds) return GrantDiamonds(bought);

        // The first match wins, so a feature that declares a handler already in Own is never
        // reached. A handler without an entry, such as None or PriceOnly, gives nothing, and the
        // purchase still goes on to the event.
        All.FirstOrDefault(grant => grant.Handler == handler)?.Give(bought);
        // A restore brings back something bought earlier, so it must not be counted as a new sale.
        if (bought.Row.AfKey is { Length: > 0 } key && !bought.IsRestore) OstrelMgr.Instance.SendAfData(key, "1");
        return 0;
    }

    /// <summary>
    /// The text must match the enum member's name including its case: "CoinKit" is found, "coinkit"
    /// becomes None. A null or empty cell becomes None too, so a misspelt row grants nothing and
    /// raises no error.
    /// </summary>
    public static ProductHandler HandlerOf(PlayerHierarchy_Product row) =>
        Enum.TryParse<ProductHandler>(row.Handler, out var handler) ? handler : ProductHandler.None;

    private static int GrantDiamonds(Purchase bought)
    {
        var diamonds = bought.Row.DiamondNum;
        AddLocally(GoodsType.Diamond, diamonds, PurchaseScene);
        PlayerData.SaveBuyDiamondNum(diamonds);
        // Buying diamonds sets any remaining vouchers to zero, however many there are.
        if (PlayerData.GetPurchaseVoucherNum() > 0) PlayerData.SetPurchaseVoucherNum(0);
        return diamonds;
    }

    private static void GrantFullAccess(Purchase bought)
    {
        // The data is updated before the signal, so listeners that read it see the new state.
        // GrantRemoveAds keeps the same order.
        PlayerData.UpdateFullAccessData(bought.IsRestore);
        PayMgr.Instance.FullAccessBought.Raise(bought.IsRestore);
    }

    private static void GrantRemoveAds(Purchase bought)
    {
        PlayerData.UpdateRemoveAdData();
        PayMgr.Instance.AdsRemoved.Raise(bought.IsRestore);
    }

    private static void GrantProps(Purchase bought)
    {
        // GoodsNum counts for each of the two goods and is not shared out: a row with 3 gives 3 of
        // Tip and 3 of Delay.
        AddLocally(GoodsType.Tip, bought.Row.GoodsNum, PurchaseScene);
        AddLocally(GoodsType.Delay, bought.Row.GoodsNum, PropsScene);
        PayMgr.Instance.PropsBought.Raise();
    }

    private static void GrantAutoFinish(Purchase bought)
    {
        bought.GiveGoods(PropsScene);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.auto_num, 1, bought.Row.GoodsNum);
    }

    private static void GrantMaterials(Purchase bought)
    {
        bought.GiveGoods();
        // These two products give their goods like the other materials and are also reported to
        // SecretDataManager, which for Fund products is the only step.
        if (bought.Product is PayProductEnum.Charactor_UpLevel_Material1 or PayProductEnum.Charactor_UpStar_Material1)
            SecretDataManager.Instance.OnBought(bought.Product);
    }

    private static void GrantSubscription(Purchase bought)
    {
        // Both calls get the kit's whole answer instead of the product id, so Answer must be
        // passed on unchanged.
        if (bought.IsRestore) SubscriptionDataManager.Instance.RecoverSuccess(bought.Answer);
        else SubscriptionDataManager.Instance.BuySuccess(bought.Answer);
    }

    private static void GrantHuntOrCoinKit(Purchase bought)
    {
        // Two features share this handler, so the id decides. While the extension in
        // PendingProductOwners is the one that answers, it says false and the purchase goes to
        // CoinKitGrant.
        if (TreasureHuntManager.Instance.IsHuntProduct(bought.Id)) TreasureHuntManager.Instance.BuyGiftSuccess(bought.Id);
        else CoinKitGrant.Grant(bought);
    }

    private static void GrantValuePack(Purchase bought)
    {
        // A restore unlocks the kit directly and leaves out the gift's own success handling, which
        // runs only for a new purchase.
        if (bought.IsRestore) PlayerData.UnlockKitLevelByKit(GiftManager.Instance.GetValueGiftPackageKit());
        else GiftManager.Instance.OnBuyGiftSuccess(ReturnGiftType.ValueGifgPackage);
    }
}
