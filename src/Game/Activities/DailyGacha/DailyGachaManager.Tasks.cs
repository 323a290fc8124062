/*
 * Ties the gacha to the task of joining it, which is shown while the activity is waiting or
 * started.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>What the tasks ask.</summary>
public sealed partial class DailyGachaManager : ITaskActivity
{
    int? ITaskActivity.TaskActivityId => 1;

    bool ITaskActivity.Counts(DailyTaskNewType type) => type == DailyTaskNewType.JoinDailyGacha;

    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => isWaiting || isStarted;
}
