namespace Brenvale.Protocol;

/// <summary>How a floor's reward is taken.</summary>
public enum GetTowerLevelRewardType
{
    None = -1,
    Normal = 0,

    /// <summary>After a video, or for an ad ticket.</summary>
    AdToken = 1,
}
