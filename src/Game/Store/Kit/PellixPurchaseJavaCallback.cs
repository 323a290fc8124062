using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Takes the answers that the store-billing kit gives on its own thread to the main thread.</summary>
public sealed class PellixPurchaseJavaCallback(PellixPurchaseUtils bridge, MainThread mainThread)
{
    public void onPayProductInfos(string answer) => mainThread.Post(() => bridge.onGetProductInfos(answer));

    public void onPayCallback(string answer) => mainThread.Post(() => bridge.onPayCallBack(answer));

    public void onRequestNonConsumableProductStatusWithResult(string answer) =>
        mainThread.Post(() => bridge.onRequestNonConsumableProductStatusWithResult(answer));
}
