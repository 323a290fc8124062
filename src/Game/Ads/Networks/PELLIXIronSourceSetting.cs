/*
 * Looks up each value in the device's key store under "Ads." plus the property's own name, and
 * otherwise uses the default written beside it. Read gets that name from the compiler through
 * CallerMemberName, so renaming a property also renames its stored key. A default may itself be
 * another property, which makes a chain of settings. Each access goes through the lookup again, as
 * no value is kept in a field.
 */
using System.Runtime.CompilerServices;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>
/// The switches, keys and unit ids of the ad networks. Each is a setting of the device ("Ads." and its name); keys and ids have made-up
/// values, and keys are never logged. The game uses the lower-case ones, which follow their Android twins unless they are set.
/// </summary>
public static class PELLIXIronSourceSetting
{
    /// <summary>The start of the kits writes to the log.</summary>
    public static bool OPEN_DEBUG_LOG => IsOn(false);

    /// <summary>A test screen starts the ads, not the game.</summary>
    public static bool OPEN_AD_TEST_VIEW => IsOn(false);

    /// <summary>Ads end at once, and videos pay.</summary>
    public static bool AD_AUTO_TEST_HELPER_OPEN => IsOn(false);

    /// <summary>
    /// On by default; only a stored text other than "1" turns it off, and "true" is such a text.
    /// </summary>
    public static bool USE_RV_NEW_API_ANDROID => IsOn(true);

    public static bool USE_RV_NEW_API_IOS => IsOn(true);

    /// <summary>
    /// Off by default, unlike the two switches below; storing "1" under "Ads.EnableBanner" turns it
    /// on.
    /// </summary>
    public static bool EnableBanner => IsOn(false);

    public static bool EnableInterstitial => IsOn(true);

    public static bool EnableRewardVideo => IsOn(true);

    /// <summary>
    /// Fixed in code, so no device setting changes it.
    /// </summary>
    public static ReleaseChannelType releaseChannelType => ReleaseChannelType.CN;

    public static string GP_BASE64_PUBLICKEY => Read(KitSettings.StorePublicKey);

    /// <summary>
    /// Three levels deep: "Ads.gpBase64PublicKey" wins, then "Ads.GP_BASE64_PUBLICKEY", then
    /// KitSettings.StorePublicKey.
    /// </summary>
    public static string gpBase64PublicKey => Read(GP_BASE64_PUBLICKEY);

    public static string IRONSOURCE_APP_KEY_ANDROID => Read("0a1b2c3d");

    /// <summary>Only names this network's entries in the waterfall.</summary>
    public static string IRONSOURCE_APP_KEY_IOS => Read("4e5f6a7b");

    public static string IronsourceAppId => Read(IRONSOURCE_APP_KEY_ANDROID);

    public static string GDT_APP_KEY_IOS => Read("1000000001 ");

    public static string GDT_IS_PLACEMENTID_IOS => Read("1000000000000011");

    public static string GDT_RV_PLACEMENTID_IOS => Read("1000000000000021");

    /// <summary>
    /// Falls back to an IOS setting, as do the two placement ids below, whereas IronsourceAppId
    /// falls back to an ANDROID one.
    /// </summary>
    public static string ISExternalAppId => Read(GDT_APP_KEY_IOS);

    public static string ISExternalISPlacementId => Read(GDT_IS_PLACEMENTID_IOS);

    public static string ISExternalRVPlacementId => Read(GDT_RV_PLACEMENTID_IOS);

    /// <summary>
    /// Has its own key and default, so a change to GDT_APP_KEY_IOS does not reach it.
    /// </summary>
    public static string GdtAppId => Read("1000000001");

    /// <summary>
    /// The bar separates units in the form that AdWaterfall.Order splits, and their order is their
    /// priority. Given these two and the two of MtgInterAdUnitId, Order yields Gdt, Mtg, Gdt, Mtg
    /// and last the mediation entry.
    /// </summary>
    public static string GdtInterAdUnitId => Read("1000000000000011|1000000000000012");

    public static string GdtVideoAdUnitId => Read("1000000000000021|1000000000000022");

    public static string MtgSdkAppId => Read("200001");

    public static string MtgSdkAppKey => Read(new string('a', 32));

    public static string MtgInterPlacementId => Read("200010");

    public static string MtgInterAdUnitId => Read("200011|200012");

    public static string MtgVideoPlacementId => Read("200020");

    public static string MtgVideoAdUnitId => Read("200021|200022");

    public static string BU_ADS_APP_ID_ANDROID => Read("3000001");

    public static string BU_ADS_APP_ID_IOS => Read("3100001");

    public static string buAdsAppId => Read(BU_ADS_APP_ID_ANDROID);

    public static string BU_ADS_INTERSTITIAL_AD_UNIT_ID_ANDROID => Read("300000011|300000012|300000013");

    public static string BU_ADS_INTERSTITIAL_AD_UNIT_ID_IOS => Read("310000011|310000012|310000013");

    public static string buInterstitialAdUnitId => Read(BU_ADS_INTERSTITIAL_AD_UNIT_ID_ANDROID);

    public static string BU_ADS_REWARDED_VIDEO_AD_UNIT_ID_ANDROID => Read("300000021|300000022|300000023");

    public static string BU_ADS_REWARDED_VIDEO_AD_UNIT_ID_IOS => Read("310000021|310000022|310000023");

    public static string buRewardVideoAdUnitId => Read(BU_ADS_REWARDED_VIDEO_AD_UNIT_ID_ANDROID);

    public static string MAX_APP_KEY_ANDROID => Read(new string('k', 86));

    public static string MAX_APP_KEY_IOS => Read("");

    /// <summary>
    /// Storing "Ads.max_appkey" changes this property alone; storing "Ads.MAX_APP_KEY_ANDROID"
    /// changes both, as long as the first is not set.
    /// </summary>
    public static string max_appkey => Read(MAX_APP_KEY_ANDROID);

    public static string MAX_INTERSTITIALADUNITID_ANDROID => Read("4000000000000001");

    public static string MAX_INTERSTITIALADUNITID_IOS => Read("");

    public static string max_interstitialAdUnitId => Read(MAX_INTERSTITIALADUNITID_ANDROID);

    public static string MAX_REWARDEDADUNITID_ANDROID => Read("4000000000000002");

    public static string MAX_REWARDEDADUNITID_IOS => Read("");

    public static string max_rewardedAdUnitId => Read(MAX_REWARDEDADUNITID_ANDROID);

    public static string MAX_BANNERADUNITID_ANDROID => Read("4000000000000003");

    public static string MAX_BANNERADUNITID_IOS => Read("");

    public static string max_bannerAdUnitId => Read(MAX_BANNERADUNITID_ANDROID);

    public static string MAX_NATIVEADUNITID_ANDROID => Read("4000000000000004");

    public static string MAX_NATIVEADUNITID_IOS => Read("");

    public static string max_nativeAdUnitId => Read(MAX_NATIVEADUNITID_ANDROID);

    /// <summary>
    /// The name must be handed on: without it Read would receive "IsOn" as its caller, and all
    /// switches would share the key "Ads.IsOn".
    /// </summary>
    private static bool IsOn(bool usual, [CallerMemberName] string name = "") => Read(usual ? "1" : "0", name) == "1";

    /// <summary>
    /// A caller in another class gets a key from its own member's name, so that name must not match
    /// a property here unless both mean the same setting.
    /// </summary>
    internal static string Read(string usual, [CallerMemberName] string name = "") =>
        new StoredText("Ads." + name, KeyStore.Device, usual).Value;
}
