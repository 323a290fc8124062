/*
 * Sorts the player into an ad user type by the conversion data in the device's key store.
 * ThinkingMgr.Start runs Check after tracking has been opened. A campaign leads to TakeCampaign,
 * an organic install to TakeOrganic, and both end in Keep, which reports and stores a type only if
 * it differs from the stored one.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Kits;

/// <summary>Derives the player's ad user type from the install campaign.</summary>
internal sealed class InstallCampaign(ThinkingMgr reporter)
{
    private static UserDataManager Store => UserDataManager.Instance;

    private static bool HasAccount => KeepAccountSDKDataManagerNew.Instance is { Inited: true };

    public void Check()
    {
        // Without a readable map the stored type stays as it is and nothing is reported.
        if (Json.ReadMap(Store.GetString(AdUserRule.ConversionKey, "", KeyStore.Device)) is not { } conversion) return;

        // A campaign wins over the organic status; a key whose value is null counts as no
        // campaign.
        if (conversion.GetValueOrDefault("campaign") is { } campaign) TakeCampaign(UserDataManager.ToText(campaign));
        else if (HasAccount && Text("af_status").Contains("Organic", StringComparison.Ordinal)) TakeOrganic();

        // Reported whether or not there is an account or a type was found.
        var adSet = Text("af_adset");
        if (adSet != "") reporter.DispatchUserProperties(ThinkingPropertyKey.asset_adset, adSet.ToLowerInvariant());

        string Text(string key) => UserDataManager.ToText(conversion.GetValueOrDefault(key));
    }

    private void TakeCampaign(string campaign)
    {
        reporter.DispatchUserProperties(ThinkingPropertyKey.asset_ad_campaign, campaign);
        // Empty pieces are dropped, so "a||b" gives two fragments. Without any, or without an
        // account, the campaign has been reported but the type stays.
        var fragments = Store.GetString(AdUserRule.AdCampaignsKey, "", KeyStore.Device).Split('|', StringSplitOptions.RemoveEmptyEntries);
        if (fragments.Length == 0 || !HasAccount) return;

        var type = AdUserRule.ForCampaign(campaign, fragments);
        // The reason follows from the type: an enum value of 2 would give 200. Other types pass 0
        // and are stored without the event.
        Keep(type, type is AdUserType.IAA or AdUserType.NotIAA ? (int)type * 100 : 0);
    }

    private void TakeOrganic() => Keep(AdUserRule.ForOrganic(), 500);

    /// <param name="number">The reason of the change, for the report; 0 reports nothing.</param>
    private void Keep(AdUserType type, int number)
    {
        if ((int)type == Store.GetInt(AdUserRule.TypeKey)) return;
        if (number != 0) reporter.Dispatch(ThinkingEventKey.event_aduser, (int)type, number);
        Store.SetInt(AdUserRule.TypeKey, (int)type);
        reporter.DispatchUserProperties(ThinkingPropertyKey.asset_ad_user, (int)type);
    }
}
