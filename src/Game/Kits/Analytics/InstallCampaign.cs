using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Store;

namespace Brenvale.Game.Kits;

/// <summary>Learns from the advertisement that brought the player how many ads the player should see.</summary>
internal sealed class InstallCampaign(ThinkingMgr reporter)
{
    private const string Conversion = "conversionDataKey";
    private const string AdCampaigns = "conversionIaaKey";
    private const string StoredType = "AdUserTypeSaveKey";

    private static UserDataManager Store => UserDataManager.Instance;

    private static bool HasAccount => KeepAccountSDKDataManagerNew.Instance is { Inited: true };

    private static bool HasPaid => PlayerPurchaseData.Instance.GetPaySumUSDValueByKey() > 0;

    private static AdUserType KnownType => (AdUserType)Store.GetInt(StoredType, (int)AdUserType.Normal);

    public void Check()
    {
        if (Json.ReadMap(Store.GetString(Conversion, "", true)) is not { } conversion) return;

        if (conversion.GetValueOrDefault("campaign") is { } campaign) TakeCampaign(UserDataManager.ToText(campaign));
        else if (HasAccount && Text("af_status").Contains("Organic", StringComparison.Ordinal)) TakeOrganic();

        var adSet = Text("af_adset");
        if (adSet != "") reporter.DispatchUserProperties(ThinkingPropertyKey.asset_adset, adSet.ToLowerInvariant());

        string Text(string key) => UserDataManager.ToText(conversion.GetValueOrDefault(key));
    }

    private void TakeCampaign(string campaign)
    {
        reporter.DispatchUserProperties(ThinkingPropertyKey.asset_ad_campaign, campaign);
        var fragments = Store.GetString(AdCampaigns, "", true).Split('|', StringSplitOptions.RemoveEmptyEntries);
        if (fragments.Length == 0 || !HasAccount) return;

        var isForAds = fragments.Any(fragment => campaign.Contains(fragment, StringComparison.OrdinalIgnoreCase));
        var type = HasPaid || KnownType == AdUserType.IAP ? AdUserType.IAP : isForAds ? TakeAdPlayer() : AdUserType.NotIAA;
        Keep(type, type is AdUserType.IAA or AdUserType.NotIAA ? (int)type * 100 : 0);
    }

    /// <summary>The ad-user type must never change once set; a change is reported.</summary>
    private static AdUserType TakeAdPlayer()
    {
        if (KnownType != AdUserType.NotIAA) return AdUserType.IAA;
        AdUserManager.Instance.ReportAdUserErrorVar(AdUserType.NotIAA, AdUserType.IAA);
        return AdUserType.NotIAA;
    }

    private void TakeOrganic()
    {
        var type = HasPaid ? AdUserType.IAP : KnownType;
        if (type is AdUserType.IAA or AdUserType.NotIAA) AdUserManager.Instance.ReportAdUserErrorVar(type, AdUserType.Normal);
        else if (type != AdUserType.IAP) type = AdUserType.Normal;
        Keep(type, 500);
    }

    /// <param name="number">Says in the report by what the type changed; 0 reports nothing.</param>
    private void Keep(AdUserType type, int number)
    {
        if ((int)type == Store.GetInt(StoredType)) return;
        if (number != 0) reporter.Dispatch(ThinkingEventKey.event_aduser, (int)type, number);
        Store.SetInt(StoredType, (int)type);
        reporter.DispatchUserProperties(ThinkingPropertyKey.asset_ad_user, (int)type);
    }
}
