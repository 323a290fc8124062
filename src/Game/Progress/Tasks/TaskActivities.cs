using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>What the tasks need to know of the activities that they count.</summary>
internal static class TaskActivities
{
    private static List<ITaskActivity> All => ActivityManagers.All<ITaskActivity>();

    public static List<DailyTaskActivityOpenStateReqDataConfig> ActivityList(bool isWeekly) =>
    [
        .. from type in Enum.GetValues<DailyTaskNewType>()
           where !isWeekly || type is not (DailyTaskNewType.JoinHunt or DailyTaskNewType.JoinAdventure)
           let id = Of(type)?.TaskActivityId
           where id is not null
           select new DailyTaskActivityOpenStateReqDataConfig(id.Value, (int)type),
    ];

    /// <summary>The activity with a tab that ends a type of task; none for other types, and while no climb tower is released.</summary>
    public static CalendarActivity? HubActivityOf(DailyTaskNewType type) => Of(type) is { EndsItsTasks: true } activity
        ? activity as CalendarActivity
        : null;

    /// <summary>The activity with a tab that the server asks about tasks of a type; none for other types.</summary>
    public static CalendarActivity? TimedActivityOf(DailyTaskNewType type) =>
        Of(type) is { EndsItsTasks: false } and CalendarActivity { Kind: not OverallActivityType.None } activity ? activity : null;

    /// <summary>
    /// The first task of each type that the player cannot do any more. Ad tasks that this channel hides are among them, or they
    /// would light a red dot that nothing clears.
    /// </summary>
    public static List<int> GetFinishedActivityList(Func<DailyTaskNewType, bool> isStarted) =>
        [.. Enum.GetValues<DailyTaskNewType>().Where(type => IsExhausted(type, isStarted(type))).Select(type => (int)type * 100 + 1)];

    public static bool IsShown(DailyTaskData task)
    {
        if (IsAboutVideos(task.TaskType)) return !CNChannelTools.Instance.IsHardCodeChannel();
        var (isWaiting, isStarted) = (task.TaskStatus == DailyTaskStatus.CanReceive, task.OpenStatus == ActivityOpenStateEnum.Started);
        return Of(task.TaskType) is { } activity ? activity.ShowsTask(isWaiting, isStarted) : isWaiting || !NeedsTower(task.TaskType);
    }

    private static ITaskActivity? Of(DailyTaskNewType type) => All.Find(activity => activity.Counts(type));

    private static bool IsAboutVideos(DailyTaskNewType type) =>
        type is DailyTaskNewType.JoinStoreWatchAd or DailyTaskNewType.WatchVideoAd;

    /// <summary>Nobody counts these while no climb tower is released.</summary>
    private static bool NeedsTower(DailyTaskNewType type) => type == DailyTaskNewType.JoinClimbTower;

    private static bool IsExhausted(DailyTaskNewType type, bool isStarted) => IsAboutVideos(type)
        ? CNChannelTools.Instance.IsHardCodeChannel()
        : Of(type)?.IsTaskExhausted(isStarted) == true;
}
