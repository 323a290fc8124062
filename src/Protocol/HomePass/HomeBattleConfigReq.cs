namespace Brenvale.Protocol;

/// <summary>Asks for the season of the pet home's pass.</summary>
/// <param name="activityId">The number of the pass.</param>
public sealed record HomeBattleConfigReq(int activityId);
