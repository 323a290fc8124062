/*
 * Tells the task system which daily task belongs to the garden and when to list it.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Garden;

/// <summary>What the tasks ask.</summary>
public sealed partial class CivilizationTreeManager : ITaskActivity
{
    int? ITaskActivity.TaskActivityId => 1;

    bool ITaskActivity.Counts(DailyTaskNewType type) => type == DailyTaskNewType.JoinCivilizationTree;

    /// <summary>
    /// Waiting and started garden alike show the task, provided the function is unlocked.
    /// </summary>
    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => (isWaiting || isStarted)
        && GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.CivilizationTree);
}
