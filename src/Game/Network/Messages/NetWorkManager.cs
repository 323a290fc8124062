using System.Collections;
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>
/// Sends messages to the game server and tells the player when that fails. What a reply's code means is up to the sender.
/// </summary>
public sealed class NetWorkManager : KeptSingleton<NetWorkManager>
{
    internal const int AnyMessage = -1;

    private const int UsualTimeout = 15;
    private const int UnknownVersion = 1_000_000;
    private static readonly AppLocal<Signal<object?, NetReply>> replied = new(() => new());
    private const int VersionParts = 4;
    private bool isInitResourceLoaded;
    private int waiting;
    private int covering;

    /// <summary>Raised with each typed request and its outcome, after the sender's callback.</summary>
    public static Signal<object?, NetReply> OnReplied => replied.Value;

    /// <summary>The URL prefix of every message.</summary>
    public string GlobalURL => HttpUrlConfig.ApiRoot + "/checkorder/";

    /// <summary>True while a reply is on its way.</summary>
    public bool IsWaiting => waiting > 0;

    /// <summary>Set by <see cref="NetworkDebugOptions.LoseReplyTo"/>.</summary>
    internal int LostReplyId { get; set; }

    /// <summary>Whether the server has been asked, since the last login, for what the player owns.</summary>
    public bool HadInitResourceLoaded() => isInitResourceLoaded;

    /// <summary>Empty for a message that is never sent.</summary>
    public string GetApiByMessageId(int messageId) => NetMessagePaths.Of(messageId);

    /// <summary>The number of the release channel.</summary>
    public int GetChannelID() => PlayerDataManager.Instance.GetChannelID();

    /// <summary>The game's version as one number: 2.0.1 is 2010.</summary>
    public int GetCurrentVersionNum()
    {
        var parts = App.Current.Get<Device>().AppVersion.Split('.');
        var digits = string.Concat(parts) + new string('0', Math.Max(VersionParts - parts.Length, 0));
        return parts is not [""] && int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? number
            : UnknownVersion;
    }

    /// <summary>Sends a request record, or null for none. <paramref name="onReply"/> runs exactly once, whatever happens.</summary>
    public void Send<TData>(int messageId, object? request, Action<NetReply<TData>> onReply, SendOptions? options = null) =>
        new NetCall<TData>(messageId, request, onReply, options ?? new(), needsData: true).Send();

    /// <summary>Sends a message whose reply is only a result code.</summary>
    public void Send(int messageId, object? request, Action<NetReply>? onReply = null, SendOptions? options = null) =>
        new NetCall<object>(messageId, request, onReply, options ?? new(), needsData: false).Send();

    /// <summary>Sends a message, which belongs to this class from now on. Its handlers tell the outcome.</summary>
    public void Send(NetMessageData messageData)
    {
        if (messageData.IsHadNoNetWorkAlert && !App.Current.Get<Device>().IsOnline)
        {
            var onRead = messageData.OnNoNetworkAlertCallBack;
            RequestDialogs.TellAfter(() => Drop(messageData, NetFailure.NoNetwork), Texts.Get(TextId.NoNetwork), onRead);
            return;
        }

        Cover(messageData);
        if (!messageData.IsInTurn)
        {
            StartRoutine(Run(messageData));
            return;
        }

        // What one account has sent must not count for another.
        var account = AccountValues.Current;
        CurrencyVerificationManager.Instance.Queue.Enqueue(done =>
        {
            if (account == AccountValues.Current)
            {
                StartRoutine(Run(messageData, done));
                return;
            }

            Uncover(messageData);
            Drop(messageData, NetFailure.NotLoggedIn);
            done();
        });
    }

    private IEnumerator Run(NetMessageData message, Action? onAnswered = null)
    {
        var isLoadingPlayer = message.MessageId == NetMessageId.PLAYER_GOODS_GOBAL;
        if (isLoadingPlayer) isInitResourceLoaded = false;

        var url = GlobalURL + GetApiByMessageId(message.MessageId);
        using var request = WebRequest.Post(url, message.Content);
        if (!LoginHeaders.AddTo(request))
        {
            Log.Warning("<color=red>Userinfo is error</color>");
            Uncover(message);
            Drop(message, NetFailure.NotLoggedIn);
            onAnswered?.Invoke();
            yield break;
        }

        var questions = CurrencyVerificationManager.Instance.Dialogs;
        AddHeaders(request, message);
        NetLog.Sent(url, message.Content);
        waiting++;
        yield return request.Send();
        waiting--;
        isInitResourceLoaded |= isLoadingPlayer;
        Uncover(message);
        try
        {
            Finish(message, request, questions);
        }
        finally
        {
            // No dialog about the reply holds up the others.
            onAnswered?.Invoke();
        }
    }

    /// <summary>The panel takes the taps from the start, also while the message waits for its turn.</summary>
    private void Cover(NetMessageData message)
    {
        if (!message.IsShowLoading) return;

        UIManager.Instance.ShowUIWithInputData(GameState.NetLoadingPanel, UIGroup.SECOND, message.IsLoadingShowBg);
        if (message.IsAutoHideLoading) covering++;
    }

    /// <summary>Another message may still wait behind the panel, such as a purchase that must not be made twice.</summary>
    private void Uncover(NetMessageData message)
    {
        if (message is { IsShowLoading: true, IsAutoHideLoading: true }) covering--;
        if (message.IsAutoHideLoading && covering == 0) UIManager.Instance.HideUI(GameState.NetLoadingPanel);
    }

    private void AddHeaders(WebRequest request, NetMessageData message)
    {
        request.ContentType = "application/json; charset=utf-8";
        request.ReadAhead = message.ReadAhead;
        request.TimeoutSeconds = message.Timeout > 0 ? message.Timeout : UsualTimeout;
        request.Headers["channel"] = GetChannelID().ToString(CultureInfo.InvariantCulture);
        request.Headers["version"] = GetCurrentVersionNum().ToString(CultureInfo.InvariantCulture);
        request.Headers["svrversion"] = NetMessageData.ServerVersion.ToString(CultureInfo.InvariantCulture);
        if (message.Uuid != "") request.Headers[NetHeaders.Uuid] = message.Uuid;
    }

    private void Finish(NetMessageData message, WebRequest request, FailureDialogs questions)
    {
        if (request.HasFailed) NetLog.Failed(message.MessageId, request.Error);
        else NetLog.Received(message.MessageId, request.Text);

        if (message.IsRetry && (request.HasFailed || LosesReplyTo(message.MessageId)))
        {
            AskToRetry(message, questions);
            return;
        }

        try
        {
            if (request.HasFailed) OnFailed(message, request);
            else message.SuccessHandler?.Invoke(request.Text);
        }
        finally
        {
            GiveBack(message);
        }
    }

    /// <summary>Whether this reply is the one that <see cref="NetworkDebugOptions.LoseReplyTo"/> drops.</summary>
    internal bool LosesReplyTo(int messageId)
    {
        if (LostReplyId != messageId && LostReplyId != AnyMessage) return false;

        LostReplyId = 0;
        return true;
    }

    private static void OnFailed(NetMessageData message, WebRequest request)
    {
        if (message.ErrorHandler is null) return;

        var text = $"{Texts.Get(TextId.ConnectionLost)}\n\n<size=20><color=#595352>{request.Error}</color></size>";
        void Fail() => message.ErrorHandler(text);
        if (message.IsCommonFailedAlert) RequestDialogs.TellAfter(Fail, text, message.OnFailedAlertCallBack);
        else Fail();
    }

    private void AskToRetry(NetMessageData message, FailureDialogs questions) => questions.Ask(
        Texts.Get(message.RetryText),
        () => Send(message),
        () =>
        {
            message.OnCloseRetryCallBack?.Invoke();
            GiveBack(message);
        },
        Texts.Get(TextId.Retry));

    private static void Drop(NetMessageData message, NetFailure reason)
    {
        var onNotSent = message.OnNotSent;
        GiveBack(message);
        onNotSent?.Invoke(reason);
    }

    private static void GiveBack(NetMessageData message) => ObjectPool<NetMessageData>.Instance.Release(message);
}
