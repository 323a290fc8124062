/*
 * Builds RevenuePaid events whose records have the same keys whichever way the payment became
 * known. Paid takes an amount already in hand and names the house network, FromPlugin takes its
 * fields from JSON, and both end in Event, which sets the currency to USD.
 */
using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>Makes the revenue events of the overseas mediation, each with its revenue record.</summary>
internal static class MaxRevenue
{
    private const string HouseNetwork = "House";

    public static AdEvent Paid(AdsStyles format, string unit, double dollars) =>
        Event(format, dollars, HouseNetwork, AdRevenue.LabelOf(format) ?? "", unit, placement: "", country: "");

    /// <summary>Reads the JSON message of the native-ad plugin; null when it is empty or unreadable.</summary>
    public static AdEvent? FromPlugin(string message)
    {
        if (Json.ReadMap(message) is not { } fields) return null;
        // Text that is not a number counts as 0, and the event is still made. The invariant
        // culture reads "0.5" as a half even where the device writes decimals with a comma.
        var dollars = double.TryParse(Field("value"), CultureInfo.InvariantCulture, out var value) ? value : 0;
        return Event(
            AdsStyles.Native, dollars, Field("adNetwork"), Field("adFormat"), Field("adUnitIdentifier"), Field("placement"),
            Field("countryCode"));

        string Field(string key) => UserDataManager.ToText(fields.GetValueOrDefault(key));
    }

    /// <summary>
    /// An empty country is replaced by DesktopAds.CountryCode, which is what Paid relies on.
    /// </summary>
    private static AdEvent Event(
        AdsStyles format, double dollars, string network, string label, string unit, string placement, string country) =>
        new(format, AdStep.RevenuePaid, unit)
        {
            Revenue = new()
            {
                ["value"] = dollars,
                ["currency"] = "USD",
                ["adNetwork"] = network,
                ["adFormat"] = label,
                ["adUnitIdentifier"] = unit,
                ["placement"] = placement,
                ["countryCode"] = country == "" ? DesktopAds.CountryCode : country,
            },
        };
}
