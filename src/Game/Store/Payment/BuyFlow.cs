/*
 * Leads one purchase from the tap to its outcome. Start checks network, product, spending limit
 * and confirmation; Confirm hands the product to PELLIXPurchaseManager; End reads the kit's answer
 * and grants or fails the purchase. PayMgr holds the state shared with other code, such as
 * HasCallBuy and the enter type, while this object remembers whether the kit was reached and which
 * server error dialog it opened.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The purchase flow: from the tap to the purchase kit, and from the kit's result to the grant or the failure dialog.</summary>
internal sealed class BuyFlow
{
    /// <summary>
    /// Compared with the server's message letter by letter, so it must not be translated or
    /// reworded.
    /// </summary>
    private const string ConsumedMessage = "该订单已经消耗";
    private const int StoreErrorReport = 6;

    private bool hasReachedKit;
    private SceneObject? serverErrorDialog;

    private static PayMgr Pay => PayMgr.Instance;

    private static bool IsOnline => App.Current.Get<Device>().IsOnline;

    public void Start(PayProductEnum product, PurchaseEnterType enterType, bool isNeedConfirm, bool isCheckAntiAddiction)
    {
        // Stays false unless Confirm reaches the kit, so a purchase stopped by a check is not
        // taken for a started one.
        Pay.HasCallBuy = false;
        var id = Pay.GetProductIdByProductIdEnum(product);
        if (!IsOnline)
        {
            Alert(Texts.Get(TextId.NoNetwork));
            PostFailure();
        }
        else if (Pay.GetProductByProductId(id) is null)
        {
            PostFailure();
        }
        else if (isCheckAntiAddiction && AntiAddictionManager.Instance.IsNeedCheckAntiAddiction())
        {
            // The flow ends here, with the price in cents and the request handed to the limit
            // check.
            AntiAddictionManager.Instance.CheckPayLimit(Pay.GetCentsPriceByProductId(id), product, enterType, isNeedConfirm);
        }
        else if (!AskForConfirmation(product, enterType))
        {
            Confirm(product, enterType);
        }
    }

    public void Confirm(PayProductEnum product, PurchaseEnterType enterType)
    {
        Pay.CurrentBuyEnterType = enterType;
        // Checked again, since Confirm can be called without passing through Start.
        if (Pay.GetProductByProductId(Pay.GetProductIdByProductIdEnum(product)) is not { } entry)
        {
            PostFailure();
            return;
        }

        Panels.ShowUI(GameState.Loading, UIGroup.SECOND);
        // The paying user is stored before the kit is called, so it is already known when an
        // answer arrives.
        var userId = PayMgr.LastPayUserId.Value = UserData.GetUserId();
        PELLIXPurchaseManager.buyProduct(userId, "0", entry.ProductIdentifier, entry.Title, entry.RealPrice);
        hasReachedKit = Pay.HasCallBuy = true;
    }

    public void End(string text)
    {
        var result = KitMessage.Parse(text);
        var purchase = new Purchase(result["productId"], result.Status, text);
        HideIfOpen(GameState.Loading);

        // Both bounds are included. A championship gift that the server reports as already
        // consumed also counts as bought, but only if id, message and channel match.
        if (purchase.Status is >= PayStatus.Paid and <= PayStatus.LastSuccess) Pay.Success.Grant(purchase);
        else if (IsConsumedChampionshipGift(purchase, result["message"])) ChampionshipsManager.Instance.BuyGiftSuccess(purchase.Id);
        else Fail(purchase, (int)result.Number("isClientSuccess"));
        // Reset last, so that the grant or failure above can still read where the purchase began.
        Pay.CurrentBuyEnterType = PurchaseEnterType.None;
    }

    /// <summary>
    /// True means that a panel now waits for the player. On the two exempt channels, or if the
    /// panel does not open, the result is false and Start confirms at once.
    /// </summary>
    private static bool AskForConfirmation(PayProductEnum product, PurchaseEnterType enterType)
    {
        if (Channel.IsHardCodeChannel() || Channel.IsVandrelChannel()) return false;
        var panel = TryShow(GameState.ConfirmBuyProductPanel).OrNone()?.Get<ConfirmBuyPanel>();
        panel.OrNone()?.InitData(product, enterType, true);
        return panel != null;
    }

    private static bool IsConsumedChampionshipGift(Purchase purchase, string message) =>
        purchase is { Status: PayStatus.AlreadyConsumed, Id: ProductOrderID.ChampionshipGift or ProductOrderID.ChampionshipGift2 }
        && message == ConsumedMessage && Channel.IsDoServerConsumeApiChannel();

    private static void PostFailure() => PayMgr.Instance.PurchaseFailed.Raise();

    private void Fail(Purchase purchase, int isClientSuccess)
    {
        // Raised for each failure, also the silent ones, before any dialog opens.
        PostFailure();
        switch (purchase.Status)
        {
            case PayStatus.FailedSilently or PayStatus.Aborted or PayStatus.NoStoreService:
                break;
            case PayStatus.Restoring:
                Alert(Texts.Get(TextId.PurchaseRestoring));
                break;
            case PayStatus.StoreServerError:
                ShowServerError();
                // Returns instead of breaking, so PaymentFailed is not raised for a store server
                // error.
                return;
            default:
                // Guarded, so that a failing report does not keep the dialog from the player.
                Guard(() => PurchaseReports.Failed(purchase));
                ShowFailure(purchase, isClientSuccess == 1);
                break;
        }

        PlayerData.PaymentFailed.Raise(purchase.Id, purchase.Status, isClientSuccess);
    }

    private static void ShowFailure(Purchase purchase, bool mayBeCharged)
    {
        // Evaluated before the returns below, so the subscription manager learns of a cancelled
        // purchase even when no alert follows.
        var isHandled = purchase is { Status: PayStatus.Cancelled, Product: PayProductEnum.Subscription_Id }
            && SubscriptionDataManager.Instance.BuyFail();
        if (!IsOnline || ChampionshipsManager.Instance.IsBuyingSaleGift(purchase.Id)) return;
        // A plain cancel needs no message; one that may still be charged goes on and gets the
        // extra line of text.
        if (purchase.Status == PayStatus.Cancelled && !mayBeCharged) return;
        if (isHandled && !Panels.IsOpenPanel(GameState.TroyChallengePanel)) return;
        Alert(Texts.Get(TextId.PurchaseFailed) + (mayBeCharged ? "\n" + Texts.Get(TextId.PurchaseMayArrive) : ""));
    }

    private void ShowServerError()
    {
        // Shows one dialog at a time, and only after a purchase has reached the kit. The callback
        // clears that mark, so further server errors stay quiet until Confirm sets it again.
        if (!hasReachedKit || serverErrorDialog != null) return;
        ReportError("", StoreErrorReport);
        serverErrorDialog = Alert(Texts.Get(TextId.PurchaseStoreError), () => hasReachedKit = false);
    }
}
