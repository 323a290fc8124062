/*
 * Sends the outcome of a purchase to several analytics services. Attempt reports an action, Failed
 * adds a failure record to it, and Succeeded sends the totals from the player's purchase profile
 * before Attribute passes the revenue on to the services of the current channel. The methods only
 * read the profile, so the figures are those it holds at the time of the call.
 */
using System.Globalization;
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>What analytics and attribution learn of a purchase.</summary>
internal static class PurchaseReports
{
    /// <summary>What is left of a price after the store's share.</summary>
    private const decimal RevenueShare = 0.7m;

    private static PlayerPurchaseData Profile => PlayerPurchaseData.Instance;

    private static OstrelMgr Reports => OstrelMgr.Instance;

    public static void Attempt(Purchase purchase, PurchaseAction action) =>
        Reports.SendGamesPurchaseReport(purchase.Product, action, PayMgr.Instance.CurrentBuyEnterType, Profile.GetBuyGoodsSuccessCount());

    public static void Failed(Purchase purchase)
    {
        PlayerData.SetAfData(-1, -1, -1, -1, -1, 1, -1);
        Attempt(purchase, PurchaseAction.PurchaseAction_Failed);
    }

    public static void Succeeded(Purchase purchase, int diamonds)
    {
        var (count, pay) = (Profile.GetBuyGoodsSuccessCount(), Profile.GetPayInfo(purchase.Id));
        ThinkingMgr.Instance.DispatchPurchase(ThinkingEventKey.event_iap_purchase, (int)purchase.Product, count, pay);
        Reports.SendAfData("x3_purchase", new Dictionary<string, string> { [$"{purchase.Product}"] = Write(pay) });
        Reports.SendAfData("Total_iap_revenue", new Dictionary<string, string>
        {
            ["num"] = Write(count),
            ["revenue"] = Write(Profile.GetPaySumUSDValueByKey()),
        });

        // A product that the catalogue does not know is left out of attribution, while the reports
        // above have already gone out.
        if (PayMgr.Instance.GetProductByProductId(purchase.Id) is { } entry) Attribute(entry);
        // A report type of 0 skips only the last two calls; attribution has run by then.
        if (purchase.Row.AfReportType == 0) return;
        PlayerData.SetAfData(-1, -1, 1, diamonds, -1, -1, -1);
        Reports.SendDataByType((AfReportType)purchase.Row.AfReportType);
    }

    private static void Attribute(ProductInfo entry)
    {
        var price = (decimal)PayMgr.Instance.GetUsPriceFromCfgWithProductId(entry.ProductIdentifier);
        // Cut to three decimals, never rounded up: a price of 4.99 gives 4.99 × 0.7 = 3.493. The
        // amount comes from the product table in dollars and not from the store's local price,
        // which is why the currency below is fixed.
        var revenue = Write((double)decimal.Round(price * RevenueShare, 3, MidpointRounding.ToZero));
        var values = new Dictionary<string, string>
        {
            ["af_content_id"] = entry.ProductIdentifier,
            ["af_price"] = revenue,
            ["af_revenue"] = revenue,
            ["af_currency"] = "USD",
        };
        if (entry.Type != "") values["af_content_type"] = entry.Type;

        var fen = IdList.Number(entry.RealPrice);
        // One of three cases: Douyin gets its own purchase event, Taptap gets neither event, and
        // the other channels get af_purchase. The Chinese channel check further down is separate
        // and can apply in addition.
        if (Channel.IsDouyinChannel())
        {
            RangersAppLogUtils.Instance.EventPurchase(
                entry.Type, entry.Title, entry.ProductIdentifier, 1, "mobile", entry.PriceCurrencyCode, true, fen / 100);
        }
        else if (!Channel.IsTaptapChannel())
        {
            PELLIXAnalyticsManager.trackEvent("af_purchase", values);
        }

        if (Channel.IsCnChannel())
        {
            // A RealPrice of 12800 is sent here as 128, but to Sigmob undivided as 12800.
            KuaiShouAnalyticsUtils.Instance.TryReportKuaiShouPurchase(fen / 100f);
            SigmobAnalyticsUtils.Instance.TryReportSigmobPurchase(fen);
        }

        Reports.SendFireBaseDataDic("af_purchase", values);
    }

    /// <summary>
    /// The invariant culture keeps the decimal point on devices whose language writes a comma, so
    /// 3.493 never becomes "3,493".
    /// </summary>
    private static string Write(IFormattable number) => number.ToString(null, CultureInfo.InvariantCulture);
}
