namespace Brenvale.Protocol;

/// <summary>Claims a task.</summary>
public sealed record TraveDiaryReqGetReward(int taskId, int travelId);
