using System.Runtime.CompilerServices;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>What a release decides for its kits. Each is a setting of the device; without one, the desktop's own choice holds.</summary>
public static class KitSettings
{
    /// <inheritdoc cref="ReleaseChannel.Name"/>
    public static string Channel
    {
        get => ReleaseChannel.Name;
        set => ReleaseChannel.Name = value;
    }

    /// <summary>The variant in which the game was built for its channel.</summary>
    public static string Flavor => Read("hwglobal");

    /// <summary>The game's number at the analytics of the Douyin channel.</summary>
    public static string RangersAppId => Read("488667");

    public static string AdAppKey => Read("7263481");

    public static string InterstitialAdUnit => Read("209228385");

    public static string RewardedVideoAdUnits => Read("668467470|833816417");

    /// <summary>Tells which advertisement brought a new player of a Chinese channel; without one, the game's own server is asked.</summary>
    public static string AttributionService
    {
        get => Read("");
        set => Write(value);
    }

    /// <summary>Where one of the ad platforms wants reports about its players; without it, nothing is reported to it.</summary>
    public static string SigmobEventLog => Read("");

    /// <summary>The game's name and key at a service of attribution, should one be built in; and its key at one of statistics.</summary>
    public static string AttributionAppId => Read("");

    public static string AttributionKey => Read("");

    public static string StatisticsKey => Read("");

    /// <summary>Checks the signatures of purchases; the practice store needs none.</summary>
    public static string StorePublicKey => Read("");

    /// <summary>The address of the service that verifies payments.</summary>
    public static string PayService => Read("");

    /// <summary>The game that shares its subscription with this one.</summary>
    public static string PartnerGameName => Read("");

    /// <summary>The campaign that brought this installation; empty for an organic install.</summary>
    public static string InstallCampaign
    {
        get => Read("");
        set => Write(value);
    }

    /// <summary>The link by which the game was opened; empty for none.</summary>
    public static string InstallDeepLink
    {
        get => Read("");
        set => Write(value);
    }

    /// <summary>Picks the thresholds for a day's ad revenue; empty on a desktop, which has no mobile network.</summary>
    public static string MobileCountryCode
    {
        get => Read("");
        set => Write(value);
    }

    /// <summary>The pages of the promoted apps, joined by a vertical bar; without them the game's own page is shown.</summary>
    public static string PromotedAppLinks => Read("");

    /// <summary>Whether this build looks for updates and takes feedback itself, which a store's build leaves to the store.</summary>
    public static bool IsCheckUpdate
    {
        get => Read("0") == "1";
        set => Write(value ? "1" : "0");
    }

    /// <summary>The number of the players' chat group.</summary>
    public static string PlayerGroup => Read("");

    public static string AppRegistrationPage => Read("https://beian.miit.gov.cn/");

    private static Settings Store => App.Current.Get<Settings>();

    private static string KeyOf(string name) => "Kits." + name;

    private static void Write(string value, [CallerMemberName] string name = "") => Store.Set(KeyOf(name), value);

    private static string Read(string usual, [CallerMemberName] string name = "") => Store.GetText(KeyOf(name), usual);
}
