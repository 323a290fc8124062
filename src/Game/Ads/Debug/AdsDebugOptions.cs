using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ads;

/// <summary>Chooses how ads go, and shows each format through each implementation.</summary>
public sealed class AdsDebugOptions : IDebugOptions
{
    private const int NativeCloseDelayMs = 2000;
    private const string StaticUnit = "300000031";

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
        TellIfMissing(AdsMgr.Instance.ShowRewardVideoAd(0, 0, 0, 0));
    }

    public void ShowInterstitial() => TellIfMissing(AdsMgr.Instance.DoShowAd(InterstitialScene.None));

    /// <summary>Only the BU network has this format, and its channel gives it no unit.</summary>
    public void ShowStaticInterstitial()
    {
        var wrapper = SDKBUAdsManager.Instance;
        wrapper.RequestStaticInterstitialAd(StaticUnit, SDKBUStaticInterstitialSize.SDKBUStaticInterstitialSize600_400, false);
        TellIfMissing(wrapper.ShowStaticInterstitialAd(default));
    }

    public void ShowNative()
    {
        Facade.SetCloseButtonDelay(NativeCloseDelayMs);
        TellIfMissing(Facade.IsNativeAdReady() && Facade.ShowNativeAd());
    }

    public void ShowBannerView()
    {
        Facade.ShowBannerView();
        TellIfMissing(App.Current.World.FindComponent<HouseBanner>() != null);
    }

    public void HideBannerView() => Facade.HiddenBannerView();

    /// <summary>Starts a level the way an attribute tower does: after its interstitial, however that ends.</summary>
    public void EnterLevelLikeTower()
    {
        if (!AdsMgr.Instance.ShowInterstitialAdWithResult(InterstitialScene.AttributeTowerEnter))
        {
            Enter();
            return;
        }

        AdsMgr.Instance.InterstitialClosed.Add(OnClosed);

        static void OnClosed(InterstitialScene scene)
        {
            AdsMgr.Instance.InterstitialClosed.Remove(OnClosed);
            Enter();
        }

        static void Enter() => PuzzleManager.Instance.StartPuzzle(PuzzleName.Windmill, new() { IsReplay = true });
    }

    public void ShowPromotion() => UIManager.Instance.ShowUIWithInputData(GameState.InnerRecommandPanel, UIGroup.SECOND, false);

    /// <summary>Gives the entrance on the main page a card, which the maker's kit never has.</summary>
    public void ShowPromotionIcon()
    {
        var icon = App.Current.Get<AssetStore>().FileOf("icon.png");
        var card = Json.Write(new Dictionary<string, string?> { ["pro_name"] = "Brenvale", ["icon_image_path"] = icon });
        foreach (var layer in UIManager.Instance.UiCanvasList) layer.Owner.GetBelow<InnerRecommendEnter>(true)?.ShowCard(card);
    }

    private static void TellIfMissing(bool isShown)
    {
        if (!isShown) UIManager.Instance.ShowToast("This kit has no such ad now.");
    }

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
