using Brenvale.Engine;
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>
/// Every purchase for money starts and ends here. This file holds start-up and the public surface; the work is done by
/// <see cref="ProductCatalogue"/>, <see cref="BuyFlow"/>, <see cref="PurchaseSuccess"/> and <see cref="PurchaseRestore"/>.
/// </summary>
public sealed class PayMgr : InnerSingleton<PayMgr>
{
    internal static readonly StoredText LastPayUserId = new("lastPayUserIdKey", KeyStore.Device);
    private const int MostListRequests = 4;
    private const double NearlyATenth = 0.02;

    private readonly ProductCatalogue catalogue = new();
    private readonly BuyFlow flow = new();
    private Dictionary<string, PayProductEnum>? productEnums;
    private bool isInitSuccess;
    private int requestCount;

    /// <summary>A buy call went to the kit, and the game has not come back to the foreground since.</summary>
    public bool HasCallBuy { get; internal set; }

    public PurchaseEnterType CurrentBuyEnterType { get; internal set; }

    /// <summary>A product was paid and granted; tells its id.</summary>
    public Signal<string> PurchaseSucceeded { get; } = new();

    public Signal PurchaseFailed { get; } = new();

    /// <summary>The dialog about a purchase has gone; tells the product's id.</summary>
    public Signal<string> SuccessDialogClosed { get; } = new();

    /// <summary>The player has closed the choice of how to pay.</summary>
    public Signal ConfirmationClosed { get; } = new();

    /// <summary>The prices have come.</summary>
    public Signal ProductsReceived { get; } = new();

    /// <summary>Tells whether the product was restored.</summary>
    public Signal<bool> FullAccessBought { get; } = new();

    /// <summary>Tells whether the product was restored.</summary>
    public Signal<bool> AdsRemoved { get; } = new();

    /// <summary>Tips and extra time were bought.</summary>
    public Signal PropsBought { get; } = new();

    internal PurchaseSuccess Success { get; } = new();

    private Dictionary<string, PayProductEnum> ProductEnums => productEnums ??= ProductTable.Rows
        .Where(entry => ProductTable.IsMapped(entry.Value))
        .ToDictionary(entry => entry.Key, entry => (PayProductEnum)entry.Value.Id);

    public void Init()
    {
        catalogue.LoadCache();
        PELLIXPurchaseManager.productListReceivedEvent.Add(ReceivedProductList);
        PELLIXPurchaseManager.purchaseCompleteEvent.Add(OnPurchased);
        PELLIXPurchaseManager.restoreCompleteEvent.Add(OnRestored);
        PELLIXPurchaseManager.gameExitCompleteEvent.Add(OnExitGame);
        PELLIXPurchaseManager.requestCrossAppSubscriptionsStatusWithResultEvent.Add(OnCrossAppSubscription);
        PELLIXPurchaseManager.requestNonConsumableProductStatusCompleteEvent.Add(OnNonConsumable);

        var userId = UserData.GetUserId() is not "" and var known ? known : LastPayUserId.Value;
        var ids = ProductTable.Rows.Keys.Where(id => id != ProductOrderID.FastFuriousGiftPackageId);
        var url = KitSettings.PayService + "/globalpay/gpPay?protocolVer=";
        PELLIXPurchaseManager.Initialize(true, KitSettings.StorePublicKey, url, userId, "0", Json.Write(ids.ToList()), "1038", "");
        RequestProducts();
    }

    public void RequestProducts()
    {
        PELLIXPurchaseManager.requestProducts("");
        if (!Channel.IsHuaWeiOverSeas()) InitProductListChinaAndroid();
    }

    public void InitProductListChinaAndroid()
    {
        if (isInitSuccess) return;
        catalogue.AddChineseProducts();
        isInitSuccess = true;
    }

    /// <param name="productList">Empty when the kit could not fetch it.</param>
    public void ReceivedProductList(string productList)
    {
        if (productList == "" && !isInitSuccess)
        {
            if (++requestCount < MostListRequests) RequestProducts();
            return;
        }

        ProductsFromJson(productList);
        isInitSuccess = true;
        ProductsReceived.Raise();
    }

    public void ProductsFromJson(string productList) => catalogue.Merge(productList);

    public bool GetInitStatus() => isInitSuccess;

    public bool IsPurchaseSuccessDialogShown() => Success.IsDialogShown;

    public PayProductEnum GetProductIdEnumByProductId(string productId) => ProductEnums.GetValueOrDefault(productId);

    /// <summary>Empty for a product that the store does not sell.</summary>
    public string GetProductIdByProductIdEnum(PayProductEnum product) =>
        ProductEnums.FirstOrDefault(entry => entry.Value == product).Key ?? "";

    public ProductInfo? GetProductByProductId(string productId) => catalogue.Find(productId);

    /// <summary>The price in the player's currency; empty when the store has not told it.</summary>
    public string GetPriceByProductID(string productID) => catalogue.Find(productID)?.Price ?? "";

    public string GetPrice(PayProductEnum product) => GetPriceByProductID(ProductTable.IdOf((int)product));

    public int GetCentsPriceByProductId(string productId) => (int)((catalogue.Find(productId)?.Micros ?? 0) / 10_000);

    public double GetUsPriceFromCfgWithProductId(string productId) => (double)(decimal)(ProductTable.Find(productId)?.Price ?? 0);

    /// <summary>In Chinese the price as tenths of the full price, in other languages the percentage off.</summary>
    public int CalculateDiscountRate(string fullPriceId, string discountedId)
    {
        var full = catalogue.Find(fullPriceId)?.Micros ?? 0;
        var tenths = full == 0 ? 0 : (catalogue.Find(discountedId)?.Micros ?? 0) * 10.0 / full;

        // Prices that end in .99 fall just short of a whole tenth, which must not promise ten percent more.
        var paid = (int)Math.Floor(tenths + NearlyATenth);
        return IsChinese ? paid : (10 - paid) * 10;
    }

    public DateTime GetLastBuyTime(string productId) => PlayerPurchaseData.Instance.GetPurchaseKeyTime(productId) ?? DateTime.MinValue;

    /// <summary>Ends with <see cref="PurchaseSucceeded"/> or <see cref="PurchaseFailed"/>.</summary>
    public void BuyProduct(PayProductEnum productEnum, PurchaseEnterType enterType, bool isNeedConfirm, bool isCheckAntiAddiction) =>
        flow.Start(productEnum, enterType, isNeedConfirm, isCheckAntiAddiction);

    public void ConfirmBuyProduct(PayProductEnum productEnum, PurchaseEnterType enterType) => flow.Confirm(productEnum, enterType);

    public void OnPurchased(string result) => flow.End(result);

    public void OnApplicationPause(bool isPause) => HasCallBuy &= isPause;

    /// <summary>The caller shows the loading panel; the answer hides it.</summary>
    public void RestoreCompletedTransactions(bool isOnlySub) =>
        PELLIXPurchaseManager.restoreCompletedTransactions(PurchaseRestore.Query(isOnlySub));

    public void OnRestored(string answer) => PurchaseRestore.Receive(answer);

    public void ShowRestoreInappsTips(bool isSuccess) => PurchaseRestore.ShowOutcome(isSuccess);

    public void SetPlayerUserID(string userId) => PellixChinaPayUtils.SetUserID(userId);

    public void RequestCrossAppSubscriptionsStatus() => PELLIXPurchaseManager.requestCrossAppSubscriptionsStatus();

    public void ViewSubscriptionsOnGPStore() => PELLIXPurchaseManager.ViewSubscriptionsOnGPStore(null);

    private static void OnCrossAppSubscription(string answer) => SubscriptionDataManager.Instance.OnRequestCrossAppResponse(answer);

    private static void OnNonConsumable(string answer) =>
        SubscriptionDataManager.Instance.OnNonConsumable(answer);

    private static void OnExitGame() => App.Current.Quit();
}
