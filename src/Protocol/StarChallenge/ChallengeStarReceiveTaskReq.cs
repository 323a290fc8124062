namespace Brenvale.Protocol;

/// <summary>Claims a daily task.</summary>
public sealed record ChallengeStarReceiveTaskReq(int activityId, int id, int isVip, int gachaId);
