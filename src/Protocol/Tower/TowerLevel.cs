namespace Brenvale.Protocol;

/// <summary>One floor.</summary>
/// <param name="towerId">Its number, from 1.</param>
/// <param name="tags">The main property that scores it.</param>
public sealed record TowerLevel(int towerId, int levelId, int tags, TowerLevelChanllengeStatus status);
