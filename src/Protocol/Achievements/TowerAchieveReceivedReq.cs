namespace Brenvale.Protocol;

/// <summary>Claims the reward of a tower badge.</summary>
public sealed record TowerAchieveReceivedReq(int achId);
