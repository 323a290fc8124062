using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.PuzzleModels;

namespace Brenvale.Game.Store;

/// <summary>Of the activities that take turns from release to release, the ones of this release.</summary>
internal static class RunningActivities
{
    public static CardTower? Tower =>
        ClimbTowerFragmentActivityManager.Instance.IsMustRealeseClimber() ? ClimbTowerFragmentActivityManager.Instance
        : ClimbTowerDiversifiedActivityManager.Instance.IsMustRealeseClimber() ? ClimbTowerDiversifiedActivityManager.Instance
        : null;

    public static PuzzleModelActivity? PuzzleModelEvent =>
        ClimbTowerPuzzleModelActivityManager.Instance.IsMustRealesePuzzle() ? ClimbTowerPuzzleModelActivityManager.Instance
        : ClimbTowerPuzzleModelDiversifiedActivityManager.Instance.IsMustRealesePuzzle()
            ? ClimbTowerPuzzleModelDiversifiedActivityManager.Instance
            : null;
}
