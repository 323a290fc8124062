using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Ads;

/// <summary>Follows an interstitial from the request to its close.</summary>
internal sealed class InterstitialShow(AdsMgr ads)
{
    private const int ByInterstitial = 1;

    private bool isWaitingToOpen;

    public InterstitialScene Scene { get; private set; } = InterstitialScene.None;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private ChannelAdLog Channel => new("interstitial", (int)Scene);

    public bool Show(InterstitialScene scene)
    {
        if (Player.IsShieldInterstitial() || CNChannelTools.Instance.IsHardCodeChannel()) return false;
        Scene = scene;
        if (!SDKSAdManager.Instance.ShowInterstitialAd(new AdContext((long)scene)))
        {
            RestartIntervals();
            return false;
        }

        isWaitingToOpen = true;
        ads.Revenue.ClearRevenueDict();
        ads.SinceInterstitial.Hold();
        ads.SinceAnyAd.Hold();
        return true;
    }

    public void On(AdEvent ad)
    {
        switch (ad.Step)
        {
            case AdStep.Opening:
                isWaitingToOpen = false;
                Channel.Shown();
                ads.InterstitialAdShowState.Raise(true);
                break;
            case AdStep.Click:
                Channel.Clicked();
                break;
            case AdStep.ShowFailed when isWaitingToOpen:
                isWaitingToOpen = false;
                RestartIntervals();
                ads.InterstitialClosed.Raise(Scene);
                break;
            case AdStep.Closed:
                Close();
                break;
        }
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

    private void Close()
    {
        Player.SetAfData(addInterAd: 1);
        Count();
        OstrelMgr.Instance.SendDataByType(AfReportType.AfReport_Interial);
        ads.InterstitialClosed.Raise(Scene);

        var revenue = ads.GetAdRevenueValue(AdsStyles.Interstitial);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_Interstitial, (int)Scene, ByInterstitial, 1, revenue);
        ads.ReportAdRevenue();
        ads.InterstitialAdShowState.Raise(false);
        RestartIntervals();
        ads.SendAfInfo(AdsMgr.InterstitialAfBaseKey, (int)Scene);
        Channel.Ended("success");
    }

    private void RestartIntervals()
    {
        ads.SinceInterstitial.Restart();
        ads.SinceAnyAd.Restart();
    }
}
