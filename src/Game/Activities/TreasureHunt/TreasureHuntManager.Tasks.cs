/*
 * Ties the hunt to the daily task JoinHunt, which shows while the hunt is waiting, or once it has
 * started if its function is unlocked.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>What the tasks ask.</summary>
public sealed partial class TreasureHuntManager : ITaskActivity
{
    int? ITaskActivity.TaskActivityId => 24;

    bool ITaskActivity.Counts(DailyTaskNewType type) => type == DailyTaskNewType.JoinHunt;

    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => isWaiting
        || (isStarted && GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.TreasureHunt));

    bool ITaskActivity.IsTaskExhausted(bool isStarted) => IsActivated() && IsFinished();
}
