namespace Brenvale.Game.Progress;

/// <summary>The page on which the achievements open.</summary>
public enum AchievementEnterType
{
    NONE = -1,
    Charactor = 0,
    City = 1,
    Sys = 2,
    CivilizationTree = 3,
}
