namespace Brenvale.Protocol;

/// <summary>Claims the reward of an arena badge.</summary>
public sealed record ArenaAchievementRequest(int achievementId);
