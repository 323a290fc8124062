namespace Brenvale.Game.Puzzle;

/// <summary>The kind of activity that a level is loaded for.</summary>
public enum PuzzleLevelType
{
    NONE = -1,
    DEFAULT = 0,
    LOSTPIECES = 1,
    ENTITYMODEL = 2,
    ClimbTowerFragment = 3,
    ClimbTowerAroundWorld = 4,
    ClimbTowerDiversified = 5,
}
