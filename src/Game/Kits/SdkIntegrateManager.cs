using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Store;

namespace Brenvale.Game.Kits;

/// <summary>
/// Starts the kits in two stages: before the player's answer to the consent question only what collects nothing, after it the
/// game and everything else.
/// </summary>
public static class SdkIntegrateManager
{
    public const string hadReportTrackingResultKey = "hadReportTrackingResultKey";
    private const string TAG = "sdk_integrate_speeded_up";
    private static readonly AppLocal<bool> agreed = new();
    private static readonly AppLocal<bool> answered = new();
    private static readonly AppLocal<bool> startedAds = new();

    /// <summary>The player consented to tracking. False until the answer has come.</summary>
    public static bool isAgreedGdpr => agreed.Value;

    public static bool HadInitAdsManager() => startedAds.Value;

    /// <summary>The first stage; it ends with the question. The answer never comes inside this call: the start-up goes on first.</summary>
    public static void Initialize()
    {
        Log("SdkIntegrateManager.Initialize() init start");
        PellixUtils.Initialize();
        AdAutoTestHelper.Initialize(PELLIXIronSourceSetting.AD_AUTO_TEST_HELPER_OPEN);
        PellixGDPRUtils.onGDPRAgreeEvent.Add(PellixGDPRUtils_OnGDPRAgreeEvent);
        PellixGDPRUtils.Instance.showGDPRDialog(PellixGDPRUtils.Instance.Name);
        if (CNChannelTools.Instance.IsVandrelChannel())
        {
            PellixChinaPayUtils.onThirdPrivacyAgreeEvent.Add(PellixChinaPayUtils_onThirdPrivacyAgreeEvent);
        }

        Log("SdkIntegrateManager.Initialize() init finish");
    }

    /// <summary>The second stage, whatever the answer is. It runs once: a second answer counts from the next start on.</summary>
    public static void PellixGDPRUtils_OnGDPRAgreeEvent(bool agreed)
    {
        if (answered.Value) return;
        (answered.Value, SdkIntegrateManager.agreed.Value) = (true, agreed);
        if (agreed) ThinkingMgr.Instance.Start();
        InitOtherSDK(agreed, PELLIXTrackingAuthorizationStatus.NotDetermined);
    }

    /// <summary>Tells the publisher's kit who plays; the answer itself does not matter.</summary>
    public static void PellixChinaPayUtils_onThirdPrivacyAgreeEvent(bool agreed)
    {
        var (user, player) = (UserDataManager.Instance, PlayerDataManager.Instance);
        PellixChinaPayUtils.SubmitRoleData(Json.Write(new Dictionary<string, string>
        {
            ["userId"] = user.GetUserId(),
            ["userName"] = player.GetPlayerName(),
            ["isNewUser"] = player.IsNewUser.ToString(),
        }));
    }

    public static void HandleOnTrackingAuthorizationCompleted(PELLIXTrackingAuthorizationStatus status)
    {
        Log("HandleOnTrackingAuthorizationCompleted " + status);
        InitOtherSDK(isAgreedGdpr, status);
    }

    /// <summary>Starts the ads, once; they are told whether they may track the player.</summary>
    public static void InitAdsManager(bool isAgreedGDPRPolicy)
    {
        if (startedAds.Value) return;
        startedAds.Value = true;
        SDKSAdManager.Instance.Initialize(
            ReleaseChannelType.CN,
            isAgreedGDPRPolicy,
            KitSettings.AdAppKey,
            KitSettings.InterstitialAdUnit,
            KitSettings.RewardedVideoAdUnits);
    }

    public static void InitAdsManagerAfterAf() => InitAdsManager(isAgreedGdpr);

    public static void Log(string msg)
    {
        if (PELLIXIronSourceSetting.OPEN_DEBUG_LOG) Engine.Log.Info($"{TAG}  {msg}");
    }

    public static void LogWarning(string msg)
    {
        if (PELLIXIronSourceSetting.OPEN_DEBUG_LOG) Engine.Log.Warning($"{TAG}  {msg}");
    }

    public static void LogError(string msg)
    {
        if (PELLIXIronSourceSetting.OPEN_DEBUG_LOG) Engine.Log.Error($"{TAG}  {msg}");
    }

    private static void InitOtherSDK(bool agreed, PELLIXTrackingAuthorizationStatus status)
    {
        GameManager.Instance?.Init();
        if (agreed) InstallAttribution.Instance.Start();
        if (agreed) RangersAppLogUtils.Instance.InitSdk(KitSettings.RangersAppId, "mobile");
        ReportTrackingResult(status);
        if (!PELLIXIronSourceSetting.OPEN_AD_TEST_VIEW) InitAdsManager(agreed);
    }

    /// <summary>The system's tracking authorisation is reported once.</summary>
    private static void ReportTrackingResult(PELLIXTrackingAuthorizationStatus status)
    {
        if (status is not (PELLIXTrackingAuthorizationStatus.Denied or PELLIXTrackingAuthorizationStatus.Authorized)) return;
        if (UserDataManager.Instance.GetBoolean(hadReportTrackingResultKey)) return;
        UserDataManager.Instance.SetBoolean(hadReportTrackingResultKey, true);
        OstrelMgr.Instance.SendAfData(status == PELLIXTrackingAuthorizationStatus.Denied ? "af_NotAgreeIdfa" : "af_AgreeIdfa", "1");
    }
}
