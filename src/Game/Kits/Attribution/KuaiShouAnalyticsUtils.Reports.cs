using System.Collections;
using System.Globalization;
using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>
/// The question to the attribution service, and the reports that may follow from its answer. What fails waits for the next start.
/// </summary>
public sealed partial class KuaiShouAnalyticsUtils
{
    private const string Question = "/X3attribution/getPublicInfo";
    private const int Activation = 1;
    private const int Registration = 2;
    private const int Purchase = 3;

    private string _reportUrl = "";
    private string _callbackStr = "";
    private long _activedTime;

    /// <summary>Asks which platform brought the player. Device identifiers leave it only with the player's consent.</summary>
    public void ReportThirdPlatformActivate()
    {
        if (SdkIntegrateManager.isAgreedGdpr) StartRoutine(AskWhoBroughtThePlayer());
    }

    public void TryReportKuaiShouRegister()
    {
        if (!UserChannel.IsCanReportRegisterEvent()) return;
        StartRoutine(ReportEvent(Registration, _activedTime < 1 ? U2TimeUtils.GetTimeStamp() : _activedTime, 0));
    }

    public void TryReportKuaiShouPurchase(float purchaseAmount)
    {
        if (UserChannel.IsRegisteredAtKuaiShou && _callbackStr != "") ReportEventToKuaiShou(Purchase, purchaseAmount);
    }

    public void ReportEventToKuaiShou(int eventType, float purchaseAmount) =>
        StartRoutine(ReportEvent(eventType, U2TimeUtils.GetTimeStamp(), purchaseAmount));

    internal void Take(KuaiShouResData answer)
    {
        if (answer is not { code: 200, data: { } data })
        {
            if (answer.code == 200 || !UserChannel.HadOaidError || !UserChannel.IsNew) JudgeIsCnNormalChannel();
        }
        else if (data.type == 2) GetKuaiShouSuccessInfo(data);
        else if (data.type == 3) SigmobAnalyticsUtils.Instance.GetSigmobConvertSuccessInfo(data);
        else JudgeIsCnNormalChannel();

        UserChannel.EndSearch();
    }

    private static string Hash(string mark) => mark == "" ? "" : U2Utils.EncryptMd5(mark, Encoding.UTF8, false);

    private string Describe() => Json.Write(new
    {
        type = UserChannel.GetBeforeRegisteredFromPlatformType(),
        device = 1,
        idfaMD5 = "",
        macMD5 = Hash(GetMacAddress()),
        imeiMD5 = Hash(GetIMEI()),
        androidId2 = Hash(PellixNativeUtil.Instance.getAndroidId()),
        oaId = Oaid,
        oaId2 = Hash(Oaid),
        fingerprintTime = "",
        ua = "",
        ip = "",
    });

    private IEnumerator AskWhoBroughtThePlayer()
    {
        var host = KitSettings.AttributionService is { Length: > 0 } service ? service : HttpUrlConfig.ApiRoot;
        using var request = WebRequest.Post(host + Question, Describe());
        request.Headers["gameid"] = KeepAccountSDKDataManagerNew.GAME_ID;
        request.ContentType = "application/json; charset=utf-8";
        JudgeOaidIsOk();
        yield return request.Send();

        if (!request.HasFailed && Json.TryRead<KuaiShouResData>(request.Text, out var answer))
        {
            Take(answer);
            yield break;
        }

        Log.Info("GetThirdPlatformInfo failed:" + request.Error);
        UserChannel.NoteFailedTry();
    }

    private void GetKuaiShouSuccessInfo(KuaiShouMsgData data)
    {
        _activedTime = data.time;
        (_reportUrl, _callbackStr) = Split(data.callback);

        switch (data.status)
        {
            case 1 when _callbackStr != "" && UserChannel.IsCanReportActiveToKuaishou():
                UserChannel.Decide(UserChannel.KuaiShou);
                StartRoutine(ReportEvent(Activation, _activedTime, 0));
                break;
            case 2 when UserChannel.IsCanReportChannelToKuaishou():
                UserChannel.Decide(UserChannel.KuaiShouChannel);
                break;
            case 1 or 2:
                JudgeIsCnNormalChannel();
                break;
        }
    }

    /// <summary>The URL without its query, and the callback parameter; nothing for an invalid URL.</summary>
    private static (string Url, string Callback) Split(string address)
    {
        const string mark = "callback=";
        var (questions, callback) = (address.IndexOf('?'), address.IndexOf(mark, StringComparison.Ordinal));
        if (questions < 0 || callback < 0 || !Device.IsWebAddress(address)) return ("", "");
        return (address[..questions], address[(callback + mark.Length)..]);
    }

    private IEnumerator ReportEvent(int eventType, long time, float purchaseAmount)
    {
        var amount = purchaseAmount > 0 ? string.Create(CultureInfo.InvariantCulture, $"&purchase_amount={purchaseAmount}") : "";
        using var request = WebRequest.Get($"{_reportUrl}?event_type={eventType}&event_time={time}{amount}&callback={_callbackStr}");
        yield return request.Send();

        var result = request.HasFailed ? request.Error : UserDataManager.ToText(Json.ReadMap(request.Text)?.GetValueOrDefault("result"));
        if (result != "1") Log.Info("GetKuaiShouInfo failed:" + result);
        else if (eventType == Activation) TryReportKuaiShouRegister();
        else if (eventType == Registration) UserChannel.RegisterAtKuaiShou();
    }
}
