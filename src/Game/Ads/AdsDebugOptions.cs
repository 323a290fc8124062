using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Ads;

/// <summary>Chooses how ads go, and shows each format through each implementation.</summary>
public sealed class AdsDebugOptions : IDebugOptions
{
    private const int NativeCloseDelayMs = 2000;

    public enum Implementation { Channel, Overseas, Bu, Waterfall, Abu, Inert }

    public AdOutcome Outcome
    {
        get => StandIn.Outcome;
        set => StandIn.Outcome = value;
    }

    public Implementation Kit
    {
        get;
        set
        {
            field = value;
            Facade.Install(Of(value));
            Facade.Initialize(
                SdkIntegrateManager.isAgreedGdpr, KitSettings.AdAppKey, KitSettings.InterstitialAdUnit, KitSettings.RewardedVideoAdUnits);
            Facade.RequestBanner();
        }
    }

    /// <summary>US dollars an ad; only the overseas implementation reports them.</summary>
    public float Revenue
    {
        get => (float)StandIn.Revenue;
        set => StandIn.Revenue = value;
    }

    /// <summary>The campaign that brought the player, from the next start on; "ads" makes a player who sees interstitials.</summary>
    public string Campaign
    {
        get => KitSettings.InstallCampaign;
        set => KitSettings.InstallCampaign = value;
    }

    /// <summary>For this run only; an IAA player sees interstitials and is offered to be rid of them.</summary>
    public AdUserType UserType
    {
        get => AdUserManager.Instance.GetAdUserType();
        set => AdUserManager.Instance.SetAdUserType(value);
    }

    private static DesktopAds StandIn => App.Current.Get<DesktopAds>();

    private static SDKSAdManager Facade => SDKSAdManager.Instance;

    public void ShowVideo()
    {
        AdsMgr.Instance.EnterRewardType = WatchVideoRewardType.NONE;
        AdsMgr.Instance.ShowRewardVideoAd(0, 0, 0, 0);
    }

    public void ShowInterstitial() => AdsMgr.Instance.DoShowAd(InterstitialScene.None);

    public void ShowNative()
    {
        Facade.SetCloseButtonDelay(NativeCloseDelayMs);
        Facade.ShowNativeAd();
    }

    public void ShowBanner() => Facade.ShowBannerView();

    public void HideBanner() => Facade.HiddenBannerView();

    public void LogOverseasEvents() => _ = PELLIXSDKTest.Instance;

    public void ShowPromotion() => UIManager.Instance.ShowUIWithInputData(GameState.InnerRecommandPanel, UIGroup.SECOND, false);

    private static PELLIXAbstractAd Of(Implementation kit) => kit switch
    {
        Implementation.Overseas => OverSeaAdImpl.Instance,
        Implementation.Bu => BuChannelAdImpl.Instance,
        Implementation.Waterfall => ISExternalGDTAdImpl.Instance,
        Implementation.Abu => ABUAdsManager.Instance,
        Implementation.Inert => InertAdImpl.Instance,
        _ => CNChannelAdImpl.Instance,
    };
}
