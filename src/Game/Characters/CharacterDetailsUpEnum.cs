namespace Brenvale.Game.Characters;

/// <summary>The tabs of the detail screen.</summary>
public enum CharacterDetailsUpEnum
{
    None = 0,
    LevelUp = 1,
    StarLevelUp = 2,
    PhaseLevelUp = 3,
    Knowledge = 4,
    StarRoad = 5,
}
