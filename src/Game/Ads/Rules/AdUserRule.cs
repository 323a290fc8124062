using Brenvale.Game.Store;

namespace Brenvale.Game.Ads;

/// <summary>Which type the install attribution gives a player. Both the login and the start of the analytics ask it.</summary>
internal static class AdUserRule
{
    public const string ConversionKey = "conversionDataKey";
    public const string AdCampaignsKey = "conversionIaaKey";
    public const string TypeKey = "AdUserTypeSaveKey";

    public static AdUserType Stored
    {
        get => (AdUserType)UserDataManager.Instance.GetInt(TypeKey, (int)AdUserType.Normal);
        set => UserDataManager.Instance.SetInt(TypeKey, (int)value);
    }

    /// <summary>The stored type, unless the player has paid.</summary>
    public static AdUserType Known => PlayerPurchaseData.Instance.GetPaySumUSDValueByKey() > 0 ? AdUserType.IAP : Stored;

    /// <summary>A player never goes back from NotIAA to IAA; the contradiction is reported.</summary>
    public static AdUserType ForCampaign(string campaign, IEnumerable<string> adCampaigns)
    {
        if (Known == AdUserType.IAP) return AdUserType.IAP;
        if (!adCampaigns.Any(piece => campaign.Contains(piece, StringComparison.OrdinalIgnoreCase))) return AdUserType.NotIAA;
        if (Known != AdUserType.NotIAA) return AdUserType.IAA;
        AdUserManager.Instance.ReportAdUserErrorVar(AdUserType.NotIAA, AdUserType.IAA);
        return AdUserType.NotIAA;
    }

    /// <summary>A player who once came by a campaign keeps the type; the contradiction is reported.</summary>
    public static AdUserType ForOrganic()
    {
        var type = Known;
        if (type is AdUserType.IAA or AdUserType.NotIAA) AdUserManager.Instance.ReportAdUserErrorVar(type, AdUserType.Normal);
        else if (type != AdUserType.IAP) type = AdUserType.Normal;
        return type;
    }
}
