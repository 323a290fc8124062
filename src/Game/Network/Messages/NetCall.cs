using System.Text;
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>One typed request: fills in a <see cref="NetMessageData"/> and turns each of its outcomes into a reply.</summary>
internal sealed class NetCall<TData>(int messageId, object? request, Action<NetReply<TData>>? onReply, SendOptions options, bool needsData)
{
    private readonly string content = request is null ? "" : JsonSerializer.Serialize(request, request.GetType(), WireJson.Options);
    private string uuid = "";
    private bool isRepeatedClaim;
    private object? account;
    private AccountSession? login;
    private FailureDialogs? questions;
    private NetReply<TData>? readAhead;

    private bool IsInTurn => options.InTurn || typeof(TData).IsAssignableTo(typeof(IGoodsTotals));

    public void Send()
    {
        (account, login) = (AccountValues.Current, App.Current.Get<ServerSdk>().Session);
        questions = CurrencyVerificationManager.Instance.Dialogs;
        if (uuid == "") ChooseUuid();
        var message = ObjectPool<NetMessageData>.Instance.Get();
        message.MessageId = messageId;
        message.Content = content;
        message.Uuid = uuid;
        message.Timeout = options.TimeoutSeconds;
        message.IsShowLoading = options.ShowLoading;
        message.IsLoadingShowBg = options.DimScreen;
        message.IsAutoHideLoading = options.HideLoading ?? options.ShowLoading;
        message.IsCommonFailedAlert = options.AlertOnFailure;
        message.IsRetry = options.OfferRetry;
        message.RetryText = options.RetryText;
        message.IsInTurn = IsInTurn;
        message.IsHadNoNetWorkAlert = options.AlertWithoutNetwork;
        message.OnFailedAlertCallBack = message.OnNoNetworkAlertCallBack = options.OnAlertClosed;
        message.ReadAhead = ReadAhead;
        message.SuccessHandler = Receive;
        message.ErrorHandler = text => Fail(NetFailure.Connection, text);
        message.OnCloseRetryCallBack = () => Fail(NetFailure.Connection);
        message.OnNotSent = reason => Fail(reason);
        NetWorkManager.Instance.Send(message);
    }

    private void ChooseUuid()
    {
        var lostClaim = LostClaims.UuidOf(messageId, content);
        isRepeatedClaim = lostClaim is not null;
        uuid = lostClaim ?? options.Uuid ?? U2Utils.GetGuid();
    }

    private void Receive(string text)
    {
        if (NetWorkManager.Instance.LosesReplyTo(messageId))
        {
            Fail(NetFailure.Connection);
            return;
        }

        // What one account was told must not reach another.
        if (account != AccountValues.Current)
        {
            Fail(NetFailure.Connection);
            return;
        }

        NetReply<TData> reply;
        try
        {
            reply = readAhead ?? Read(Encoding.UTF8.GetBytes(text));
        }
        catch (JsonException error)
        {
            Log.Error($"The reply to message {messageId} cannot be read: {error.Message}");
            void Tell() => Fail(NetFailure.Unreadable, error.Message);
            if (options.OfferRetry) questions!.Ask(Texts.Get(options.RetryText), Send, Tell, Texts.Get(TextId.Retry));
            else if (options.AlertOnFailure) RequestDialogs.TellAfter(Tell, Texts.Get(TextId.RequestFailed), options.OnAlertClosed);
            else Tell();
            return;
        }

        if (reply.Code == AccountCode.StaleLogin) EndLogin();
        Deliver(reply);
    }

    /// <summary>Another device has opened the account. The player is asked about that, and told nothing of single requests.</summary>
    private void EndLogin()
    {
        App.Current.Get<ServerSdk>().EndSession(login);
        questions!.End();
    }

    /// <summary>A reply that can't be read now is read again in its frame, which tells the reason.</summary>
    private void ReadAhead(byte[] text)
    {
        readAhead = null;
        try
        {
            readAhead = Read(text);
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
        }
    }

    private NetReply<TData> Read(byte[] text)
    {
        var envelope = JsonSerializer.Deserialize<Envelope>(text, WireJson.Options) ?? throw new JsonException("The reply is null.");
        var isOk = envelope.code == NetWorkErrorCode.OK;
        var data = isOk && needsData ? ReadData<TData>(envelope) : TryReadData<TData>(envelope);
        return new()
        {
            Failure = isOk ? NetFailure.None : NetFailure.Refused,
            Code = envelope.code,
            Message = envelope.message ?? "",
            Data = data,
            Totals = [.. envelope.sideTotals ?? [], .. (data as IGoodsTotals)?.changeItemList ?? ReadCorrection(envelope)],
            Resend = Send,
        };
    }

    /// <summary>Some refusals list the true counts of the goods that were short.</summary>
    private static List<CBagItem> ReadCorrection(Envelope envelope)
    {
        if (envelope.code is not (NetWorkErrorCode.USER_RESOURCE_NOTENOUGH or NetWorkErrorCode.Arnea_WEEK_REWARDED)) return [];

        var counts = TryReadData<List<GoodsSynInitItem>>(envelope) ?? [];
        return counts.ConvertAll(count => new CBagItem { itemId = count.type, itemNum = count.values });
    }

    private static T ReadData<T>(Envelope envelope) =>
        (envelope.data ?? throw new JsonException("The reply has no data.")).Deserialize<T>(WireJson.Options)!;

    private static T? TryReadData<T>(Envelope envelope)
    {
        try
        {
            return envelope.data is null ? default : ReadData<T>(envelope);
        }
        catch (JsonException)
        {
            // A refusal may carry data of another shape; its code is what counts.
            return default;
        }
    }

    private void Fail(NetFailure failure, string message = "") => Deliver(new() { Failure = failure, Message = message, Resend = Send });

    /// <summary>New counts and what the callback stores survive a kill together or not at all.</summary>
    private void Deliver(NetReply<TData> reply)
    {
        // The server may have carried out what it could not answer, and have paid something beside it.
        if (reply.Failure is NetFailure.Connection or NetFailure.Unreadable) NoteLost();
        if (reply.Code != NetReply.NoCode) LostClaims.Forget(messageId);
        if (reply.Totals.Count == 0) Answer(reply);
        else App.Current.Get<ServerSdk>().SaveTogether(() =>
        {
            GoodsTotals.Adopt(reply.Totals, options.Scenes);
            Answer(reply);
        });

        // Another change that is under way may already be part of them, or not yet. A repeated claim is told those of its first booking.
        if (reply.Totals.Count > 0 && (!IsInTurn || isRepeatedClaim)) LostReplies.Note();
        NetWorkManager.OnReplied.Raise(request, reply);
    }

    private void NoteLost()
    {
        LostReplies.Note();
        LostClaims.Note(messageId, content, uuid);
    }

    private void Answer(NetReply<TData> reply)
    {
        if (options.Owner is not { IsDestroyed: true }) onReply.Raise(reply);
    }

    private sealed record Envelope(int code, string? message = null, JsonElement? data = null, List<CBagItem>? sideTotals = null);
}
