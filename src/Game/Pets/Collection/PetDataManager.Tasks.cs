/*
 * Counts sent pet gifts for tasks, and shows the task once a pet is unlocked and the home function
 * is open.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Pets;

/// <summary>What the tasks ask.</summary>
public sealed partial class PetDataManager : ITaskActivity
{
    bool ITaskActivity.Counts(DailyTaskNewType type) => type == DailyTaskNewType.SendPetGift;

    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => GetAllUnlockPetDatas().Count > 0
        && GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.PetHome);
}
