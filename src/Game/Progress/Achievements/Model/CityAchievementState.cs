namespace Brenvale.Game.Progress;

/// <summary>How far a city's pin is.</summary>
public enum CityAchievementState
{
    None = 0,
    UnActive = 1,
    Active = 2,
    Complete = 3,
}
