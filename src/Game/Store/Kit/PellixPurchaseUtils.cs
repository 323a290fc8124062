/*
 * Carries calls to the store-billing kit's Java class and raises its answers as signals.
 * InitPurchaseSDK starts the kit and then registers a PellixPurchaseJavaCallback, which posts
 * answers to the main thread before they reach the on... methods here. Those methods only pass the
 * text on, so parsing is left to the listeners. Outgoing calls are skipped when there is no kit
 * object.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Store;

/// <summary>The bridge to the store-billing kit. Its answers go on to the signals of <see cref="PELLIXPurchaseManager"/>.</summary>
[ObjectName(Receiver)]
public sealed class PellixPurchaseUtils : KitBridge<PellixPurchaseUtils>
{
    private const string Receiver = "PurchaseUtil";

    protected override string ClassName => "com.pellix.gppay.PaySdk";

    public void InitPurchaseSDK(string publicKey, PellixPurchaseData setup)
    {
        // Starting turns the kit's debug mode off, so setDebug(true) has to come after this call
        // to last.
        setDebug(false);
        // An absent scene adds no argument at all, rather than a null one: the call below has nine
        // arguments without it and ten with it. The order matters, as the kit receives them by
        // position, with the receiver's name last.
        object?[] scene = setup.scene is null ? [] : [setup.scene];
        Kit?.Call("PellixInitPurchase",
        [
            Activity, publicKey, setup.url, setup.gameID, setup.userID, setup.platformType, setup.productIdJsonArray, setup.token,
            .. scene, Receiver,
        ]);
        // Registered after the start; the main thread is looked up now, so the callback has it at
        // hand when an answer arrives on another thread.
        Kit?.Call("PellixSetCallback", new PellixPurchaseJavaCallback(this, App.Current.Get<MainThread>()));
    }

    public void setDebug(bool isOn) => Kit?.Call("setDebug", isOn);

    public void setNonConsumableProducts(string productIds) => Kit?.Call("PellixSetNoConsumeProduct", productIds);

    public void requestProducts() => Kit?.Call("PellixRequestProducts");

    public void buyProduct(string userID, string platformType, string productID) =>
        Kit?.Call("PellixBuyProduct", userID, platformType, productID);

    public void requestNonConsumableProductStatusWithProductIDs(string query) => Kit?.Call("PellixQuerySubsTime", query);

    public void ViewSubscriptionsOnGPStore(string? sku) => Kit?.Call("viewSubscriptionsOnGPStore", sku);

    public string GetProductInfoStr() => Kit?.Call<string>("GetProductInfoStr") ?? "";

    public void onPayCallBack(string answer) => PELLIXPurchaseManager.purchaseCompleteEvent.Raise(answer);

    public void onGetProductInfos(string answer) => PELLIXPurchaseManager.productListReceivedEvent.Raise(answer);

    public void onRestoreProductsWithResult(string answer) => PELLIXPurchaseManager.restoreCompleteEvent.Raise(answer);

    public void onRequestNonConsumableProductStatusWithResult(string answer) =>
        PELLIXPurchaseManager.requestNonConsumableProductStatusCompleteEvent.Raise(answer);

    public void onRequestCrossAppSubscriptionsStatusWithResult(string answer) =>
        PELLIXPurchaseManager.requestCrossAppSubscriptionsStatusWithResultEvent.Raise(answer);
}
