/*
 * Checks which AdUserType follows from the stored conversion data of an install, the list of ad
 * campaigns and earlier purchases. Each case goes through Take, which sets the former type, stores
 * the conversion, runs the check and returns both the live and the stored type, so that a change
 * made in only one of them fails.
 */
using Brenvale.Game.Ads;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Ads;

/// <summary>Who sees ads, by what has brought the player to the game.</summary>
public sealed class InstallAttributionTests : IDisposable
{
    /// <summary>
    /// There is no campaign field here, unlike the case with an empty one. Both leave the former
    /// type as it was.
    /// </summary>
    private const string Organic = """{"af_status":"Organic","af_adset":"Spring"}""";
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The list is parted by bars and matched without regard to case: "Summer_ADS_01" contains
    /// "ads" and gives IAA, while "Summer_01" contains neither part and gives NotIAA. An empty list
    /// must match nothing.
    /// </summary>
    [Theory]
    [InlineData(AdUserType.Normal, """{"campaign":"Summer_ADS_01"}""", "web|ads", AdUserType.IAA)]
    [InlineData(AdUserType.Normal, """{"campaign":"Summer_01"}""", "web|ads", AdUserType.NotIAA)]
    [InlineData(AdUserType.Normal, """{"campaign":"Summer_ADS_01"}""", "", AdUserType.NotIAA)]
    [InlineData(AdUserType.IAA, """{"campaign":""}""", "web|ads", AdUserType.IAA)]
    [InlineData(AdUserType.IAA, Organic, "ads", AdUserType.IAA)]
    [InlineData(AdUserType.NotIAA, Organic, "ads", AdUserType.NotIAA)]
    [InlineData(AdUserType.Normal, Organic, "ads", AdUserType.Normal)]
    public void TheCampaignDecidesAndNobodyLosesItsTypeWithoutOne(
        AdUserType before, string conversion, string adCampaigns, AdUserType after) =>
        Assert.Equal((after, after), Take(before, conversion, adCampaigns));

    [Theory]
    [InlineData("""{"campaign":"Summer_ADS_01"}""")]
    [InlineData(Organic)]
    public void WhoHasPaidSeesNoAdsWhateverTheCampaign(string conversion)
    {
        // The purchase is recorded before Take sets the type to IAA, so IAP has to come out of the
        // steps in Take.
        PlayerPurchaseData.Instance.ReportPurchaseInfo(OfferUi.IdOf(PayProductEnum.Diamond_60));
        PlayerPurchaseData.Instance.SavePaySumUSDValue();
        Assert.Equal((AdUserType.IAP, AdUserType.IAP), Take(AdUserType.IAA, conversion, "ads"));
    }

    /// <summary>The types in this run and at the next start.</summary>
    private static (AdUserType Now, AdUserType Stored) Take(AdUserType before, string conversion, string adCampaigns)
    {
        var (users, store) = (AdUserManager.Instance, UserDataManager.Instance);
        users.SetAdUserType(before);
        users.SetAdUserType();
        // The conversion must be stored before the check, which is handed only the campaign list.
        store.SetString(AdUserRule.ConversionKey, conversion, KeyStore.Device);
        users.CheckConversionData(adCampaigns);
        return (users.GetAdUserType(), AdUserRule.Stored);
    }
}
