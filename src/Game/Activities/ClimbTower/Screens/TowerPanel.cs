using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A screen that only the climb towers have.</summary>
public abstract class TowerPanel : StairPanel
{
    private protected CardTower Tower => (CardTower)Activity;

    private protected bool IsWorldTour => Route == PuzzleLevelEnterType.ClimbTowerAroundWorld;
}
