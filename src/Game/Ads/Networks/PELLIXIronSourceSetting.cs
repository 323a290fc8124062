using System.Runtime.CompilerServices;
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>
/// The switches, keys and unit ids of the ad networks. Keys and ids are settings of the device ("Ads." and the name) with made-up values;
/// keys are never logged.
/// </summary>
public static class PELLIXIronSourceSetting
{
    /// <summary>The start of the kits writes to the log.</summary>
    public static bool OPEN_DEBUG_LOG => false;

    /// <summary>A test screen starts the ads, not the game.</summary>
    public static bool OPEN_AD_TEST_VIEW => false;

    public static bool AD_AUTO_TEST_HELPER_OPEN => false;

    public static string IronsourceAppId => Read("0a1b2c3d");

    /// <summary>Only names this network's entries in the waterfall.</summary>
    public static string IRONSOURCE_APP_KEY_IOS => Read("4e5f6a7b");

    public static string GdtAppId => Read("1000000001");

    public static string GdtInterAdUnitId => Read("1000000000000011|1000000000000012");

    public static string GdtVideoAdUnitId => Read("1000000000000021|1000000000000022");

    public static string MtgInterAdUnitId => Read("200011|200012");

    public static string MtgVideoAdUnitId => Read("200021|200022");

    public static string buAdsAppId => Read("3000001");

    public static string buInterstitialAdUnitId => Read("300000011|300000012|300000013");

    public static string buRewardVideoAdUnitId => Read("300000021|300000022|300000023");

    public static string max_appkey => Read(new string('k', 86));

    public static string max_interstitialAdUnitId => Read("4000000000000001");

    public static string max_rewardedAdUnitId => Read("4000000000000002");

    public static string max_bannerAdUnitId => Read("4000000000000003");

    public static string max_nativeAdUnitId => Read("4000000000000004");

    private static string Read(string usual, [CallerMemberName] string name = "") =>
        App.Current.Get<Settings>().GetText("Ads." + name, usual);
}
