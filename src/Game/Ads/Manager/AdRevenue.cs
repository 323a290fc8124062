/*
 * Holds the record of the last paid ad and books it when Report is called: into running tiers,
 * each sent and emptied when its threshold is reached, and into a sum for the day, which is
 * checked against the thresholds of the country. The record comes in through HandleAdRevenuePaid
 * and stays after Report, so report once per ad and clear it before the next, as InterstitialShow
 * does.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Keeps what the last ad earned, and adds it to the device's sums. Sums are in thousandths of a US dollar.</summary>
internal sealed class AdRevenue
{
    private const string RevenueSumKey = "ad_revenueSumKey";
    private const string LastReportRevenueSumKey = "ad_lastReportRevenueSumKey";
    private const string LastAdRevenueTimeKey = "ad_lastRevenueTimeKey";
    private const double PerDollar = 1000;

    /// <summary>
    /// A threshold of 10 is one cent. IsAttributed sends the tier's event through SendAfData as
    /// well.
    /// </summary>
    private static readonly (string Name, int Threshold, bool IsAttributed)[] Tiers =
        [("001", 10, true), ("002", 20, false), ("005", 50, false), ("01", 100, false)];

    private Dictionary<string, object> record = [];

    private static UserDataManager Store => UserDataManager.Instance;

    /// <summary>
    /// Null when the record's value does not read as a number; Report then books nothing and
    /// ValueOf gives 0.
    /// </summary>
    private double? Dollars =>
        double.TryParse(UserDataManager.ToText(record.GetValueOrDefault("value")), CultureInfo.InvariantCulture, out var value)
            ? value
            : null;

    /// <summary>The name of a style in revenue records.</summary>
    public static string? LabelOf(AdsStyles style) => style switch
    {
        AdsStyles.Video => "REWARDED",
        AdsStyles.Interstitial => "INTER",
        AdsStyles.Native => "NATIVE",
        _ => null,
    };

    public void HandleAdRevenuePaid(Dictionary<string, object>? dic)
    {
        // A missing or empty record leaves the former one in place.
        if (dic is { Count: > 0 }) record = dic;
    }

    public void ClearRevenueDict() => record = [];

    public float ValueOf(AdsStyles style) =>
        record.GetValueOrDefault("adFormat") is string format && format == LabelOf(style) ? (float)(Dollars ?? 0) : 0;

    public void Report()
    {
        if (Dollars * PerDollar is not { } revenue) return;
        foreach (var (name, threshold, isAttributed) in Tiers) AddToTier(name, threshold, revenue, isAttributed);
        AddToDay(revenue);
    }

    private static void AddToTier(string name, int threshold, double revenue, bool isAttributed)
    {
        var key = $"ad_revenue{name}SumKey";
        var sum = Store.GetFloat(key, 0, KeyStore.Device) + revenue;
        // On reaching the threshold the sum starts again from 0 and the excess is not carried
        // over: with a threshold of 10, a stored 8 plus 5 sends 0.013 dollars and stores 0.
        Store.SetFloat(key, sum < threshold ? (float)sum : 0, KeyStore.Device);
        if (sum < threshold) return;

        var (eventName, dollars) = ("Total_Ads_Revenue_" + name, sum / PerDollar);
        OstrelMgr.Instance.SendFireBaseAnyDict(eventName, new() { ["value"] = dollars, ["currency"] = "USD" });
        if (!isAttributed) return;
        var values = new Dictionary<string, string> { ["af_revenue"] = dollars.ToString(CultureInfo.InvariantCulture) };
        OstrelMgr.Instance.SendAfData(eventName, values);
    }

    private static void AddToDay(double revenue)
    {
        var now = TimeManager.Now;
        // With no time stored, the last ad is taken to be 59 seconds old, so the very first one
        // counts as the same day unless it comes within 59 seconds after midnight.
        var isNewDay = (Store.GetDataTime(LastAdRevenueTimeKey, null, KeyStore.Device) ?? now.AddSeconds(-59)).Date < now.Date;
        var sum = revenue + (isNewDay ? 0 : Store.GetFloat(RevenueSumKey, 0, KeyStore.Device));
        foreach (var threshold in CountryThresholds())
        {
            // Clearing the flag before the check lets each threshold be sent once more on the new
            // day. If neither was sent yet, a sum of 120 sends thresholds 100 and 50, the higher
            // first.
            if (isNewDay) Store.SetBoolean(threshold.State, false, KeyStore.Device);
            if (sum < threshold.Value || Store.GetBoolean(threshold.State, false, KeyStore.Device)) continue;
            OstrelMgr.Instance.SendFireBaseAnyDict(threshold.State, new() { ["value"] = threshold.Value / PerDollar });
            Store.SetBoolean(threshold.State, true, KeyStore.Device);
            Store.SetFloat(LastReportRevenueSumKey, (float)sum, KeyStore.Device);
        }

        Store.SetDataTime(LastAdRevenueTimeKey, now, KeyStore.Device);
        Store.SetFloat(RevenueSumKey, (float)sum, KeyStore.Device);
    }

    private static IEnumerable<MccThresthold_threshold> CountryThresholds()
    {
        var tables = LocalModelManager.Instance;
        // Without a readable code, or a row for it, there are no thresholds; AddToDay still keeps
        // the sum.
        if (!int.TryParse(PellixNativeUtil.Instance.GetMcc(), CultureInfo.InvariantCulture, out var mcc)) return [];
        if (tables.MccThresthold_mccType.GetAllBeans().FirstOrDefault(row => row.Mcc == mcc) is not { } country) return [];
        return tables.MccThresthold_threshold.GetAllBeans()
            .Where(row => row.Type == country.Type && row.Value > 0 && row.State != "")
            .DistinctBy(row => row.Value)
            .OrderByDescending(row => row.Value);
    }
}
