namespace Brenvale.Game.Activities.Hub;

/// <summary>Sends the requests of a timed activity.</summary>
internal static class ActivityRequests
{
    /// <summary>Asks the server, unless the activity has ended: then the player is told so and led home.</summary>
    public static void Ask<T>(
        this CalendarActivity activity, int message, object request, Action<NetReply<T>> onReply, GoodsScenes? scenes = null)
    {
        if (activity.IsActivated()) NetWorkManager.Instance.Send(message, request, onReply, ActivityDialogs.Quiet with { Scenes = scenes });
        else ActivityDialogs.ShowEnded();
    }
}
