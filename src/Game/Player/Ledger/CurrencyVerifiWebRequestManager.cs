using System.Collections;
using System.Runtime.CompilerServices;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Posts to the server's fixed endpoints for goods, and hands out the uuids by which it recognises a repeated request.</summary>
public sealed class CurrencyVerifiWebRequestManager : InnerSingleton<CurrencyVerifiWebRequestManager>
{
    public const string GUIDKEY = "CURRENT_BUSINESSGUID_KEY_";

    private const int TimeoutSeconds = 30;
    private const int Failed = -1;

    private static readonly StoredText newestUuid = new(GUIDKEY, KeyStore.Account);

    private readonly Dictionary<(string File, string Member), string> uuids = [];
    private int coveredRequests;
    private bool ownsLoadingPanel;

    /// <summary>A request is under way behind the loading panel.</summary>
    public bool isSendLoading => coveredRequests > 0;

    /// <summary>A new uuid, or for a retry the one that the calling method got last.</summary>
    public string GetGuid(bool retry, [CallerFilePath] string file = "", [CallerMemberName] string member = "")
    {
        if (!retry) return uuids[(file, member)] = newestUuid.Value = U2Utils.GetGuid();
        return uuids.GetValueOrDefault((file, member)) ?? (newestUuid.Value is not "" and var newest ? newest : U2Utils.GetGuid());
    }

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

    /// <summary>Posts a record. Nobody is called back without a network, or while <see cref="isSendLoading"/>.</summary>
    /// <param name="onFinish">Given the reply's text when the request was carried out, now or earlier.</param>
    public void PostMsgMonetarySyncToServer(
        object record, Action<string>? onFinish, Action<int>? onFailure, string url, bool retry, bool isLoading = false)
    {
        if (isSendLoading || TellIfOffline()) return;

        if (isLoading) OpenLoading(true);
        Post(url, record, GetGuid(retry, member: url), reply =>
        {
            if (isLoading) OpenLoading(false);
            if (reply.Code is NetWorkErrorCode.OK or (>= NetWorkErrorCode.VIP_REWARD_FAIL and <= NetWorkErrorCode.USER_REQUEST_REPEAT))
                onFinish?.Invoke(reply.Text);
            else
                onFailure?.Invoke(Failed);
        });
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

            onReply(isLoggedIn ? VerifiedReply.Of(request) : VerifiedReply.NotLoggedIn);
        }
    }
}
