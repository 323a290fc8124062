/*
 * Links the JoinTower task, which StartFloor counts once the ticket is paid, to this activity and
 * its rounds.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tower;

/// <summary>What the tasks ask.</summary>
public sealed partial class TowerDataManager : ITaskActivity
{
    int? ITaskActivity.TaskActivityId => 7;

    bool ITaskActivity.Counts(DailyTaskNewType type) => type == DailyTaskNewType.JoinTower;

    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => isWaiting || IsActivated();
}
