/*
 * Keeps one slot for interstitials and one for videos, which write the rows for requests, shows
 * and callbacks. Request marks a slot as loading, and it stays so until Handle passes on Loaded or
 * FailedToLoad; a request in between only reports AlreadyLoading. Both show methods record the
 * call and return false.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>The bookkeeping of requests and shows for the GDT network. No kit is behind it, so it never has an ad.</summary>
[ObjectName("GDTAdsGameObject")]
public sealed class GDTAdsManager : PELLIXAbstractAd
{
    private readonly AdSlot interstitial = new(AdScene.Interstitial, Reports);
    private readonly AdSlot video = new(AdScene.Video, Reports);

    public static GDTAdsManager Instance => Kept<GDTAdsManager>();

    private static AdReportSource Reports => new("1.0.0", MediationType: 2);

    public string AppId { get; private set; } = "";

    public void InitGDTSDK(string appId)
    {
        if (string.IsNullOrEmpty(appId)) Log.Info("GDTAdsManager Initialize error: please input correct appkey");
        else AppId = appId;
    }

    public void Request(AdsStyles format, string placementId, bool isRetry = false)
    {
        var slot = SlotOf(format);
        // An empty id keeps the units of the earlier request.
        if (placementId != "") slot.Units = placementId;
        slot.Report(AdAction.RequestCalled);
        // A refused request leaves the retry count as it was.
        if (slot.TryBeginLoad(isReady: false)) slot.CountRetry(isRetry);
    }

    public override bool ShowInterstitialAd(AdContext context) => interstitial.TryBeginShow(context, isReady: false);

    public override bool ShowRewardedVideoAd(AdContext context) => video.TryBeginShow(context, isReady: false);

    public void ReportRewardVideoBtnAvailable(bool isAvailable) => video.ReportButton(isAvailable);

    /// <summary>Takes a callback of the network.</summary>
    public void Handle(AdEvent ad)
    {
        // The slot is updated first, so a listener that requests again at once finds the load
        // already ended.
        SlotOf(ad.Format).Follow(ad.Step);
        Raise(ad);
    }

    /// <summary>
    /// Formats other than Video share the interstitial slot.
    /// </summary>
    private AdSlot SlotOf(AdsStyles format) => format == AdsStyles.Video ? video : interstitial;
}
