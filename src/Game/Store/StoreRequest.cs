using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>The form that all messages of the store share: refusals reach the listeners as replies, with their code.</summary>
internal static class StoreRequest
{
    /// <summary>Shows the loading panel and no dialog.</summary>
    /// <param name="isRetry">Takes the uuid that the calling method used last, so the server books the request once.</param>
    public static SendOptions Options(bool isRetry, [System.Runtime.CompilerServices.CallerMemberName] string caller = "") =>
        new() { AlertOnFailure = false, Uuid = CurrencyVerifiWebRequestManager.Instance.GetGuid(isRetry, member: caller) };

    /// <param name="onReply">Given null when no readable answer came.</param>
    public static void Send<TReply, TData>(int messageId, object? request, SendOptions options, Action<TReply?> onReply)
        where TReply : MessageDataTemplate<TData>, new() => NetWorkManager.Instance.Send<TData>(
            messageId,
            request ?? new { },
            reply => onReply(reply.IsOk || reply.IsRefused ? new TReply { code = reply.Code, data = reply.Data } : null),
            options);

    /// <summary>Raises an event with SUCCESS and the reply, or with FAILED when there is none.</summary>
    public static void Announce<TReply>(this Signal<RemoteCallBackState, TReply?> answered, TReply? reply)
        where TReply : class => answered.Raise(reply is null ? RemoteCallBackState.FAILED : RemoteCallBackState.SUCCESS, reply);
}
