namespace Brenvale.Protocol;

/// <summary>A square of stars. Whoever lights them all gets a model.</summary>
/// <param name="floorId">Never used again in a later round.</param>
/// <param name="rewardLevelId">The model.</param>
/// <param name="levelList">The stars row by row.</param>
public sealed record ChallengeStarFloorData(
    int floorId, int rewardLevelId, List<ChallengeStarLevelData> levelList, ChallengeStarFloorState floorState);
