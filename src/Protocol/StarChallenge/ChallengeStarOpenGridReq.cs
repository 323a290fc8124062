namespace Brenvale.Protocol;

/// <summary>Lights a star with a card.</summary>
public sealed record ChallengeStarOpenGridReq(int activityId, int floorId, int poolId, int isVip);
