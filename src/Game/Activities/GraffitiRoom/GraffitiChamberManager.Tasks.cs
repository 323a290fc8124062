/*
 * Tells the tasks which daily task this activity counts, when it is shown and when nothing is left
 * to do.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>What the tasks ask.</summary>
public sealed partial class GraffitiChamberManager : ITaskActivity
{
    int? ITaskActivity.TaskActivityId => 67;

    bool ITaskActivity.Counts(DailyTaskNewType type) => type == DailyTaskNewType.JoinGraffitiChamber;

    /// <summary>
    /// Waiting or started is not enough: the player also needs OverallActivityEntrance.Models
    /// finished levels.
    /// </summary>
    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => (isWaiting || isStarted)
        && PlayerDataManager.Instance.GetIsFinishLevelCount() >= OverallActivityEntrance.Models;

    bool ITaskActivity.IsTaskExhausted(bool isStarted) => (isStarted || IsActivated()) && IsUnlockedAllKit();
}
