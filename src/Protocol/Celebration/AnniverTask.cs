namespace Brenvale.Protocol;

/// <summary>One mark of the celebration's track.</summary>
/// <param name="maxNum">The points that reach it.</param>
/// <param name="rewardItem">Type, id and count, joined by "_"; the type is a <see cref="FestivalRewardType"/>.</param>
public sealed record AnniverTask(int taskId, int taskType, int maxNum, AnniverTaskStatus taskStatus, string rewardItem);
