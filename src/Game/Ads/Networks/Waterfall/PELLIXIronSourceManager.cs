using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>The bookkeeping for the mediation service at the end of the waterfall. No kit is behind it, so it never has an ad.</summary>
[ObjectName("IronSourceUtil")]
public sealed class PELLIXIronSourceManager : AdWrapper
{
    private readonly AdSlot interstitial = new(AdScene.Interstitial, Reports);
    private readonly AdSlot video = new(AdScene.Video, Reports);
    private readonly AdSlot banner = new(AdScene.Banner, Reports);

    public static PELLIXIronSourceManager Instance => Kept<PELLIXIronSourceManager>();

    private static AdReportSource Reports => new("1.1.0", MediationType: 2);

    public bool IsAgreeGDPR { get; set; } = true;

    public IronSourceAdType AdType { get; private set; }

    public (BannerViewSize Size, BannerViewPostion Position) BannerInfo { get; set; } = (BannerViewSize.SMART, BannerViewPostion.Bottom);

    /// <summary>Without a key, only the consent is taken.</summary>
    public void Initialize(string appKey, bool isAgreedGDPRPolicy, IronSourceAdType adType)
    {
        IsAgreeGDPR = isAgreedGDPRPolicy;
        if (string.IsNullOrEmpty(appKey)) return;
        AdType = adType;
        video.Report(AdAction.RequestCalled);
        video.TryBeginLoad(isReady: false);
    }

    public void RequestBanner(BannerViewSize size, BannerViewPostion position) { }

    public override void ShowBannerView() => banner.TryBeginShow(default, isReady: false);

    public void DestroyBannerView() => banner.Follow(AdStep.Closed);

    public override bool ShowInterstitialAd(AdContext context)
    {
        interstitial.RecordShowCall(context);
        return false;
    }

    public override bool ShowRewardedVideoAd(AdContext context)
    {
        video.RecordShowCall(context);
        Reward.Reset();
        return false;
    }

    /// <summary>Takes a callback of the service, on any thread.</summary>
    public void Handle(AdEvent ad) => PELLIXThreadDispatcher.RunOnMainThread(() =>
    {
        Pass(ad);
        (ad.Format switch { AdsStyles.Video => video, AdsStyles.Banner => banner, _ => interstitial }).Follow(ad.Step);
    });

    /// <summary>Called by the native ad utilities when a network appears.</summary>
    public void onNetWorkAviable(string networkType) => ABUAdsManager.Instance.OnNetworkChangeCallback(networkType);

    protected override void OnStart() =>
        LoadJavaClassHelper.getAdUtilsClass()?.Call("registeredNetWorkChangeReceiver", PlatformActivity.Current, Owner.Name);

    protected override void OnQuit() =>
        LoadJavaClassHelper.getAdUtilsClass()?.Call("unregisteredNetWorkChangeReceiver", PlatformActivity.Current);
}
