/*
 * Passes analytics calls on to AppsFlyer and Umeng by reflection, so that neither has to be there.
 * Each private property wraps one class name in an OptionalLibrary, whose Call finds a public
 * static method by name and number of arguments and does nothing if the class is missing.
 * Initialize hands over the keys; the tracking methods then give the same occasion to both
 * libraries, each under its own method names.
 */
using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>The kit's wrapper of two analytics libraries, each of which a build may leave out.</summary>
public static class PELLIXAnalyticsManager
{
    public const string sdkVersion = "1.0.0";
    private const string Channel = "umeng";

    public static bool isAppsFlyerEnable => Attribution.Exists;

    /// <summary>
    /// Needs all three classes, while the calls below depend only on the class that they address.
    /// </summary>
    public static bool isUmengEnable => Purchases.Exists && Events.Exists && Common.Exists;

    /// <summary>
    /// Each access makes a new wrapper and searches the loaded assemblies again. A library that is
    /// loaded later is therefore found, at the price of a search per call.
    /// </summary>
    private static OptionalLibrary Attribution => new("AppsFlyer");

    private static OptionalLibrary Purchases => new("Umeng.GA");

    private static OptionalLibrary Events => new("Umeng.Analytics");

    private static OptionalLibrary Common => new("Umeng.UMCommon");

    public static void Initialize()
    {
        // The two libraries are checked apart, so missing settings of one don't keep the other
        // from starting.
        var (appId, key, statisticsKey) = (KitSettings.AttributionAppId, KitSettings.AttributionKey, KitSettings.StatisticsKey);
        if (appId == "" || key == "") Log.Error("[PELLIXPlaySDK PELLIXAnalyticSDK]: Can't found AppsFlyer params. Not initialize.");
        else StartAttribution(appId, key);

        if (statisticsKey == "") Log.Error("[PELLIXPlaySDK PELLIXAnalyticSDK]: Can't found UMCommon params. Not initialize.");
        else Common.Call("Init", statisticsKey, Channel);
    }

    public static void track()
    {
        Attribution.Call("trackAppLaunch");
        Events.Call("Start");
    }

    public static void setDebug(bool isEnabled)
    {
        Attribution.Call("setIsDebug", isEnabled);
        Events.Call("SetLogEnabled", isEnabled);
    }

    public static void trackEvent(string eventId, Dictionary<string, string> eventInfo)
    {
        // Method names and argument types are not checked by the compiler: an unknown method is
        // logged as an error, and a wrong type throws when it is invoked.
        Attribution.Call("trackRichEvent", eventId, eventInfo);
        Events.Call("Event", eventId, eventInfo);
    }

    public static void trackEventPurchase(string productName, int amount, double price, string currencyType)
    {
        // The amount goes only to Umeng and the currency only to AppsFlyer. The invariant culture
        // keeps a price of 4.99 from becoming "4,99" on some systems.
        Attribution.Call("trackRichEvent", "af_purchase", new Dictionary<string, string>
        {
            ["af_content_id"] = productName,
            ["af_price"] = price.ToString(CultureInfo.InvariantCulture),
            ["af_currency"] = currencyType,
        });
        Purchases.Call("Buy", productName, amount, price);
    }

    private static void StartAttribution(string appId, string key)
    {
        Attribution.Call("setAppsFlyerKey", key);
        Attribution.Call("init", key, "AppsFlyerTrackerCallbacks");
        Attribution.Call("setAppID", appId);
        Attribution.Call("enableFacebookDeferredApplinks", true);
    }
}
