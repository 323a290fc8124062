namespace Brenvale.Game.Network;

/// <summary>
/// One message to the game server. A sender takes it from its pool, fills it in and forgets it when it is sent:
/// <see cref="NetWorkManager"/> gives it back.
/// </summary>
public sealed class NetMessageData : IPoolObj
{
    /// <summary>The version of the protocol that this client uses.</summary>
    public const int ServerVersion = 44;

    /// <summary>Given the reply's text, whatever its code says.</summary>
    public Action<string>? SuccessHandler;

    /// <summary>Given the error message; a message with <see cref="IsRetry"/> never calls it.</summary>
    public Action<string>? ErrorHandler;

    /// <summary>Runs when the player has read that the message failed.</summary>
    public Action? OnFailedAlertCallBack;

    /// <summary>Runs when the player has read that there is no network.</summary>
    public Action? OnNoNetworkAlertCallBack;

    /// <summary>Runs when the player does not want to try again.</summary>
    public Action? OnCloseRetryCallBack;

    /// <summary>The JSON body; empty for none.</summary>
    public string Content = "";

    /// <summary>A <see cref="Protocol.NetMessageId"/>.</summary>
    public int MessageId = -1;

    /// <summary>Shows the network loading panel meanwhile.</summary>
    public bool IsShowLoading = true;

    /// <summary>The loading panel dims the screen.</summary>
    public bool IsLoadingShowBg;

    /// <summary>Hides the loading panel at the end.</summary>
    public bool IsAutoHideLoading = true;

    /// <summary>Tells the player of a failure that <see cref="ErrorHandler"/> was told of.</summary>
    public bool IsCommonFailedAlert = true;

    /// <summary>Asks the player to try again after a failure.</summary>
    public bool IsRetry;

    /// <summary>What that question says.</summary>
    public int RetryText = TextId.ConnectionLost;

    /// <summary>Waits until the changes of goods before it have been answered, and lets later ones wait.</summary>
    public bool IsInTurn;

    /// <summary>Without any network, says so and sends nothing.</summary>
    public bool IsHadNoNetWorkAlert;

    /// <summary>The idempotency key: the server books a request once, however often it is retried.</summary>
    public string Uuid = "";

    /// <summary>Seconds; below 1 for the usual time.</summary>
    public int Timeout = 15;

    /// <summary>Given the reply's bytes in the background, ahead of <see cref="SuccessHandler"/>.</summary>
    internal Action<byte[]>? ReadAhead;

    /// <summary>Runs when the message is dropped before it is sent.</summary>
    internal Action<NetFailure>? OnNotSent;

    public void Init()
    {
    }

    public void Release()
    {
        SuccessHandler = ErrorHandler = null;
        OnFailedAlertCallBack = OnNoNetworkAlertCallBack = OnCloseRetryCallBack = null;
        OnNotSent = null;
        ReadAhead = null;
        Content = Uuid = "";
        (MessageId, Timeout, RetryText) = (-1, 15, TextId.ConnectionLost);
        IsShowLoading = IsAutoHideLoading = IsCommonFailedAlert = true;
        IsLoadingShowBg = IsRetry = IsInTurn = IsHadNoNetWorkAlert = false;
    }
}
