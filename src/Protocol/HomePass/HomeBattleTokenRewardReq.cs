namespace Brenvale.Protocol;

/// <summary>Takes one reward of the track, or all that are ready.</summary>
/// <param name="taskId">The level; 0 for all.</param>
/// <param name="isBp">1 for the paid row.</param>
/// <param name="isReceiveAll">1 for all that are ready.</param>
public sealed record HomeBattleTokenRewardReq(int activityId, int taskId, int isBp, int isReceiveAll);
