/*
 * Adapts the common purchase calls to PellixPurchaseUtils. Constructing it starts that bridge with
 * the key and the whole setup. Restoring and leaving the game are not overridden, so those calls
 * do nothing here.
 */
namespace Brenvale.Game.Store;

/// <summary>Pays through the store-billing kit, which knows subscriptions but no restore.</summary>
public sealed class PELLIXPurchaseManagerGlobal : PELLIXPurchaseInterface
{
    public PELLIXPurchaseManagerGlobal(string publicKey, PellixPurchaseData setup) => Bridge.InitPurchaseSDK(publicKey, setup);

    private static PellixPurchaseUtils Bridge => PellixPurchaseUtils.Instance;

    public override void setDebugLogShow(bool isShowLog) => Bridge.setDebug(isShowLog);

    public override void setNonConsumableProducts(string productIds) => Bridge.setNonConsumableProducts(productIds);

    /// <summary>
    /// The argument is dropped, because the bridge received its product list at the start.
    /// </summary>
    public override void requestProducts(string productIds) => Bridge.requestProducts();

    /// <summary>
    /// Name and price are not passed on; this kit is told the product by its id.
    /// </summary>
    public override void buyProduct(string userID, string platformType, string productID, string productName, string price) =>
        Bridge.buyProduct(userID, platformType, productID);

    public override void requestNonConsumableProductStatusWithProductIDs(string query) =>
        Bridge.requestNonConsumableProductStatusWithProductIDs(query);

    public override void ViewSubscriptionsOnGPStore(string? sku) => Bridge.ViewSubscriptionsOnGPStore(sku);
}
