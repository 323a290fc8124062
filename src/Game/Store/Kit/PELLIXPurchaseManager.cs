/*
 * Puts one static entrance before two purchase kits. Initialize picks the kit and starts it, and
 * the calls below it go to that kit through the shared kit field. Answers take another way back:
 * the bridges PellixChinaPayUtils and PellixPurchaseUtils raise the signals kept here, so
 * listeners need not know which kit is running. A listener can subscribe before Initialize, since
 * the signals do not depend on the kit.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>The only way to the purchase kit. Calls before <see cref="Initialize"/> are dropped; every answer is a JSON text.</summary>
public static class PELLIXPurchaseManager
{
    /// <summary>
    /// Null until Initialize has run, which is why each forwarded call uses a null check.
    /// </summary>
    private static readonly AppLocal<PELLIXPurchaseInterface?> kit = new();
    private static readonly AppLocal<Signal<string>> productList = new(() => new());
    private static readonly AppLocal<Signal<string>> purchase = new(() => new());
    private static readonly AppLocal<Signal<string>> restore = new(() => new());
    private static readonly AppLocal<Signal<string>> status = new(() => new());
    private static readonly AppLocal<Signal<string>> crossAppStatus = new(() => new());
    /// <summary>
    /// Carries no text, unlike the other signals: the channel's bridge drops the answer it receives
    /// on exit.
    /// </summary>
    private static readonly AppLocal<Signal> gameExited = new(() => new());

    public static Signal<string> productListReceivedEvent => productList.Value;

    public static Signal<string> purchaseCompleteEvent => purchase.Value;

    public static Signal<string> restoreCompleteEvent => restore.Value;

    public static Signal<string> requestNonConsumableProductStatusCompleteEvent => status.Value;

    public static Signal<string> requestCrossAppSubscriptionsStatusWithResultEvent => crossAppStatus.Value;

    public static Signal gameExitCompleteEvent => gameExited.Value;

    /// <param name="isChina">Pays through the channel's utility; otherwise through the store-billing kit.</param>
    public static void Initialize(
        bool isChina, string gpkey, string url, string userID, string platformType, string productIdJsonArray, string gameID, string token)
    {
        // The scene is left out and stays null, so the store-billing kit gets the shorter argument
        // list.
        var setup = new PellixPurchaseData(url, userID, platformType, productIdJsonArray, gameID, token);
        // Both constructors start their bridge at once, so no further call is needed. A second
        // Initialize replaces the kit and starts a bridge again, while the signals keep their
        // listeners.
        kit.Value = isChina ? new PELLIXPurchaseManagerChina(setup) : new PELLIXPurchaseManagerGlobal(gpkey, setup);
    }

    public static void setDebugLogShow(bool isShowLog) => kit.Value?.setDebugLogShow(isShowLog);

    public static void setNonConsumableProducts(string productIds) => kit.Value?.setNonConsumableProducts(productIds);

    public static void requestProducts(string productIds) => kit.Value?.requestProducts(productIds);

    public static void buyProduct(string userID, string platformType, string productID, string productName, string price) =>
        kit.Value?.buyProduct(userID, platformType, productID, productName, price);

    public static void remedyTransaction() => kit.Value?.remedyTransaction();

    public static void restoreCompletedTransactions(string query) => kit.Value?.restoreCompletedTransactions(query);

    public static void requestNonConsumableProductStatusWithProductIDs(string query) =>
        kit.Value?.requestNonConsumableProductStatusWithProductIDs(query);

    public static void ViewSubscriptionsOnGPStore(string? sku) => kit.Value?.ViewSubscriptionsOnGPStore(sku);

    public static void setAppBunldeLinkId(string linkId) => kit.Value?.setAppBunldeLinkId(linkId);

    public static void requestCrossAppSubscriptionsStatus() => kit.Value?.requestCrossAppSubscriptionsStatus();

    public static void gameExit() => kit.Value?.gameExit();

    /// <summary>
    /// Asks the store-billing bridge directly and not the chosen kit, so it does not depend on
    /// Initialize; the text is empty when that bridge has no kit object to ask.
    /// </summary>
    public static string OnGetProductInfoStr() => PellixPurchaseUtils.Instance.GetProductInfoStr();
}
