namespace Brenvale.Protocol;

/// <summary>Takes a reward that the miles have reached.</summary>
public sealed record TraveDiaryReqExchangeReward(int activityId, int exchangeId, List<int> rewardedList);
