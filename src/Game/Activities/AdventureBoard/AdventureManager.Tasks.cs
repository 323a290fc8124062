/*
 * Ties the daily task of joining the adventure to this event. A waiting event shows it without the
 * unlock check, a started one only once the function is unlocked.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>What the tasks ask.</summary>
public sealed partial class AdventureManager : ITaskActivity
{
    int? ITaskActivity.TaskActivityId => 3;

    bool ITaskActivity.Counts(DailyTaskNewType type) => type == DailyTaskNewType.JoinAdventure;

    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => isWaiting
        || (isStarted && GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.Adventure));

    bool ITaskActivity.IsTaskExhausted(bool isStarted) => IsActivated() && IsFinished();
}
