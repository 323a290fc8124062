using System.Collections;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>For the few requests that are no numbered messages, and so have no uuid, loading panel or dialogs.</summary>
public static class PlainRequest
{
    /// <summary>The reply is null without a login, without a connection, and when it can't be read.</summary>
    public static IEnumerator Send<TData>(WebRequest request, Action<MessageDataTemplate<TData>?> onReply)
    {
        using var sent = request;
        sent.ContentType = "application/json; charset=utf-8";
        if (!LoginHeaders.AddTo(sent))
        {
            onReply(null);
            yield break;
        }

        yield return sent.Send();
        var hasCode = !sent.HasFailed && Json.ReadMap(sent.Text)?.ContainsKey("code") == true;
        onReply(hasCode && Json.TryRead<MessageDataTemplate<TData>>(sent.Text, out var reply) ? reply : null);
    }
}
