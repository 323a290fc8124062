namespace Brenvale.Protocol;

/// <summary>Buys hearts for diamonds; the server knows how many and for how much.</summary>
public sealed record HomeBattleBuyHeartReq(int activityId);
