using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The tower whose floors differ.</summary>
public sealed class ClimbTowerDiversifiedActivityManager : PendingTimedActivity<ClimbTowerDiversifiedActivityManager>
{
    [Pending("climb towers")]
    public bool IsActived() => false;

    /// <summary>Whether this is the tower of the present version.</summary>
    [Pending("climb towers")]
    public bool IsMustRealeseClimber() => false;

    /// <summary>Which level of the tower it is, from 1; the present one unless another is given.</summary>
    [Pending("climb towers")]
    public int GetReportIndex(PuzzleName puzzle = PuzzleName.None) => 1;

    /// <summary>The stored keys of earlier seasons.</summary>
    [Pending("climb towers")]
    public IReadOnlyList<string> GetDeleteKeepAcountKeyList() => [];
}
