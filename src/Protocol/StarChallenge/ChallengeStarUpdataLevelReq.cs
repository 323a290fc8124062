namespace Brenvale.Protocol;

/// <summary>Tells how a level ended.</summary>
/// <param name="leftTime">What it has left of today's time; -1 for a level of another day.</param>
/// <param name="buyOrAds">1 when the level got extra time.</param>
public sealed record ChallengeStarUpdataLevelReq(
    int activityId, int isVip, int floorId, int poolId, ChallengeStarCloseType closeType, int leftTime, int buyOrAds);
