using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Ads;

/// <summary>Shows ads.</summary>
public sealed class AdsMgr : InnerSingleton<AdsMgr>
{
    /// <summary>Raised with true when an ad fills the screen and with false when it is over.</summary>
    [Pending("ads")]
    public Action<bool>? InterstitialAdShowState;

    [Pending("ads")]
    public Action<bool>? WatchVideoShow;

    [Pending("ads")]
    public void ShowBannerAd() { }

    [Pending("ads")]
    public void HiddenBannnerAd() { }

    [Pending("ads")]
    public float GetAdaptiveBannerHeight() => 0;

    /// <summary>Raised with true when a rewarded video starts and with false when it is over, or fails.</summary>
    [Pending("ads")]
    public Action<bool>? WatchVideoShowState;

    [Pending("ads")]
    public void Init()
    {
    }

    [Pending("ads")]
    public void ShowInterstitialAd(InterstitialScene scene1)
    {
    }

    public const string rewardAfBaseKey = "ad_reward";

    /// <summary>The player chose an ad ticket, which the feature's reward request has to charge.</summary>
    public bool IsNeedCostAdTicket;

    /// <summary>The kind of the video that is running.</summary>
    public WatchVideoRewardType EnterRewardType;

    /// <summary>The kind of the video whose success is being posted.</summary>
    public WatchVideoRewardType CloseRewardType;

    /// <summary>Whether videos pay (true), fail (false) or are not available (null).</summary>
    internal bool? VideoOutcome { get; set; } = true;

    public bool checkRewardedVideoAdIsReady() => VideoOutcome is not null;

    /// <summary>Plays an empty video, which ends a moment later.</summary>
    public bool ShowRewardVideoAd(long scene1, int cid, int completion, int retry_show)
    {
        if (VideoOutcome is not { } pays) return false;
        WatchVideoShowState?.Invoke(true);
        WatchVideoShow?.Invoke(true);
        Animate.Call(0.2f, () =>
        {
            WatchVideoShowState?.Invoke(false);
            WatchVideoShow?.Invoke(false);
            CloseRewardType = EnterRewardType;
            NotificationMgr.Instance.PostNotification(null, pays ? "On_WatchVideo_Successed" : "On_WatchVideo_Failed");
            CloseRewardType = WatchVideoRewardType.NONE;
        });
        return true;
    }

    public float GetAdRevenueValue(AdsStyles adStyle) => 0;

    public void ReportAdRevenue()
    {
    }

    public void SendAfInfo(string baseKey, int iScene)
    {
    }

    [Pending("ads")]
    public void AfterCloudDataLoaded()
    {
    }

    [Pending("ads")]
    public void UpdateInterstitialShowCfgDatas(List<InterstitialShowCfgData> rules)
    {
    }
}
