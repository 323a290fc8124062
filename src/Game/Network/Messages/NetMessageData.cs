namespace Brenvale.Game.Network;

/// <summary>
/// One message to the game server. A sender takes it from its pool, fills it in and forgets it when it is sent:
/// <see cref="NetWorkManager"/> gives it back.
/// </summary>
public sealed class NetMessageData : IPoolObj
{
    /// <summary>The version of the protocol that this client uses.</summary>
    public const int svrversion = 44;

    /// <summary>Given the reply's text, whatever its code says, and <see cref="isInvokeCallBack"/>.</summary>
    public Action<string?, bool>? succesHandler;

    /// <summary>
    /// Given the error message, and <see cref="isInvokeCallBack"/>; a message with <see cref="isRetry"/> never calls it.
    /// </summary>
    public Action<string?, bool>? errorHandler;

    /// <summary>Runs when the player has read that the message failed.</summary>
    public Action? onFiledAlertCallBack;

    /// <summary>Runs when the player has read that there is no network.</summary>
    public Action? onNoNetworkAlertCallBack;

    /// <summary>Runs when the player does not want to try again.</summary>
    public Action? onCloseRetryCallBack;

    /// <summary>The JSON body; empty for none.</summary>
    public string content = "";

    /// <summary>A <see cref="Protocol.NetMessageId"/>.</summary>
    public int messageId = -1;

    /// <summary>What went wrong; there when <see cref="errorHandler"/> runs.</summary>
    public string error = "";

    /// <summary>The HTTP status of a failure; there when <see cref="errorHandler"/> runs.</summary>
    public long responseCode = -1;

    /// <summary>Shows the network loading panel meanwhile.</summary>
    public bool isShowLoading = true;

    /// <summary>The loading panel dims the screen.</summary>
    public bool isLoadingShowBg;

    /// <summary>Hides the loading panel at the end.</summary>
    public bool isAutoHideLoading = true;

    /// <summary>Tells the handlers whether to notify their own listeners.</summary>
    public bool isInvokeCallBack = true;

    /// <summary>Tells the player of a failure that <see cref="errorHandler"/> was told of.</summary>
    public bool isCommonFailedAlert = true;

    /// <summary>Asks the player to try again after a failure.</summary>
    public bool isRetry;

    /// <summary>What that question says.</summary>
    public int retryText = TextId.RequestFailed;

    /// <summary>Waits until the changes of goods before it have been answered, and lets later ones wait.</summary>
    public bool isInTurn;

    public bool isTest;

    /// <summary>Without any network, says so and sends nothing.</summary>
    public bool isHadNoNetWorkAlert;

    /// <summary>The idempotency key: the server books a request once, however often it is retried.</summary>
    public string uuid = "";

    /// <summary>Seconds; below 1 for the usual time.</summary>
    public int timeout = 15;

    /// <summary>Given the reply's bytes in the background, ahead of <see cref="succesHandler"/>.</summary>
    internal Action<byte[]>? readAhead;

    /// <summary>Runs when the message is dropped before it is sent.</summary>
    internal Action<NetFailure>? onNotSent;

    public void Init()
    {
    }

    public void Release()
    {
        succesHandler = errorHandler = null;
        onFiledAlertCallBack = onNoNetworkAlertCallBack = onCloseRetryCallBack = null;
        onNotSent = null;
        readAhead = null;
        content = error = uuid = "";
        (messageId, responseCode, timeout, retryText) = (-1, -1, 15, TextId.RequestFailed);
        isShowLoading = isAutoHideLoading = isInvokeCallBack = isCommonFailedAlert = true;
        isLoadingShowBg = isRetry = isInTurn = isTest = isHadNoNetWorkAlert = false;
    }
}
