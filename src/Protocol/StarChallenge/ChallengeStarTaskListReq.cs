namespace Brenvale.Protocol;

/// <summary>Asks for the daily tasks.</summary>
public sealed record ChallengeStarTaskListReq(int activityId, int isVip, int gachaId);
