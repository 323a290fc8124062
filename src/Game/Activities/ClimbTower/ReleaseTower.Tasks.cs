/*
 * Answers the task system from the tower's release and activity state. Counting a task needs only
 * the present release, while a task is exhausted only if the tower is both activated and finished.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What the tasks ask.</summary>
public abstract partial class ReleaseTower : ITaskActivity
{
    bool ITaskActivity.EndsItsTasks => true;

    bool ITaskActivity.Counts(DailyTaskNewType type) =>
        type == DailyTaskNewType.JoinClimbTower && IsMustReleaseClimber();

    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => isWaiting || IsActivated();

    bool ITaskActivity.IsTaskExhausted(bool isStarted) => IsActivated() && IsFinished();
}
