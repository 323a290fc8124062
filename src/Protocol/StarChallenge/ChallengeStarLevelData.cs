namespace Brenvale.Protocol;

/// <summary>A star, and the level that lights it.</summary>
/// <param name="poolId">Its number on the floor, from 1.</param>
public sealed record ChallengeStarLevelData(int poolId, int levelId, ChallengeStarLevelState state);
