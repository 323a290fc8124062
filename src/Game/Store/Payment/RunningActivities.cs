/*
 * Picks the activity manager whose own release check says yes, so that callers need not know which
 * variant runs.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.PuzzleModels;

namespace Brenvale.Game.Store;

/// <summary>Of the activities that take turns from release to release, the ones of this release.</summary>
internal static class RunningActivities
{
    /// <summary>
    /// The order decides: if both managers answer yes, the fragment activity wins. Null when
    /// neither does, so callers must handle having no tower.
    /// </summary>
    public static CardTower? Tower =>
        ClimbTowerFragmentActivityManager.Instance.IsMustReleaseClimber() ? ClimbTowerFragmentActivityManager.Instance
        : ClimbTowerDiversifiedActivityManager.Instance.IsMustReleaseClimber() ? ClimbTowerDiversifiedActivityManager.Instance
        : null;

    public static PuzzleModelActivity? PuzzleModelEvent =>
        ClimbTowerPuzzleModelActivityManager.Instance.IsMustReleasePuzzle() ? ClimbTowerPuzzleModelActivityManager.Instance
        : ClimbTowerPuzzleModelDiversifiedActivityManager.Instance.IsMustReleasePuzzle()
            ? ClimbTowerPuzzleModelDiversifiedActivityManager.Instance
            : null;
}
