using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The celebration's prizes for battles, and the bonuses of the limited collection.</summary>
public sealed partial class ArenaManager
{
    private static AnniversaryManager Celebration => AnniversaryManager.Instance;

    /// <summary>As the latest reply told them, whether the arena or the celebration had asked.</summary>
    public List<AnniverTask> GetArenaTokenTasks() => [.. Celebration.Data.arenaTokenTasks];

    public AnniverTask? GetAnniverTaskDataByMaxNum(int maxNum) => GetArenaTokenTasks().Find(task => task.maxNum == maxNum);

    /// <summary>The track of prizes is there: while the celebration runs, and while days of it can be bought.</summary>
    public bool GetArenaTaskObjShowStatus() => Celebration.GetActivityState() switch
    {
        ActivityOpenStateEnum.Started => true,
        ActivityOpenStateEnum.Ended => !IsAllAnniversaryActivityFinished() && !Celebration.IsReallyEnd(),
        _ => false,
    };

    public bool IsAllAnniversaryActivityFinished() => Celebration.IsFinished();

    public bool IsRedPointOfArenaTask(List<AnniverTask> tasks) => GetArenaTaskObjShowStatus()
        && (tasks.Count == 0 ? Celebration.IsShowRedPoint() : tasks.Exists(task => task.taskStatus == AnniverTaskStatus.CanExchange));

    /// <summary>The main screen shows no button for the limited collection.</summary>
    public bool IsCollectionOpen() => false;

    /// <summary>The bonuses that run, the first to end first.</summary>
    public List<CollectBufferData> GetCollectBufferData() => [.. (Season?.bufferDataList ?? []).OrderBy(buff => buff.endTime)];

    public void SetHasClickedCollectionBtn() => ArenaKeys.CollectionSeen.Value = true;

    public bool IsBuffUpRedPoint() => ArenaKeys.BuffRaised.Value;

    public void SetBuffUpRedPoint(bool value) => ArenaKeys.BuffRaised.Value = value;

    public void GoCollection() => OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.LimitedCollect);
}
