namespace Brenvale.Protocol;

/// <summary>Takes the seconds for a video.</summary>
/// <param name="challing">1 when they go to a running level.</param>
/// <param name="costAds">1 when an ad ticket replaces the video.</param>
/// <param name="leftTime">What the level has left of today's time; -1 without one, or for a level of another day.</param>
public sealed record ChallengeStarLookAdReq(int activityId, int challing, int isVip, int costAds, int leftTime) : IAdTicketRequest;
