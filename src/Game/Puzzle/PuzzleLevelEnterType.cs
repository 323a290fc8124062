namespace Brenvale.Game.Puzzle;

/// <summary>The stair event or climb tower from which a level was entered.</summary>
public enum PuzzleLevelEnterType
{
    NONE = -1,
    UPSTAIR = 1, // the first stair event
    FLOURISHCHANGAN = 2, // the second stair event
    TROY = 3, // the third stair event
    FASTFURIOUS = 4, // the fourth stair event
    ClimbTowerFragment = 5,
    ClimbTowerAroundWorld = 6,
    ClimbTowerDiversified = 7,
}
