/*
 * Starts rewarded videos for AdsMgr and turns their events into its signals, reward types and
 * channel log entries. Show or ShowAsInterstitial asks SDKSAdManager for a video, and On then
 * takes each event and leads it to opening, closing, reward or failure. Three flags carry what has
 * happened from one event to the next, and Show clears them before it asks. The results are
 * written to the shared AdsMgr, where other code reads them.
 */
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Follows a rewarded video from the request to its reward or failure.</summary>
internal sealed class VideoShow(AdsMgr ads)
{
    private bool isRewardVideoAdOpen;
    private bool hasHandleShowFailed;
    private bool replacesInterstitial;

    private ChannelAdLog Channel => new("rewardedVideo", (int)ads.EnterRewardType);

    public bool Show(AdContext context)
    {
        (isRewardVideoAdOpen, hasHandleShowFailed, replacesInterstitial) = (false, false, false);
        if (!SDKSAdManager.Instance.ShowRewardedVideoAd(context)) return false;
        ads.Revenue.ClearRevenueDict();
        TellShown(true);
        ads.SinceAnyAd.Hold();
        return true;
    }

    public bool ShowAsInterstitial(AdContext context)
    {
        ads.EnterRewardType = WatchVideoRewardType.NONE;
        return replacesInterstitial = SDKSAdManager.Instance.ShowRewardedVideoAd(context);
    }

    public void On(AdEvent ad)
    {
        switch (ad.Step)
        {
            case AdStep.Opening:
                isRewardVideoAdOpen = true;
                Channel.Shown();
                if (replacesInterstitial) ads.InterstitialAdShowState.Raise(true);
                break;
            case AdStep.Click:
                Channel.Clicked();
                break;
            case AdStep.Closed:
                OnClosed();
                break;
            case AdStep.Rewarded:
                OnRewarded(ad.ShouldReward);
                break;
            // Must stand before the general failure case: once the video has opened, a failure
            // only sets the close type and raises no failed end.
            case AdStep.ShowFailed when isRewardVideoAdOpen:
                ads.CloseRewardType = ads.EnterRewardType;
                break;
            case AdStep.ShowFailed or AdStep.CanNotShow:
                OnShowException();
                break;
        }
    }

    private void OnClosed()
    {
        isRewardVideoAdOpen = false;
        TellShown(false);
        ads.CloseRewardType = ads.EnterRewardType;
        if (replacesInterstitial) ads.Interstitials.Close(AdsStyles.Video);
        ads.SinceAnyAd.Restart();
        // Cleared last, because the call to Close above depends on it.
        replacesInterstitial = false;
    }

    /// <summary>
    /// An earned reward sets CloseRewardType before VideoEnded is raised, so that listeners can
    /// read which reward it is for; afterwards the type falls back to NONE.
    /// </summary>
    private void OnRewarded(bool isEarned)
    {
        if (isEarned) ads.CloseRewardType = ads.EnterRewardType;
        ads.VideoEnded.Raise(isEarned);
        if (isEarned)
        {
            PlayerDataManager.Instance.SetAfData(addRewardAd: 1);
            OstrelMgr.Instance.SendDataByType(AfReportType.AfReport_Reward);
        }

        Channel.Ended(isEarned ? "success" : "skip");
        ads.CloseRewardType = WatchVideoRewardType.NONE;
    }

    /// <summary>
    /// Handles one failure per Show: if ShowFailed and CanNotShow both arrive, the second returns
    /// at the flag and VideoEnded is raised only once.
    /// </summary>
    private void OnShowException()
    {
        if (hasHandleShowFailed) return;
        hasHandleShowFailed = true;
        ads.CloseRewardType = ads.EnterRewardType;
        Channel.Ended("fail");
        ads.VideoEnded.Raise(false);
        TellShown(false);
        ads.SinceAnyAd.Restart();
        ads.CloseRewardType = WatchVideoRewardType.NONE;
    }

    public void TellShown(bool isShown)
    {
        ads.WatchVideoShowState.Raise(isShown);
        ads.WatchVideoShow.Raise(isShown);
    }
}
