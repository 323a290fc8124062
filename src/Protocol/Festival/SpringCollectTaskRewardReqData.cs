namespace Brenvale.Protocol;

/// <summary>Claims the reward of a task with characters or kits.</summary>
public sealed record SpringCollectTaskRewardReqData(int activityId, int taskId);
