/*
 * Decides whether the next ad between screens is an interstitial or the replacing style of the
 * current record. Show tries the style whose turn it is, then the other one as a filler. Count
 * adds a show in turn to that style's counter; a full counter goes back to 0 and sets the phase
 * for the next turn. Phase and counters are kept in the device store, and a stored phase takes
 * effect only once LoadPhase has run.
 */
using Brenvale.Protocol;

namespace Brenvale.Game.Ads;

/// <summary>Lets a number of native ads or videos follow a number of interstitials, in turn. The built-in record switches it off.</summary>
internal sealed class InterstitialStrategy(AdsMgr ads)
{
    private const string PhaseKey = "IsInReplacePhaseKey";
    private const string InterstitialsKey = "InterstitialShownTimes";
    private const string AnyCampaign = "0";

    private bool isInReplacePhase;

    public List<InterstitialShowCfgData> Records { get; } = [];

    public InterstitialShowCfgData? Current { get; private set; }

    public AdChanceTypeAtInterstitialScene LastChance { get; private set; } = AdChanceTypeAtInterstitialScene.None;

    /// <summary>
    /// Without a record, or with enable_strateg at 0, this is the default value, whatever
    /// replace_ad_type says.
    /// </summary>
    public ReplaceAdsType Replacement => Current is { enable_strateg: not 0 } ? (ReplaceAdsType)Current.replace_ad_type : default;

    private static UserDataManager Store => UserDataManager.Instance;

    private static SDKSAdManager Kit => SDKSAdManager.Instance;

    private AdsStyles? ReplacingStyle => Replacement switch
    {
        ReplaceAdsType.Native => AdsStyles.Native,
        ReplaceAdsType.RewardVideo => AdsStyles.Video,
        _ => null,
    };

    public void LoadPhase() => isInReplacePhase = Store.GetBoolean(PhaseKey, false, KeyStore.Device);

    public void UseDefault() => Current = new InterstitialShowCfgData { id = 1, campaign = AnyCampaign, adShowSeconds = 5000 };

    /// <summary>Chooses the record for the media source and campaign that brought the player.</summary>
    public void FilterInterstitialShowCfgData(Dictionary<string, object?>? conversion)
    {
        var source = UserDataManager.ToText(conversion?.GetValueOrDefault("media_source"));
        var campaign = UserDataManager.ToText(conversion?.GetValueOrDefault("campaign"));
        // Without records the built-in one is used, and with an empty source or campaign the
        // first. Otherwise the search goes from the exact campaign to the source's record for
        // AnyCampaign, then to the record in use, and last to the first one.
        if (Records.Count == 0) UseDefault();
        else if (source == "" || campaign == "") Current = Records[0];
        else Current = Find(campaign) ?? Find(AnyCampaign) ?? Current ?? Records[0];

        InterstitialShowCfgData? Find(string name) => Records.Find(record => record.mediaSource == source && record.campaign == name);
    }

    public AdsStyles GetNextShowInterstitialAdType()
    {
        if (!isInReplacePhase || ReplacingStyle is not { } style) return AdsStyles.Interstitial;
        var (key, threshold) = CounterOf(style, Current!);
        // A threshold of 0 is never above the count, so the interstitial then keeps the turn even
        // in the replace phase.
        return Store.GetInt(key, 0, KeyStore.Device) < threshold ? style : AdsStyles.Interstitial;
    }

    /// <summary>When the style whose turn it is has no ad, the other one fills in, uncounted.</summary>
    public bool Show(InterstitialScene scene)
    {
        var style = GetNextShowInterstitialAdType();
        // Tells whose turn it was, not what was shown: it is set before the try and stays when a
        // filler steps in.
        LastChance = style switch
        {
            AdsStyles.Video => AdChanceTypeAtInterstitialScene.Reward,
            AdsStyles.Native => AdChanceTypeAtInterstitialScene.Native,
            _ => AdChanceTypeAtInterstitialScene.Interstitial,
        };
        if (TryShow(style, scene))
        {
            Count(style);
            return true;
        }

        // If no replacing style is set, an interstitial that cannot be shown has no filler and the
        // result is false.
        var filler = style == AdsStyles.Interstitial ? ReplacingStyle : AdsStyles.Interstitial;
        return filler is not null && TryShow(filler.Value, scene);
    }

    private static (string Key, int Threshold) CounterOf(AdsStyles style, InterstitialShowCfgData record) => style switch
    {
        AdsStyles.Video => ("VideoAdsShownTimes", record.rewarded_to_isp_threshold_z),
        AdsStyles.Native => ("NativeAdsShownTimes", record.native_to_ispthreshold_y),
        _ => (InterstitialsKey, record.isp_to_native_threshold_x),
    };

    private bool TryShow(AdsStyles style, InterstitialScene scene)
    {
        var context = new AdContext((long)scene);
        if (style == AdsStyles.Interstitial) return Kit.IsInterstitialReady() && Kit.ShowInterstitialAd(context);
        if (style == AdsStyles.Video) return Kit.IsRewardedVideoReady() && ads.Videos.ShowAsInterstitial(context);
        if (!Kit.IsNativeAdReady()) return false;
        // Despite its name the value goes to a parameter in milliseconds, so the built-in 5000
        // means five seconds.
        Kit.SetCloseButtonDelay(Current!.adShowSeconds);
        return Kit.ShowNativeAd();
    }

    private void Count(AdsStyles style)
    {
        // Without a record there is no threshold to count towards, so the interstitial counter is
        // only put back to 0.
        if (Current is null)
        {
            Store.SetInt(InterstitialsKey, 0, KeyStore.Device);
            return;
        }

        var (key, threshold) = CounterOf(style, Current);
        var count = Store.GetInt(key, 0, KeyStore.Device) + 1;
        // With thresholds of 3 interstitials and 1 native ad, the interstitials store 1, 2 and 0
        // and the third opens the replace phase; the native ad stores 0 and closes it.
        Store.SetInt(key, count < threshold ? count : 0, KeyStore.Device);
        if (count < threshold) return;
        isInReplacePhase = style == AdsStyles.Interstitial;
        Store.SetBoolean(PhaseKey, isInReplacePhase, KeyStore.Device);
    }
}
