/*
 * Links the daily draw task to the gacha, and shows it only once the player has finished
 * GachaEntrance.Models levels.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>What the tasks ask.</summary>
public sealed partial class GachaManager : ITaskActivity
{
    int? ITaskActivity.TaskActivityId => 64;

    bool ITaskActivity.Counts(DailyTaskNewType type) => type == DailyTaskNewType.JoinGacha;

    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => (isWaiting || isStarted)
        && PlayerDataManager.Instance.GetIsFinishLevelCount() >= GachaEntrance.Models;
}
