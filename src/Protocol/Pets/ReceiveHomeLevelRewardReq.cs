namespace Brenvale.Protocol;

/// <summary>Takes what a level has brought.</summary>
public sealed record ReceiveHomeLevelRewardReq(int level);
