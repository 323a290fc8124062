using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The tower whose stairs are jigsaws of a kit's models.</summary>
public sealed class ClimbTowerPuzzleModelActivityManager : PendingPuzzleModelEvent<ClimbTowerPuzzleModelActivityManager>
{
    /// <summary>True when this edition of the tower is the released one.</summary>
    [Pending("climb towers")]
    public bool IsMustRealesePuzzle() => false;

    [Pending("climb towers")]
    public bool IsContainsKitId(Kit kit) => false;
}
