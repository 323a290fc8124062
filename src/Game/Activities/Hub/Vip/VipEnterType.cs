/*
 * Numbers the activities that can open the VIP dialog; 0 is Puzzle, so an unset value means Puzzle
 * and not None.
 */
namespace Brenvale.Game.Activities.Hub;

/// <summary>The activities that can open the VIP dialog.</summary>
public enum VipEnterType
{
    None = -1,
    Puzzle = 0,
    Climb = 1,
    WorkShop = 2,
    KitPuzzle = 3,
    ClimbTowerAroundWorld = 4,
    ClimbTowerDiversified = 5,
    PuzzleDiversified = 6,
    GraffitiChamber = 7,
    CombosPop = 8,
    CivilizationTree = 9,
    TreasureHunt = 10,
    Adventure = 11,
    ChallengeStar = 12,
}
