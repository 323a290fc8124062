using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Grants a paid product and runs the steps that follow every purchase. A step that fails never stops the others.</summary>
internal sealed class PurchaseSuccess
{
    private const int SpendingAchievement = 7;

    private Purchase? shown;
    private Action? afterDialog;

    /// <summary>All that the purchase changes is on the device; no screen has been notified yet.</summary>
    public Signal Granted { get; } = new();

    /// <summary>Before and after the screens are notified that the success dialog has gone.</summary>
    public Signal DialogClosing { get; } = new();

    public Signal DialogClosed { get; } = new();

    public bool IsDialogShown => shown is not null;

    public void Grant(Purchase purchase)
    {
        OnDialogGone();
        var diamonds = Book(purchase);
        Granted.Raise();
        Announce(purchase, diamonds);
    }

    /// <summary>Runs an action when the success dialog has gone, or at once when there is none.</summary>
    public void AfterDialog(Action? action)
    {
        if (IsDialogShown) afterDialog += action;
        else action?.Invoke();
    }

    /// <summary>Every step that changes the player's save belongs here: it is stored in one write with the receipt's record.</summary>
    /// <returns>The diamonds that a diamond pack gave.</returns>
    private static int Book(Purchase purchase)
    {
        var (id, diamonds) = (purchase.Id, 0);
        Guard(() => PurchaseReports.Attempt(purchase, PurchaseAction.PurchaseAction_Sucess));
        Guard(() => PlayerPurchaseData.Instance.ReportPurchaseInfo(id));
        Guard(() => CumulateRechargeManager.Instance.TryShowRechargeProgressBar(id));
        Guard(() => diamonds = ProductGrants.Grant(purchase));
        Guard(() => SaleGiftManager.Instance.HandleBuySuccessLogic(purchase.Product, id));
        Guard(() => PlayerPurchaseData.Instance.SavePaySumUSDValue());
        Guard(() => AchievementDataManager.Instance.UpdateSysAchievementSpendBigMoney(SpendingAchievement, id));
        Guard(() => AdUserManager.Instance.ChangeIaaToIap());
        Guard(() => TellMinorsLimit(id));
        Guard(() => ProductPush.BuySuccessCalculateNewPlayerHierarchy());
        return diamonds;
    }

    /// <summary>Tells the player, the screens and the reports, and claims what the server pays for the receipt.</summary>
    private void Announce(Purchase purchase, int diamonds)
    {
        Guard(() => PurchaseReports.Succeeded(purchase, diamonds));
        Guard(() => ShowDialog(purchase));
        Guard(() => CumulateRechargeManager.Instance.ShowProgress());
        Guard(() => SaleGiftManager.Instance.ClaimUnlessAwaited(purchase.Product, purchase.Id));
        PayMgr.Instance.PurchaseSucceeded.Raise(purchase.Id);
        Guard(() => FestivalManager.Instance.PurchaseEndlessBagBuySuccess(purchase.Product));
        Guard(() => ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.asset_purchase));
    }

    private static void TellMinorsLimit(string id)
    {
        if (AntiAddictionManager.Instance.IsNeedCheckAntiAddiction() && PayMgr.Instance.GetProductByProductId(id) is not null)
            AntiAddictionManager.Instance.PaySuccess(PayMgr.Instance.GetCentsPriceByProductId(id));
    }

    private void ShowDialog(Purchase purchase)
    {
        if (purchase.Status == PayStatus.Remedied)
        {
            RequestDialogs.Tell(Texts.Get(TextId.PurchaseDelivered));
        }
        else if (purchase.Status == PayStatus.Paid)
        {
            var dialog = Alert(Texts.Get(TextId.PurchaseReady), OnDialogGone);
            shown = purchase;
            GameManager.Instance?.SoundManager.OrNone()?.PlaySound("buy");
            MethodInvoker.Instance.StartRoutine(Watch(dialog, purchase));
        }
    }

    /// <summary>The dialog can also be hidden or replaced by another one, which runs none of its actions.</summary>
    private IEnumerator Watch(SceneObject? dialog, Purchase purchase)
    {
        yield return null;
        while (dialog != null && Panels.GetObjByGameState(GameState.CommonDialog) == dialog) yield return null;
        if (ReferenceEquals(shown, purchase)) OnDialogGone();
    }

    public void OnDialogGone()
    {
        if (shown is not { Id: var id }) return;
        shown = null;
        DialogClosing.Raise();
        PayMgr.Instance.SuccessDialogClosed.Raise(id);
        DialogClosed.Raise();
        var action = afterDialog;
        afterDialog = null;
        if (action is not null) Guard(action);
    }
}
