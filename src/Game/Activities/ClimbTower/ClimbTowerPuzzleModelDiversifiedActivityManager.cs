/*
 * Answers as the released puzzle-model tower that contains no kit; the remaining answers come from
 * PendingPuzzleModelEvent.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The second puzzle-model tower.</summary>
public sealed class ClimbTowerPuzzleModelDiversifiedActivityManager
    : PendingPuzzleModelEvent<ClimbTowerPuzzleModelDiversifiedActivityManager>
{
    [Pending("climb towers")]
    public bool IsContainsKitId(Kit kit) => false;

    [Pending("climb towers")]
    public bool IsMustRealesePuzzle() => true;
}
