using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The tower that pays with pieces of characters.</summary>
public sealed class ClimbTowerFragmentActivityManager : PendingTimedActivity<ClimbTowerFragmentActivityManager>
{
    [Pending("climb towers")]
    public bool IsActived() => false;

    /// <summary>Whether this is the tower of the present version.</summary>
    [Pending("climb towers")]
    public bool IsMustRealeseClimber() => true;

    /// <summary>Which level of the tower it is, from 1; the present one unless another is given.</summary>
    [Pending("climb towers")]
    public int GetReportIndex(PuzzleName puzzle = PuzzleName.None) => 1;
}
