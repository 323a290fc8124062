namespace Brenvale.Protocol;

/// <summary>What one task has paid.</summary>
public sealed record SecretReward(int id, List<CBagItem> rewardList);
