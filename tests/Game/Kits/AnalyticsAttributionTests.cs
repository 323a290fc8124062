/*
 * Runs the campaign check of the analytics over a table of stored states and compares the kind of
 * ad user it leaves behind. Each row writes the kind so far, the list of ad campaigns and the
 * conversion data, so no row depends on the one before.
 */
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Kits;

public sealed class AnalyticsAttributionTests
{
    [Fact]
    public void TheStartOfTheAnalyticsKnowsWhoSeesAdsAsTheLoginDoes()
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        // The list is split at "|" and found in the campaign whatever its case: "ads" is in
        // Summer_ADS_01, which gives IAA, but not in Summer_01, which gives NotIAA. An empty list
        // decides nothing, a kind other than Normal stays, and an organic install makes an
        // undecided player Normal.
        foreach (var (before, campaigns, conversion, after) in new[]
        {
            (AdUserType.Normal, "web|ads", """{"campaign":"Summer_ADS_01"}""", AdUserType.IAA),
            (AdUserType.Normal, "web|ads", """{"campaign":"Summer_01"}""", AdUserType.NotIAA),
            (AdUserType.Normal, "", """{"campaign":"Summer_01"}""", AdUserType.Normal),
            (AdUserType.NotIAA, "ads", """{"campaign":"Summer_ADS_01"}""", AdUserType.NotIAA),
            (AdUserType.IAA, "ads", """{"af_status":"Organic"}""", AdUserType.IAA),
            (default, "ads", """{"af_status":"Organic"}""", AdUserType.Normal),
            (default, "ads", """{"af_status":"Paid"}""", default),
        })
        {
            AdUserRule.Stored = before;
            UserDataManager.Instance.SetString(AdUserRule.AdCampaignsKey, campaigns, KeyStore.Device);
            UserDataManager.Instance.SetString(AdUserRule.ConversionKey, conversion, KeyStore.Device);
            new InstallCampaign(ThinkingMgr.Instance).Check();
            Assert.Equal(after, AdUserRule.Stored);
        }
    }
}
