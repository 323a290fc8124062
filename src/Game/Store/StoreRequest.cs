using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>The form that all messages of the store share: refusals reach the listeners as replies, with their code.</summary>
internal static class StoreRequest
{
    /// <summary>For what the player has chosen: without an answer the player is asked to try again.</summary>
    public static SendOptions Chosen => Quiet with { OfferRetry = true, RetryText = TextId.NoConnection };

    /// <summary>Shows the loading panel and no dialog.</summary>
    public static SendOptions Quiet => new() { AlertOnFailure = false };

    /// <param name="onReply">Given null when no readable answer came.</param>
    public static void Send<TReply, TData>(int messageId, object? request, SendOptions options, Action<TReply?> onReply)
        where TReply : MessageDataTemplate<TData>, new() => NetWorkManager.Instance.Send<TData>(
            messageId,
            request ?? new { },
            reply => onReply(reply.IsOk || reply.IsRefused ? new TReply { code = reply.Code, data = reply.Data } : null),
            options);

    /// <summary>Raises a signal with SUCCESS and the reply, or with FAILED when there is none.</summary>
    public static void Announce<TReply>(this Signal<RemoteCallBackState, TReply?> answered, TReply? reply)
        where TReply : class => answered.Raise(reply is null ? RemoteCallBackState.FAILED : RemoteCallBackState.SUCCESS, reply);
}
