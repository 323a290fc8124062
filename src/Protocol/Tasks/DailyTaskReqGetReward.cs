namespace Brenvale.Protocol;

/// <summary>Claims the reward of a daily or weekly task.</summary>
public sealed record DailyTaskReqGetReward(int configId, List<int> finishTaskIds);
