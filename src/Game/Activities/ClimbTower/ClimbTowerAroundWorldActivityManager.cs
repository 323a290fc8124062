using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The tower around the world.</summary>
public sealed class ClimbTowerAroundWorldActivityManager : PendingTimedActivity<ClimbTowerAroundWorldActivityManager>
{
    /// <summary>Which level of the tower it is, from 1; the present one unless another is given.</summary>
    [Pending("climb towers")]
    public int GetReportIndex(PuzzleName puzzle = PuzzleName.None) => 1;

    /// <summary>The stored keys of earlier seasons.</summary>
    [Pending("climb towers")]
    public IReadOnlyList<string> GetDeleteKeepAcountKeyList() => [];
}
