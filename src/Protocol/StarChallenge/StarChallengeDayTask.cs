namespace Brenvale.Protocol;

/// <summary>A daily task that pays seconds.</summary>
/// <param name="num">How much of it is done.</param>
/// <param name="taskLanguageId">Its text.</param>
/// <param name="taskRewardHard">The seconds on channels without videos.</param>
public sealed record StarChallengeDayTask(
    int id, int num, ChallengeStarTaskStatus status, ChallengeStarTaskType taskType, int taskNum, int taskLanguageId,
    int taskReward, int taskRewardHard);
