namespace Brenvale.Protocol;

/// <summary>Asks for the floors.</summary>
/// <param name="levelModleList">The models of the kit that the player owns.</param>
public sealed record ChallengeStarConfigReqData(int activityId, int isVip, List<int> levelModleList);
