/*
 * Links the tower to its daily task and derives the task's visibility and exhaustion from the
 * tower's state.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the tasks ask.</summary>
public sealed partial class FortuneManager : ITaskActivity, IDailyTaskActivity
{
    bool ITaskActivity.EndsItsTasks => true;

    DailyTaskActivityType IDailyTaskActivity.DailyActivity => DailyTaskActivityType.Fortune;

    bool ITaskActivity.Counts(DailyTaskNewType type) => type == DailyTaskNewType.JoinFortune;

    /// <summary>
    /// A waiting task shows even before activation; isStarted has no influence.
    /// </summary>
    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => isWaiting || IsActivated();

    bool ITaskActivity.IsTaskExhausted(bool isStarted) => IsActivated() && IsFinished();
}
