using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>What the task screens say when a request cannot be sent or is refused.</summary>
internal static class TaskDialogs
{
    /// <summary>The network layer has already told of other failures. A reward that was granted before just reads as claimed.</summary>
    public static void TellRefusal(NetReply reply, Action? onClosed = null)
    {
        if (!reply.IsRefused || reply.Code == NetWorkErrorCode.DAILYTASK_REWARD_REPEAT_ERROR) return;
        var text = reply.Code == NetWorkErrorCode.DAILYTASK_REWARD_NOTMEET_ERROR
            ? Texts.Get(TextId.TaskNotFinished)
            : Texts.Failure(reply.Code);
        RequestDialogs.Tell(text, onClosed);
    }
}
