namespace Brenvale.Protocol;

/// <summary>What is in a paint pack.</summary>
public sealed record GraffitiChamberComoeGiftData(int brushRewardNum, int coinRewardNum);
