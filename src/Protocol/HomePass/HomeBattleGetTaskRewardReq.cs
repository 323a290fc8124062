namespace Brenvale.Protocol;

/// <summary>Takes the hearts of a task.</summary>
/// <param name="rewardId">The task.</param>
public sealed record HomeBattleGetTaskRewardReq(int activityId, int rewardId);
