namespace Brenvale.Protocol;

/// <summary>One target of the daily gifts or of a reward track.</summary>
/// <param name="needNum">The days, tokens or diamonds that reach it.</param>
public sealed record SpringTaskData(
    int id, FestivalTaskKind taskType, int needNum, FestivalRewardType rewardType, int rewardItem, int rewardNum,
    FestivalTaskStatus taskStatus);
