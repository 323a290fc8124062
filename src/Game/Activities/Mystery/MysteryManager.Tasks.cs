/*
 * Tells which daily task types belong to the expeditions, and shows them once these are activated,
 * whatever the two arguments say.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>What the tasks ask.</summary>
public sealed partial class MysteryManager : ITaskActivity
{
    bool ITaskActivity.Counts(DailyTaskNewType type) =>
        type is DailyTaskNewType.JoinExpMystery or DailyTaskNewType.JoinStarMystery or DailyTaskNewType.JoinMystery;

    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => IsActivated();
}
