namespace Brenvale.Protocol;

/// <summary>Opens a gift bag.</summary>
public sealed record ReqUnlockGift(int id, int rewardId);
