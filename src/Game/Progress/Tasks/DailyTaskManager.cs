/*
 * Keeps tasks, gift boxes and the token exchange in step with the server. Init loads the tables,
 * and LoadDataFromServer resets them and asks for both lists. Requests go through Send, which
 * applies the reply to the handlers through ApplyDaily or ApplyWeekly, resets the local counters,
 * raises the signals and then calls the caller back. Between replies, the Add and Update methods
 * change only the counters, from which CanShowRedPoint can light the dot early. LoadLocalData
 * replaces the handlers, so lists and tasks taken from them before are out of date afterwards.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>
/// The player's daily and weekly tasks. The server keeps them; between its replies, local counters let the red dot react at once.
/// </summary>
public sealed class DailyTaskManager : InnerSingleton<DailyTaskManager>
{
    private const int DailyRewardScene = 23;
    private const int GiftRewardScene = 32;

    /// <summary>
    /// Local progress by task id. It may run ahead of the server until the next reply with data
    /// overwrites it.
    /// </summary>
    private readonly Dictionary<int, int> taskFinishedNumDict = [];
    private DailyTaskHandler taskHandler = new([]);
    private DailyTaskGiftHandler giftHandler = new([]);
    private TaskTokenHandler tokenHandler = new([]);
    private TaskListData? weeklyList;
    private Deadline? dayEnd;
    private Deadline? weekEnd;
    private bool needShowRedPoint;
    private bool needShowWeeklyRedPoint;
    private bool hasInit;

    public Signal RedPointChanged { get; } = new();

    /// <summary>A reply has changed the tasks, the gift boxes or the exchange.</summary>
    public Signal Changed { get; } = new();

    public int DailyTaskRedDotNum { get; private set; }

    public int WeeklyTaskRedDotNum { get; private set; }

    /// <summary>Where tokens fly to, in the world.</summary>
    public Vector3 TokenIconPos { get; set; }

    private static SendOptions WeeklyOptions => ClaimFor(GiftRewardScene);

    /// <summary>
    /// A type passes the test when some task of it in the table was last reported as started,
    /// whether or not the player was given that task.
    /// </summary>
    private List<int> FinishedActivities => TaskActivities.GetFinishedActivityList(
        type => TasksOf(type).Any(task => task.OpenStatus == ActivityOpenStateEnum.Started));

    public void Init()
    {
        // A second call would wipe the loaded tasks and listen to the clock twice.
        if (hasInit) return;
        hasInit = true;
        LoadLocalData();
        TimeManager.OnMinutesChange.Add(_ => RefreshAfterMidnight());
    }

    /// <summary>Forgets the tasks of the account before, and asks for both lists.</summary>
    public void LoadDataFromServer()
    {
        // Comes before the requests, so that the tasks and counters of the former account are gone
        // while the replies are under way.
        LoadLocalData();
        RequestLists();
    }

    public void RequestLists()
    {
        RequestGlobalConfig(false);
        RequestWeeklyTaskGlobalConfig(false);
    }

    public void RequestGlobalConfig(bool isShowLoading, Action<NetReply>? onReply = null) => RequestList(false, isShowLoading, onReply);

    public void RequestWeeklyTaskGlobalConfig(bool isShowLoading, Action<NetReply>? onReply = null) =>
        RequestList(true, isShowLoading, onReply);

    public void ClaimTask(int taskId, Action<NetReply>? onReply = null) => Send(
        NetMessageId.DAILYTASK_GET_TASK_REWARD, new DailyTaskReqGetReward(taskId, FinishedActivities),
        ClaimFor(DailyRewardScene), onReply, ApplyDaily);

    public void ClaimGift(int giftId, Action<NetReply>? onReply = null) => Send(
        NetMessageId.DAILYTASK_GET_GIFT_REWARD,
        new DailyTaskGiftReqGetReward(giftId, PlayerDataManager.Instance.IsVipInEffect(), FinishedActivities),
        ClaimFor(GiftRewardScene), onReply, ApplyDaily);

    public void RequestWeeklyTaskReward(int taskId, Action<NetReply>? onReply = null) => Send(
        NetMessageId.WEEKLYTASK_GET_REWARD, new DailyTaskReqGetReward(taskId, FinishedActivities), WeeklyOptions, onReply, ApplyWeekly);

    public void RequestWeeklyExchangeItem(int id, Action<NetReply>? onReply = null) =>
        Send(NetMessageId.WEEKLYTASK_EXCHANGE_ITEM, new WeeklyTaskExchangeReqData(id), WeeklyOptions, onReply, ApplyWeekly);

    /// <summary>Reports progress to the server, unless the player has finished the type's activity.</summary>
    public void SendTaskData(DailyTaskNewType taskType, int num)
    {
        // Only a finished activity stops the report; a type without an activity gives null here
        // and is reported.
        if (TaskActivities.HubActivityOf(taskType)?.IsFinished() == true) return;

        var report = new DailyTaskReqEventData(GetTaskIdByType(taskType), num, FinishedActivities);
        Send(NetMessageId.DAILYTASK_SEND_TASK_DATA, report, SendOptions.Silent, null, ApplyDaily);
    }

    public void AddDailyTaskCount(DailyTaskNewType type) => AddTaskFinishCount(type, 1);

    /// <summary>
    /// Adds to the counter of each task of the type, so one event can move several tasks.
    /// </summary>
    public void AddTaskFinishCount(DailyTaskNewType type, int count) => ChangeCounters(type, before => before + count);

    /// <summary>
    /// Replaces the counters instead of adding, for callers that know the total.
    /// </summary>
    public void UpdateDailyTaskCount(DailyTaskNewType type, int count) => ChangeCounters(type, _ => count);

    /// <summary>The task that stands for a type in reports; 0 when the table has none.</summary>
    public int GetTaskIdByType(DailyTaskNewType type)
    {
        // The tasks are sorted by TaskId, so the lowest id of the type is taken.
        if (taskHandler.All.Count > 0) return TasksOf(type).FirstOrDefault()?.TaskId ?? 0;
        // Before the table is loaded, the id is worked out from the type: type 7 gives 701. The
        // types excluded here, and undefined ones, give 0.
        var hasTask = Enum.IsDefined(type)
            && type is not (DailyTaskNewType.None or DailyTaskNewType.TotalConsumeDiamondNum or DailyTaskNewType.BuyTravelVal);
        return hasTask ? (int)type * 100 + 1 : 0;
    }

    public bool IsActivated() => GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.DailyTask);

    /// <summary>
    /// A locked feature shows no dot. Otherwise any one source is enough: the server's flags, its
    /// counts, or a visible task whose local counter has reached its goal.
    /// </summary>
    public bool CanShowRedPoint() => IsActivated()
        && (needShowRedPoint || needShowWeeklyRedPoint || DailyTaskRedDotNum > 0 || WeeklyTaskRedDotNum > 0
            || GetPlayerTaskList().Concat(GetPlayerWeeklyTaskList()).Any(IsClaimableByCounter));

    public List<DailyTaskData> GetPlayerTaskList() => taskHandler.Shown(isWeekly: false);

    public List<DailyTaskData> GetPlayerWeeklyTaskList() => taskHandler.Shown(isWeekly: true);

    public DailyTaskData? GetTaskDataById(int taskId) => taskHandler.Find(isWeekly: false, taskId);

    public DailyTaskData? GetWeeklyTaskDataById(int taskId) => taskHandler.Find(isWeekly: true, taskId);

    public IReadOnlyList<DailyTaskGiftData> GetPlayerTaskGiftDataList() => giftHandler.Gifts;

    public int GetFinishedTaskNumber() => giftHandler.FinishedTaskNum;

    public TaskTokenData? GetExchangeById(int id) => tokenHandler.GetPlayerTokenDataById(id);

    /// <summary>
    /// Read from the last weekly list, which only RequestList stores; 0 before it has come or when
    /// it names no such token.
    /// </summary>
    public int GetExchangeNeedTokenNum() =>
        weeklyList?.exchangeNeed.Find(item => item.itemId == (int)GoodsType.DailyWeeklyTaskToken)?.itemNum ?? 0;

    public int GetMaxExchangeNum() => weeklyList?.exchangeNum ?? 0;

    /// <summary>When a list starts afresh; none before the server has told.</summary>
    public Deadline? GetRefreshTime(bool isWeekly) => isWeekly ? weekEnd : dayEnd;

    private static void PostRefreshIcon() => Instance.RedPointChanged.Raise();

    /// <summary>
    /// The server sends milliseconds that are left, so 90000 ends 90 seconds from now. Zero or less
    /// gives no deadline, and then RefreshAfterMidnight does not ask by itself.
    /// </summary>
    private static Deadline? EndOf(TaskListData data) =>
        data.refreshTimeLeft > 0 ? Deadline.In(TimeSpan.FromMilliseconds(data.refreshTimeLeft)) : null;

    private void LoadLocalData()
    {
        var tables = LocalModelManager.Instance;
        taskHandler = new(tables.DailyTaskSystem_TaskData.GetAllBeans());
        giftHandler = new(tables.DailyTaskSystem_Exchange.GetAllBeans());
        tokenHandler = new(tables.DailyTaskSystem_PaperExchange.GetAllBeans());
        // Counters must go with the tasks, or the progress of one account would light the dot of
        // the next.
        taskFinishedNumDict.Clear();
        (weeklyList, dayEnd, weekEnd) = (null, null, null);
        needShowRedPoint = false;
        needShowWeeklyRedPoint = false;
        DailyTaskRedDotNum = 0;
        WeeklyTaskRedDotNum = 0;
    }

    private static SendOptions ClaimFor(int coinScene) => new() { AlertWithoutNetwork = true, Scenes = new(coinScene) };

    private void RefreshAfterMidnight()
    {
        // Runs at each change of the minute and goes by the server's deadline, not the local date.
        // Until a reply brings a new deadline it asks again, and it fetches both lists though only
        // the day is checked.
        if (dayEnd is { IsOver: true }) RequestLists();
    }

    private IEnumerable<DailyTaskData> TasksOf(DailyTaskNewType type) => taskHandler.All.Where(task => task.TaskType == type);

    /// <summary>
    /// A missing counter counts as 0. With a goal of 3, a counter of 2 is not enough and 3 is; a
    /// received task stays out however high its counter is.
    /// </summary>
    private bool IsClaimableByCounter(DailyTaskData task) =>
        task.TaskStatus != DailyTaskStatus.Received && taskFinishedNumDict.GetValueOrDefault(task.TaskId) >= task.TaskConditionNum;

    private void ChangeCounters(DailyTaskNewType type, Func<int, int> change)
    {
        // The loop walks the tasks and not the dictionary, so writing entries here does not
        // disturb it.
        foreach (var task in TasksOf(type)) taskFinishedNumDict[task.TaskId] = change(taskFinishedNumDict.GetValueOrDefault(task.TaskId));
        PostRefreshIcon();
    }

    private void RequestList(bool isWeekly, bool isShowLoading, Action<NetReply>? onReply) => Send(
        isWeekly ? NetMessageId.WEEKLYTASK_GLOBAL_CONFIG : NetMessageId.DAILYTASK_GLOBAL_CONFIG,
        new DailyTaskConfigReqData(FinishedActivities, TaskActivities.ActivityList(isWeekly)),
        SendOptions.Silent with { ShowLoading = isShowLoading }, onReply, data =>
        {
            // Only a full list empties the set first, so tasks that it no longer names vanish;
            // replies to claims and reports just merge. As this runs with the reply, the old list
            // stays visible until then.
            taskHandler.Clear(isWeekly);
            if (isWeekly) ApplyWeekly(weeklyList = data);
            else ApplyDaily(data);
        });

    /// <summary>A refusal carries the list too, and corrects what the player sees.</summary>
    private void Send(int messageId, object request, SendOptions options, Action<NetReply>? onReply, Action<TaskListData> apply) =>
        NetWorkManager.Instance.Send<TaskListData>(messageId, request, reply =>
        {
            // Without data the tasks, counters and dots stay as they were, but the caller is still
            // called back.
            if (reply.Data is { } data)
            {
                // Must come before the counters are reset, because they copy the TaskProgress that
                // this sets.
                apply(data);
                TaskRewards.ReportTickets(data);
                (DailyTaskRedDotNum, WeeklyTaskRedDotNum) = (data.dailyRedDotNum, data.weeklyRedDotNum);
                // Drops any local lead: a counter of 5 falls to 3 if the server last reported 3.
                // This includes tasks that the reply did not mention.
                foreach (var task in taskHandler.All) taskFinishedNumDict[task.TaskId] = task.TaskProgress;
                PostRefreshIcon();
                Changed.Raise();
            }

            // Comes last, so the caller finds the new state already in place.
            onReply?.Invoke(reply);
        }, options);

    private void ApplyDaily(TaskListData data)
    {
        // A daily reply may carry weekly tasks too; a list that is null is skipped.
        taskHandler.Apply(isWeekly: false, data.dayTasks);
        taskHandler.Apply(isWeekly: true, data.weekTasks);
        giftHandler.SetGiftStatueFromServer(data.finishTaskRewardGiftIds, data.finishTaskCount);
        (needShowRedPoint, dayEnd) = (data.redDot, EndOf(data));
    }

    private void ApplyWeekly(TaskListData data)
    {
        // In a weekly reply the weekly tasks stand in dayTasks, the field that holds the daily
        // ones in a daily reply.
        taskHandler.Apply(isWeekly: true, data.dayTasks);
        tokenHandler.SetTokenStatusFromServer(data.tokenDatas);
        (needShowWeeklyRedPoint, weekEnd) = (data.redDot, EndOf(data));
    }
}
