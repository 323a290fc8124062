/*
 * Tells both task systems when workshop tasks count and show; the type counted here is the one
 * StartRound adds to.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>What the tasks ask.</summary>
public sealed partial class WorkShopManager : ITaskActivity, IDailyTaskActivity
{
    bool ITaskActivity.EndsItsTasks => true;

    DailyTaskActivityType IDailyTaskActivity.DailyActivity => DailyTaskActivityType.WorkShop;

    bool ITaskActivity.Counts(DailyTaskNewType type) => type == DailyTaskNewType.JoinWorkshop;

    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => isWaiting || IsActivated();

    /// <summary>
    /// Owning all models exhausts the task only while the workshop is active.
    /// </summary>
    bool ITaskActivity.IsTaskExhausted(bool isStarted) => IsActivated() && IsFinished();
}
