namespace Brenvale.Game.Progress;

/// <summary>The two families of achievements.</summary>
public enum AchievementType
{
    City = 1,
    System = 2,
}
