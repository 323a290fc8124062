/*
 * Carries calls to the release channel's Java utility and turns its callbacks into signals,
 * reports and dialogs. InitChinaPaySDK has to come first, as it fetches the utility object that
 * the other outgoing calls need. Payment answers leave through the signals of
 * PELLIXPurchaseManager, the answer on privacy terms through a signal of this class. The login
 * check works on the panels directly.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The bridge to the release channel's payments and login check. Calls before its start are dropped.</summary>
[ObjectName(Receiver)]
public sealed class PellixChinaPayUtils : KitBridge<PellixChinaPayUtils>
{
    /// <summary>
    /// Names this object and is also given to the channel in AsyncPayInit, so both sides share one
    /// name.
    /// </summary>
    private const string Receiver = "ChinaPurchaseUtil";
    private const float LoadingRetrySeconds = 2;
    private static readonly AppLocal<Signal<bool>> agreed = new(() => new());

    public bool isShowLog = true;
    /// <summary>
    /// Null before InitChinaPaySDK, and afterwards too if there is no kit object; calls through it
    /// are then skipped.
    /// </summary>
    private JavaObject? utility;

    /// <summary>Raised when the player has answered to the publisher's privacy terms.</summary>
    public static Signal<bool> onThirdPrivacyAgreeEvent => agreed.Value;

    protected override string ClassName => "com.vizavodo.cnchannel.nativeutil.ChannelNativeUtility";

    /// <summary>
    /// Comparing with true makes a missing utility count as not logged in.
    /// </summary>
    public static bool HadLoginSuccess() => Instance.utility?.Call<bool>("isHasLogin") == true;

    public static void SetUserID(string userID) => Instance.utility?.Call("SetUserId", userID);

    /// <summary>Tells the channel who plays.</summary>
    public static void SubmitRoleData(string userInfoJson) => Instance.utility?.Call("SubmitRoleData", userInfoJson);

    public static void CheckLoginUiClickCallback() => Instance.utility?.Call("onCheckLoginUiClick");

    public void InitChinaPaySDK(string userID, string productIds)
    {
        utility = Kit?.Call<JavaObject>("getInstance");
        utility?.Call("AsyncPayInit", Activity, userID, productIds, Receiver);
    }

    public void buyProduct(string userID, string productID, string productName, string price) =>
        utility?.Call("AsyncBuyProduct", userID, productID, productName, price);

    public void requestProducts(string productIds) => utility?.Call("AsyncRequestProducts", productIds);

    public void restoreCompletedTransactions(string query) => utility?.Call("AsyncRestoreCompletedTransactions", query);

    public void gameExit() => utility?.Call("AsyncGameExit");

    public void onPayCallBack(string answer) => PELLIXPurchaseManager.purchaseCompleteEvent.Raise(answer);

    public void onSendProductInfo(string answer) => PELLIXPurchaseManager.productListReceivedEvent.Raise(answer);

    public void onRestoreProductsWithResult(string answer) => PELLIXPurchaseManager.restoreCompleteEvent.Raise(answer);

    public void onExitGameCallback(string answer) => PELLIXPurchaseManager.gameExitCompleteEvent.Raise();

    /// <summary>
    /// Text that does not parse as a boolean counts as a refusal: "True" raises true, "1" raises
    /// false.
    /// </summary>
    public void onAgreeThirdPrivacy(string answer) => agreed.Value.Raise(bool.TryParse(answer, out var isAgreed) && isAgreed);

    public void onTestPayResultCallback(string answer) => ReportTestResult(answer, 2);

    public void onTestVerifyResultCallback(string answer) => ReportTestResult(answer, 3);

    public void onHwLoginResultCallback(string answer) => ReportError(answer, 4);

    /// <summary>
    /// Code 0 closes the login dialog and the loading panels, while another code opens the dialog.
    /// On Honor, code -1 also switches that dialog to its loading state. Other channels than these
    /// two are ignored.
    /// </summary>
    public void onNeedShowLoginCheckUi(string answer)
    {
        if (!Channel.IsHuaWei() && !Channel.IsHonor()) return;

        var code = KitMessage.Parse(answer).Number("code");
        if (code != 0)
        {
            var dialog = Panels.Show<HwCheckLoginDialog>(GameState.HwCheckLoginDialog, UIGroup.THIRD);
            if (code == -1 && Channel.IsHonor()) dialog.OrNone()?.HideDialogAndShowLoading();
            return;
        }

        HideIfOpen(GameState.HwCheckLoginDialog);
        // If neither loading panel is open yet, hiding waits two seconds, to catch one that opens
        // in the meantime.
        if (Panels.IsOpenPanel(GameState.Loading) || Panels.IsOpenPanel(GameState.NetLoadingPanel)) HideLoading();
        else CallLater(HideLoading, LoadingRetrySeconds);
    }

    private static void HideLoading()
    {
        HideIfOpen(GameState.Loading);
        HideIfOpen(GameState.NetLoadingPanel);
    }

    /// <summary>
    /// Reports product, code and message joined by bars, such as "a|1|b"; text that is not a JSON
    /// object is not reported. The type tells payment results (2) from verification results (3).
    /// </summary>
    private static void ReportTestResult(string text, int type)
    {
        if (KitMessage.Parse(text) is { IsObject: true } answer)
            ReportError($"{answer["productId"]}|{answer["code"]}|{answer["message"]}", type);
    }
}
