using System.Collections;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Posts to the server's fixed endpoints for goods.</summary>
public sealed class CurrencyVerifyWebRequestManager : InnerSingleton<CurrencyVerifyWebRequestManager>
{
    private const int TimeoutSeconds = 30;

    private int coveredRequests;
    private bool ownsLoadingPanel;

    /// <summary>A request is under way behind the loading panel.</summary>
    public bool IsSendLoading => coveredRequests > 0;

    /// <summary>Call it in pairs. The panel closes after the last request, and only if one of them opened it.</summary>
    public void OpenLoading(bool isOpen)
    {
        var ui = UIManager.Instance;
        coveredRequests = Math.Max(coveredRequests + (isOpen ? 1 : -1), 0);
        if (isOpen && !ui.IsOpenPanel(GameState.Loading))
        {
            ownsLoadingPanel = true;
            ui.ShowUI(GameState.Loading)?.Get<LoadingPanel>()?.AppearLate();
        }
        else if (coveredRequests == 0 && ownsLoadingPanel)
        {
            ownsLoadingPanel = false;
            ui.HideUI(GameState.Loading);
        }
    }

    /// <summary>Posts a record. Nobody is called back without a network, or while <see cref="IsSendLoading"/>.</summary>
    /// <param name="onFinish">Given the reply's text when the request was carried out, now or earlier.</param>
    /// <param name="onFailure">Given a way to send it again with the same uuid, so that the server counts it once.</param>
    public void PostMsgMonetarySyncToServer(
        object record, Action<string>? onFinish, Action<Action>? onFailure, string url, bool isLoading = false)
    {
        var uuid = U2Utils.GetGuid();
        Send();

        void Send()
        {
            if (IsSendLoading || TellIfOffline()) return;

            if (isLoading) OpenLoading(true);
            Post(url, record, uuid, Receive);
        }

        void Receive(VerifiedReply reply)
        {
            if (isLoading) OpenLoading(false);
            if (reply.Code is NetWorkErrorCode.OK or (>= NetWorkErrorCode.VIP_REWARD_FAIL and <= NetWorkErrorCode.USER_REQUEST_REPEAT))
                onFinish?.Invoke(reply.Text);
            else
                onFailure?.Invoke(Send);
        }
    }

    /// <summary>True, after telling the player, when the device has no network.</summary>
    internal static bool TellIfOffline(Action? onRead = null)
    {
        if (App.Current.Get<Device>().IsOnline) return false;

        RequestDialogs.Tell(Texts.Get(TextId.NoNetwork), onRead);
        return true;
    }

    internal static void Post(string url, object record, string uuid, Action<VerifiedReply> onReply)
    {
        NetWorkManager.Instance.StartRoutine(Steps());

        IEnumerator Steps()
        {
            using var request = WebRequest.Post(url, Json.Write(record));
            request.ContentType = "application/json; charset=utf-8";
            request.TimeoutSeconds = TimeoutSeconds;
            var isLoggedIn = LoginHeaders.AddTo(request);
            request.Headers[NetHeaders.Uuid] = uuid;
            request.Headers["channel"] = $"{PlayerDataManager.Instance.GetChannelID()}";
            yield return isLoggedIn ? request.Send() : null;

            var reply = isLoggedIn ? VerifiedReply.Of(request) : VerifiedReply.NotLoggedIn;
            if (reply.HasSideTotals) LostReplies.Note();
            onReply(reply);
        }
    }
}
