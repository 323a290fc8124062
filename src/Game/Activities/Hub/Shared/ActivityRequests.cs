namespace Brenvale.Game.Activities.Hub;

/// <summary>Sends the requests of a timed activity.</summary>
internal static class ActivityRequests
{
    /// <summary>Asks the server, unless the activity has ended: then the player is told so and led home.</summary>
    public static void Ask<T>(
        this CalendarActivity activity, int message, object request, Action<NetReply<T>> onReply, GoodsScenes? scenes = null)
    {
        if (activity.IsActived()) Send(message, request, onReply, ActivityDialogs.Quiet with { Scenes = scenes });
        else ActivityDialogs.ShowEnded();
    }

    /// <summary>A purchase's counts reach the server first, or the reply would take its goods away again.</summary>
    public static void Send<T>(int message, object request, Action<NetReply<T>> onReply, SendOptions options) =>
        CurrencyVerificationManager.Instance.Queue.Enqueue(done =>
        {
            done();
            NetWorkManager.Instance.Send(message, request, onReply, options);
        });
}
