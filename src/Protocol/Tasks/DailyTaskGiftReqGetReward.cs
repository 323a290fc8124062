namespace Brenvale.Protocol;

/// <summary>Opens a gift box.</summary>
public sealed record DailyTaskGiftReqGetReward(int configId, bool vip, List<int> finishTaskIds);
