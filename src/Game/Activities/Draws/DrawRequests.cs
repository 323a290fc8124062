using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Sends the messages of a gacha, and tells the player of every outcome but success.</summary>
public static class DrawRequests
{
    extension(IDrawActivity activity)
    {
        /// <summary>Offers to send the same request again after a failure. Exactly one of the two callbacks runs in the end.</summary>
        /// <param name="onFailed">Gets the last reply after its dialog was closed. The end dialog leads away by itself.</param>
        /// <param name="onTooPoor">Replaces the dialog for missing goods.</param>
        /// <param name="onAnswered">Runs at each reply, before any dialog about it, and when nothing was sent.</param>
        /// <param name="offersRetry">False for a request that the player has not made, and need not hear of when it is lost.</param>
        public void Request<TData>(
            int message, object? request, Action<TData> onOk, Action<NetReply<TData>>? onFailed = null,
            Action? onTooPoor = null, Action? onAnswered = null, bool showLoading = true, bool offersRetry = true,
            GoodsScenes? scenes = null)
        {
            if (!activity.IsRunning)
            {
                onAnswered?.Invoke();
                activity.ShowEnded();
                return;
            }

            LostReplies.CatchUp();

            NetWorkManager.Instance.Send<TData>(message, request, OnReply, ActivityDialogs.Quiet with
            {
                ShowLoading = showLoading,
                Scenes = scenes,
            });

            void OnReply(NetReply<TData> reply)
            {
                onAnswered?.Invoke();
                if (reply.IsOk) onOk(reply.Data);
                else if (activity.Setup.EndCodes.Contains(reply.Code)) activity.ShowEnded();
                else if (activity.Setup.QuietCodes.Contains(reply.Code) || AdPropsUsePanel.Explains(reply)) onFailed?.Invoke(reply);
                else if (reply.Code == NetWorkErrorCode.USER_RESOURCE_NOTENOUGH)
                    TellTooPoor(activity.Setup.Ticket, onTooPoor, () => onFailed?.Invoke(reply));
                else if (offersRetry || reply.IsRefused) ActivityDialogs.Accept(reply, () => onFailed?.Invoke(reply));
                else onFailed?.Invoke(reply);
            }
        }
    }

    private static void TellTooPoor(GoodsType ticket, Action? onTooPoor, Action onClosed)
    {
        if (onTooPoor is null) ActivityDialogs.Tell(GoodItemsManager.Instance.TooFew(ticket), onClosed);
        else onTooPoor();
    }
}
