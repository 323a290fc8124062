namespace Brenvale.Game.Progress;

/// <summary>The medals of an achievement.</summary>
public enum SysAchievementLevel
{
    None = 0,
    Copper = 1,
    Silver = 2,
    Gold = 3,
}
