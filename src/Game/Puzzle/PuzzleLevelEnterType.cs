namespace Brenvale.Game.Puzzle;

/// <summary>The way into a level; it decides what starting costs, whether progress is kept and what finishing pays.</summary>
public enum PuzzleLevelEnterType
{
    NONE = -1, // cities, kits and reward levels
    DEFAULT = 0, // the wish tree and the physical-model tie-ins
    UPSTAIR = 1, // the first stair event
    FLOURISHCHANGAN = 2, // the second stair event
    TROY = 3, // the third stair event
    FASTFURIOUS = 4, // the fourth stair event
    ClimbTowerFragment = 5,
    ClimbTowerAroundWorld = 6,
    ClimbTowerDiversified = 7,
    ChallengeStar = 8,
}
