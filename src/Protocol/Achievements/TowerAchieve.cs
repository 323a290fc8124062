namespace Brenvale.Protocol;

/// <summary>How far a player is with one tower badge.</summary>
/// <param name="sum">How often it was won.</param>
public sealed record TowerAchieve(int achId, int sum, TowerAchievementState state);
