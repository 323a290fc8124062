namespace Brenvale.Game.Ads;

/// <summary>The formats for which the mediation service is started.</summary>
public enum IronSourceAdType
{
    IronSourceAdType_Banner_Interstitial_RewardVideo,
    IronSourceAdType_Banner,
    IronSourceAdType_Banner_Interstitial,
    IronSourceAdType_Banner_RewardVideo,
    IronSourceAdType_Interstitial,
    IronSourceAdType_Interstitial_RewardVideo,
}
