/*
 * Ties the daily task for joining combo runs, which Enter counts, to the state of the event and
 * its kit.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>What the tasks ask.</summary>
public sealed partial class CombosPopManager : ITaskActivity
{
    int? ITaskActivity.TaskActivityId => 25;

    bool ITaskActivity.Counts(DailyTaskNewType type) => type == DailyTaskNewType.JoinCombos;

    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => (isWaiting || isStarted)
        && PlayerDataManager.Instance.GetIsFinishLevelCount() >= OverallActivityEntrance.Models;

    /// <summary>
    /// An activated event counts even if isStarted is false; the task is exhausted once the whole
    /// kit is unlocked.
    /// </summary>
    bool ITaskActivity.IsTaskExhausted(bool isStarted) => (isStarted || IsActivated()) && IsUnlockedAllKit();
}
