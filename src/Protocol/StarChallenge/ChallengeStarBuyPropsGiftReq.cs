namespace Brenvale.Protocol;

/// <summary>Claims a pack that was paid for.</summary>
/// <param name="playerHierarchyId">The product.</param>
/// <param name="leftTime">What the level has left of today's time; -1 without one, or for a level of another day.</param>
public sealed record ChallengeStarBuyPropsGiftReq(int activityId, int isVip, int playerHierarchyId, int leftTime);
