/*
 * Starts an interstitial and turns the network's later reports into signals, counts and
 * statistics. Show notes the scene, stops both intervals and clears the old revenue; On then takes
 * the reports that AdsMgr hands over, and Close books the finished ad. Native ads share On and
 * Close, but clicks, failures and channel reports are handled for interstitials only.
 */
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Ads;

/// <summary>Follows an interstitial, or the ad in its place, from the request to its close.</summary>
internal sealed class InterstitialShow(AdsMgr ads)
{
    /// <summary>
    /// True from an accepted request until the ad opens or fails, so that a ShowFailed at another
    /// time does not raise InterstitialClosed.
    /// </summary>
    private bool isWaitingToOpen;

    public InterstitialScene Scene { get; private set; } = InterstitialScene.None;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private ChannelAdLog Channel => new("interstitial", (int)Scene);

    public bool Show(InterstitialScene scene)
    {
        // A refusal here leaves the scene and the intervals alone, whereas one by the network
        // below keeps the new scene and sets both intervals counting from 0.
        if (Player.IsShieldInterstitial() || CNChannelTools.Instance.IsHardCodeChannel()) return false;
        Scene = scene;
        if (!SDKSAdManager.Instance.ShowInterstitialAd(new AdContext((long)scene)))
        {
            RestartIntervals();
            return false;
        }

        // Can be set after the call because sources report progress later, never inside it.
        isWaitingToOpen = true;
        ads.Revenue.ClearRevenueDict();
        ads.SinceInterstitial.Hold();
        ads.SinceAnyAd.Hold();
        return true;
    }

    public void On(AdEvent ad)
    {
        switch (ad.Format, ad.Step)
        {
            case (_, AdStep.Opening):
                isWaitingToOpen = false;
                if (ad.Format == AdsStyles.Interstitial) Channel.Shown();
                ads.InterstitialAdShowState.Raise(true);
                break;
            case (AdsStyles.Interstitial, AdStep.Click):
                Channel.Clicked();
                break;
            case (AdsStyles.Interstitial, AdStep.ShowFailed) when isWaitingToOpen:
                isWaitingToOpen = false;
                RestartIntervals();
                ads.InterstitialClosed.Raise(Scene);
                break;
            case (_, AdStep.Closed):
                Close(ad.Format);
                break;
        }
    }

    public void Close(AdsStyles style)
    {
        var isInterstitial = style == AdsStyles.Interstitial;
        if (isInterstitial) Player.SetAfData(addInterAd: 1);
        Count();
        if (isInterstitial) OstrelMgr.Instance.SendDataByType(AfReportType.AfReport_Interial);
        ads.InterstitialClosed.Raise(Scene);

        var state = style switch { AdsStyles.Interstitial => 1, AdsStyles.Native => 2, _ => 3 };
        // For an interstitial, the revenue is what was reported since Show cleared the record; if
        // nothing came, the value is 0 and ReportAdRevenue adds nothing.
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_Interstitial, (int)Scene, state, 1, ads.GetAdRevenueValue(style));
        ads.ReportAdRevenue();
        ads.InterstitialAdShowState.Raise(false);
        RestartIntervals();
        if (!isInterstitial) return;
        ads.SendAfInfo(AdsMgr.InterstitialAfBaseKey, (int)Scene);
        Channel.Ended("success");
    }

    /// <summary>The offers to remove ads go by these counts.</summary>
    private static void Count()
    {
        if (AdUserManager.Instance.GetAdUserType() != AdUserType.IAA)
        {
            Player.SetInterstitialAdCount(1);
            return;
        }

        StoreManager.Instance.AddDailyWatchInterAdCount(1);
        StoreManager.Instance.AddIaaTotalWatchInterAdCount(1);
    }

    private void RestartIntervals()
    {
        ads.SinceInterstitial.Restart();
        ads.SinceAnyAd.Restart();
    }
}
