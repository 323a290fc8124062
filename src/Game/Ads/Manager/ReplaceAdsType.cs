namespace Brenvale.Game.Ads;

/// <summary>What takes the place of some interstitials.</summary>
public enum ReplaceAdsType
{
    None = 0,
    Native = 1,
    RewardVideo = 2,
}
