/*
 * Translates a kind of report into events for SendAfData. The three ad kinds go through SendAd,
 * which sends several events and a price; the other kinds are looked up in EventOf and send at
 * most one event with the value 1. No state is kept here, so each call reports again and the
 * caller decides when a purchase or an ad counts.
 */
using Brenvale.Game.Ads;
using static Brenvale.Game.Kits.AfReportType;

namespace Brenvale.Game.Kits;

/// <summary>Purchases, first steps and ads by their kind.</summary>
public sealed partial class OstrelMgr
{
    /// <summary>Kinds without an event of their own report nothing.</summary>
    public void SendDataByType(AfReportType afType)
    {
        // Ads are handled here and not in EventOf because one ad needs several events, and two of
        // the kinds need a price from ABUAdsManager at the time of the report.
        switch (afType)
        {
            case AfReport_Interial:
                // The name af_ads is not in this list, unlike for the other two ad kinds: for
                // interstitials SendAFData sends it, by their count.
                SendAd(ABUAdsManager.Instance.GetInterstitialAdEcpm(), "interstitial_ad", "af_inter_show", "af_ad_show");
                break;
            case AfReport_Reward:
                // One rewarded ad sends five events: reward_video, af_rv_show, af_ads, af_ad_show
                // and, from SendAd, af_ad_show2 with the price.
                SendAd(ABUAdsManager.Instance.GetRewardVideoAdEcpm(), "reward_video", "af_rv_show", "af_ads", "af_ad_show");
                break;
            case AfReport_Native:
                // No price is asked for native ads; they report the fixed text 0.
                SendAd("0", "native_ad", "af_native_show", "af_ads", "af_ad_show");
                break;
            default:
                // A null name means that the kind has no event, and the call ends silently. A new
                // kind therefore stays unreported until it gets an arm in EventOf.
                if (EventOf(afType) is { } name) SendAfData(name, "1");
                break;
        }
    }

    /// <summary>
    /// Sends each name as an event of its own, in the order given, and the price last. The price is
    /// text and is passed on as the ads manager returned it.
    /// </summary>
    private void SendAd(string price, params ReadOnlySpan<string> names)
    {
        foreach (var name in names) SendAfData(name, "1");
        // This event is common to the three ad kinds and the only one that carries a price. It
        // does not say which kind of ad was shown.
        SendAfData("af_ad_show2", new Dictionary<string, string> { ["price"] = price });
    }

    /// <summary>
    /// The text becomes both the event's name and the key of its value, so changing it starts a
    /// different event for the receiver. Several kinds may share a name: the four tower kinds
    /// joined by "or" all give iap_tower_booster and cannot be told apart afterwards.
    /// </summary>
    private static string? EventOf(AfReportType type) => type switch
    {
        AfReport_Diamond60 => "iap_diamond_60",
        AfReport_Diamond180 => "iap_diamond_180",
        AfReport_Diamond300 => "iap_diamond_300",
        AfReport_Diamond1500 => "iap_diamond_1500",
        AfReport_FullAccess => "iap_fullaccess",
        AfReport_RemoveAd => "iap_removeads",
        AfReport_Diamond210 => "iap_diamond_210",
        AfReport_Diamond380 => "iap_diamond_380",
        AfReport_Model_EnterPuzzle => "model_enterpuzzle_fernholt",
        AfReport_Model_FinishPuzzle => "model_finishpuzzle_fernholt",
        AfReport_Model_SwithInfo => "model_switch_real_model",
        AfReport_Model_GetTicket => "mdel_get_20_ticket",
        AfReport_Toopack10 => "iap_toopack_10",
        AfReport_Toopack25 => "iap_toopack_25",
        AfReport_Subscription => "iap_subscription",
        AfReport_ClimbTowerTicket
            or AfReport_climbTowerCommonSpeedUpPackageId
            or AfReport_climbTowerGiftPackageId
            or AfReport_ClimbTowerAroundWorldSpeedUpPackageId => "iap_tower_booster",
        AfReport_jigPuTicketPackageId => "iap_jigsaw_booster",
        AfReport_Diamond2500 => "iap_diamond_2500",
        AfReport_Diamond3600 => "iap_diamond_3600",
        AfReport_Diamond760 => "iap_diamond_760",
        AfReport_Diamond1200 => "iap_diamond_1200",
        AfReport_climbTowerGiftPackageId_F1 => "iap_theme_f1racer",
        AfReport_KitStein => "iap_theme_stein",
        AfReport_ClimbTowerAroundWorldALLUnLock => "iap_theme_eightydaysaroundworld",
        AfReport_KitPrague => "iap_theme_prague",
        AfReport_kitLimitedTrojan => "iap_theme_troy",
        AfReport_CardVolumeTicket1 => "iap_card3.99",
        AfReport_ValueGiftSourcePricePackageId or AfReport_ValueGiftPricePackageId => "iap_supersalepack",
        AfReport_ValueGiftSourcePricePackageId_SavileStreet => "iap_theme_Savilestreet",
        AfReport_OneYuanGiftSourcePricePackageId or AfReport_OneYuanGiftPricePackageId => "iap_yiyuan",
        AfReport_ReturnValueGiftPricePackageId => "iap_returnpack",
        AfReport_IndonesiaMiniaturePark => "iap_theme_IndonesiaMiniaturePark",
        AfReport_ChangAnPropsGiftPackage0 => "iap_toopack_6",
        AfReport_ChangAnPropsGiftPackage3 => "iap_toopack_40",
        AfReport_climbTowerCommonSpeedUpPackageId0 => "iap_tower_booster_2",
        AfReport_climbTowerCommonSpeedUpPackageId1 => "iap_tower_booster_3",
        AfReport_KitSuzhouLionForest => "iap_theme_lion",
        AfReport_kitLimitedTroSuzhouLionForestUnder => "iap_suzhoulionforestunder",
        AfReport_KitHallstatt => "iap_hallsta",
        AfReport_kitPioneeringVillage => "iap_pioneervillage",
        AfReport_KitOakVillage => "iap_theme_oakvillage",
        AfReport_KitMaldives => "iap_theme_maldives",
        AfReport_VeniceRegatta => "iap_theme_venice",
        AfReport_Seattle => "iap_theme_seattle",
        AfReport_TurinMedievalStreets => "iap_theme_TurinMedievalStreets",
        AfReport_KitGarden => "iap_theme_garden",
        _ => null,
    };
}
