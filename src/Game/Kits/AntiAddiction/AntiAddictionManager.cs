using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Kits;

/// <summary>
/// Limits how long minors play and how much they spend, on the channels that leave this to the game: the kit is told who plays and
/// what is paid, and decides. On all others nothing happens.
/// </summary>
public sealed class AntiAddictionManager : KeptSingleton<AntiAddictionManager>
{
    private const string LoginOfNextStart = "curLoginType";
    private const int ByPhone = 3;
    private const int ByAnythingElse = 4;

    /// <summary>Given every answer of the kit, with its message.</summary>
    public Signal<int, string> onAntiAddictionResult { get; } = new();

    private bool isInited;
    private bool hasSynServerDataOnece;

    /// <summary>The purchase that waits for the kit's answer.</summary>
    private (PayProductEnum Product, PurchaseEnterType From, bool NeedsConfirmation)? waiting;

    private static CNChannelTools Channel => CNChannelTools.Instance;

    public void Init()
    {
        if (isInited) return;
        isInited = true;
        if (Channel.IsHuaWei()) HuaweiAntiAddiction.Instance.Initialize();
        if (!Channel.IsAntiAddictionChannel()) return;

        AntiAddiction.setDebug(false);
        onAntiAddictionResult.Add(OnAntiAddictionHandler);
        AntiAddiction.init(
            HttpUrlConfig.ApiRoot, KeepAccountSDKDataManagerNew.GAME_ID, (code, message) => onAntiAddictionResult.Raise(code, message));
    }

    /// <summary>Tells the kit who plays from now on.</summary>
    public void Login()
    {
        if (!Channel.IsAntiAddictionChannel() || KeepAccountSDKDataManagerNew.Instance is not { } account) return;
        AntiAddiction.logout();
        hasSynServerDataOnece = false;
        AntiAddiction.login(account.GameCenterIdTK, (int)(account.LoginKeepAccountType switch
        {
            LoginKeepAccountType.google_play => DeviceIdType.DEVICE_ID_TYPE_GOOGLE_PLAY,
            LoginKeepAccountType.apple_id => DeviceIdType.DEVICE_ID_TYPE_GAME_CENTER,
            _ => DeviceIdType.DEVICE_ID_TYPE_DEVICE,
        }));
    }

    public bool IsNeedCheckAntiAddiction() => Channel.IsAntiAddictionChannel();

    /// <summary>Buys a product if the kit allows it.</summary>
    /// <param name="price">In fen.</param>
    public void CheckPayLimit(int price, PayProductEnum productEnum, PurchaseEnterType enterType, bool isNeedConfirm)
    {
        if (!Channel.IsAntiAddictionChannel()) return;
        waiting = (productEnum, enterType, isNeedConfirm);
        AntiAddiction.checkPayLimit(price);
    }

    /// <param name="price">In fen.</param>
    public void PaySuccess(int price)
    {
        if (Channel.IsAntiAddictionChannel()) AntiAddiction.paySuccess(price);
    }

    /// <summary>Has the kit check whether the player may play at this hour.</summary>
    public void RestrictCheck()
    {
        if (Channel.IsAntiAddictionChannel()) AntiAddiction.restrictCheck();
        if (Channel.IsHuaWei()) HuaweiAntiAddiction.Instance.RestrictCheck();
    }

    public void LoginCheck()
    {
        if (Channel.IsHuaWei()) HuaweiAntiAddiction.Instance.LoginCheck();
    }

    public void LogoutAndClearData()
    {
        if (Channel.IsAntiAddictionChannel()) AntiAddiction.LogoutAndClearData();
    }

    protected override void OnPause(bool isPaused)
    {
        if (!Channel.IsAntiAddictionChannel()) return;
        if (isPaused) AntiAddiction.onStop();
        else AntiAddiction.onResume();
    }

    private void OnAntiAddictionHandler(int code, string message)
    {
        switch ((CallbackCode)code)
        {
            case CallbackCode.CALLBACK_CODE_PAY_LIMIT:
                // The screen that sells the product waits for an outcome.
                waiting = null;
                PayMgr.Instance.PurchaseFailed.Raise();
                break;
            case CallbackCode.CALLBACK_CODE_PAY_NO_LIMIT:
                BuyWhatWaits();
                break;
            case CallbackCode.CALLBACK_CODE_ENTER_SUCCESS when !hasSynServerDataOnece:
                hasSynServerDataOnece = true;
                PlayerDataManager.Instance.SynServerData();
                break;
        }

        var isByPhone = KeepAccountSDKDataManagerNew.Instance is { IsClickPhone: true };
        UserDataManager.Instance.SetInt(LoginOfNextStart, isByPhone ? ByPhone : ByAnythingElse, KeyStore.Device);
    }

    /// <summary>Nothing waits any more when the purchase starts: a repeated answer must not buy twice.</summary>
    private void BuyWhatWaits()
    {
        if (waiting is not var (product, from, needsConfirmation)) return;
        waiting = null;
        PayMgr.Instance.BuyProduct(product, from, needsConfirmation, false);
    }
}
