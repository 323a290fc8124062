namespace Brenvale.Protocol;

/// <summary>A part of a price.</summary>
/// <param name="rewardType">1 for diamonds, 2 for coins.</param>
public sealed record CombosPopRewardData(int rewardType, int rewardNum);
