namespace Brenvale.Protocol;

/// <summary>One activity that the game asks about.</summary>
/// <param name="knownPayout">The last round whose payout the game has kept.</param>
public sealed record OverAllActivityOpenStateReqDataConfig(int activityId, int activityType, int knownPayout = 0);
