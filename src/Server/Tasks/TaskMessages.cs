/*
 * Handles the requests about daily and weekly tasks and counts the acts that move them forward.
 * Each handler builds a DailyTasks for its request, checks a status, records the claim and answers
 * through Reply, which also stores the note. Progress arrives in two ways: Count adds an act to
 * the note, and the game's own reports go through Adopt, which filters them before it hands them
 * to the player as acts. Claims are booked as goods by Pay, exchanges by a Bill.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Lists, counts and pays the daily and weekly tasks.</summary>
internal sealed class TaskMessages : IMessages, IActCounter
{
    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.DAILYTASK_GLOBAL_CONFIG, ListDaily);
        routes.On(NetMessageId.WEEKLYTASK_GLOBAL_CONFIG, ListWeekly);
        routes.On(NetMessageId.DAILYTASK_GET_TASK_REWARD, ClaimDaily);
        routes.On(NetMessageId.WEEKLYTASK_GET_REWARD, ClaimWeekly);
        routes.On(NetMessageId.DAILYTASK_GET_GIFT_REWARD, OpenGift);
        routes.On(NetMessageId.WEEKLYTASK_EXCHANGE_ITEM, Exchange);
        routes.On(NetMessageId.DAILYTASK_SEND_TASK_DATA, AddProgress);
        routes.On(NetMessageId.TASKSYSTEM_SEND_TASK_DATA, ReportEvent);
    }

    public void Count(Player player, PlayerAct act, int amount, int subject)
    {
        // Many acts have no task in the table; for those the note is neither read nor written.
        if (!player.Tables.Rows<DailyTaskSystem_TaskData>().Exists(task => task.TaskType == (int)act)) return;

        // No excluded list is passed, so the one that the game last sent stays in force.
        var tasks = new DailyTasks(player);
        tasks.Add(act, amount);
        tasks.Keep();
    }

    private static Reply<TaskListData> ListDaily(Player player, DailyTaskConfigReqData request) =>
        new DailyTasks(player, request.finishTaskIds).Reply(DailyTasks.Daily);

    private static Reply<TaskListData> ListWeekly(Player player, DailyTaskConfigReqData request)
    {
        var tasks = new DailyTasks(player, request.finishTaskIds);
        var list = tasks.Reply(DailyTasks.Weekly);
        // Shows how many of the needed tokens the player holds, in the order of the exchanges.
        list.bagItemList = [.. tasks.Exchanges.Select(row => player.Goods.Total(row.ExchangeNeed))];
        return list;
    }

    private static Reply<TaskListData> ClaimDaily(Player player, DailyTaskReqGetReward request) => Claim(player, request, DailyTasks.Daily);

    private static Reply<TaskListData> ClaimWeekly(Player player, DailyTaskReqGetReward request) =>
        Claim(player, request, DailyTasks.Weekly);

    private static Reply<TaskListData> Claim(Player player, DailyTaskReqGetReward request, int timeUnit)
    {
        var tasks = new DailyTasks(player, request.finishTaskIds);
        // The search covers the dealt tasks, not the whole table, so a closed or impossible task
        // is refused as not met. The request's configId is compared with TaskId, not with the Id
        // of the row.
        var task = tasks.Dealt(timeUnit).FirstOrDefault(row => row.TaskId == request.configId);
        if (task is null) return Refuse(tasks, timeUnit, DailyTaskStatus.UnReceive);
        if (tasks.StatusOf(task) is not DailyTaskStatus.CanReceive and var status) return Refuse(tasks, timeUnit, status);

        // The claim has to be entered before Paid, whose Reply stores the note and derives the
        // statuses. Entered later, it would be missing from both, and the reward could be claimed
        // again.
        tasks.Period(timeUnit).ClaimedTasks.Add(task.TaskId);
        return Paid(tasks, timeUnit, task.TaskId, Pay(player, task.TaskRewardGoodsId, 0));
    }

    private static Reply<TaskListData> OpenGift(Player player, DailyTaskGiftReqGetReward request)
    {
        var tasks = new DailyTasks(player, request.finishTaskIds);
        // An unknown box is an invalid request and gets no list, whereas one that can't be opened
        // yet, or was opened today, goes through Refuse.
        if (tasks.Gifts.FirstOrDefault(row => row.Id == request.configId) is not { } gift) return NetWorkErrorCode.INVALID_PARAM;
        if (tasks.StatusOf(gift) is not DailyTaskStatus.CanReceive and var status) return Refuse(tasks, DailyTasks.Daily, status);

        tasks.Period(DailyTasks.Daily).ClaimedExtras.Add(gift.Id);
        // The extra share needs both the request's flag and a month card that is running on the
        // server; the flag alone brings nothing.
        var extraPercent = request.vip && MonthCard.IsRunning(player) ? gift.RewardVipBuff : 0;
        return Paid(tasks, DailyTasks.Daily, gift.Id, Pay(player, gift.RewardGoodsIdAnd, extraPercent));
    }

    private static Reply<TaskListData> Exchange(Player player, WeeklyTaskExchangeReqData request)
    {
        var tasks = new DailyTasks(player);
        if (tasks.Exchanges.Find(row => row.Id == request.id) is not { } exchange) return NetWorkErrorCode.INVALID_PARAM;
        if (tasks.StatusOf(exchange) is not DailyTaskStatus.CanReceive and var status) return Refuse(tasks, DailyTasks.Weekly, status);

        var price = StoreGoods.Item(exchange.ExchangeNeed, tasks.Rules.ExchangePrice);
        // The result isn't read, because CanReceive above already means that the player holds at
        // least ExchangePrice tokens.
        new Bill(player).Sell(price, [StoreGoods.Item(exchange.ExchangeItem, exchange.ExchangeNum)]);
        // Must come before Reply, which stores the note and shows the exchange as used.
        tasks.Period(DailyTasks.Weekly).ClaimedExtras.Add(exchange.Id);
        var list = tasks.Reply(DailyTasks.Weekly);
        list.id = exchange.Id;
        // Read after the sale, so these are the new totals: first the goods received, then the
        // tokens paid.
        list.changeItemList = [player.Goods.Total(exchange.ExchangeItem), player.Goods.Total(exchange.ExchangeNeed)];
        return list;
    }

    private static Reply<TaskListData> AddProgress(Player player, DailyTaskReqEventData report)
    {
        // An unknown id counts nothing and still gets the lists. The empty list of levels means
        // that FinishModel and ObtainModel count nothing on this path; they need the level ids
        // that ReportEvent passes.
        if (player.Tables.Rows<DailyTaskSystem_TaskData>().Find(row => row.TaskId == report.configId) is { } task)
            Adopt(player, (PlayerAct)task.TaskType, report.num, []);
        // Built after Adopt, so that the lists start from a note that has the reported act in it.
        var tasks = new DailyTasks(player, report.finishTaskIds);
        var list = tasks.Reply(DailyTasks.Daily);
        list.weekTasks = tasks.Describe(DailyTasks.Weekly);
        return list;
    }

    /// <summary>A refusal would put a dialog over the level, so an unknown task is no error.</summary>
    private static Reply<TaskSystemReportMsgData> ReportEvent(Player player, TaskSystemReportReqData report)
    {
        // A report may begin a round of the collection, which takes the tokens of the last one.
        var before = player.Goods.Count(LimitedCollection.Token);
        // Taken before Adopt, like the token count above, because ChangesSince gets it afterwards
        // to find what the report has changed.
        var diary = new TravelDiary(player).Tasks;
        // A report names either several levels or a single one, which is wrapped in a list so that
        // Adopt sees one form.
        Adopt(player, (PlayerAct)report.taskType, report.num, report.towerLevelId ?? [report.levelId]);
        var list = new DailyTasks(player).Reply(DailyTasks.Daily);
        var tokens = player.Goods.Total(LimitedCollection.Token);
        return new TaskSystemReportMsgData
        {
            redDot = list.redDot,
            refreshTimeLeft = (int)Math.Min(list.refreshTimeLeft, int.MaxValue),
            finishTaskCount = list.finishTaskCount,
            dayTasks = [.. list.dayTasks.Select(task =>
                new TaskSystemMsgData(task.taskId, task.status, task.num, task.openStatus, task.taskType))],
            finishTaskRewardGiftIds = list.finishTaskRewardGiftIds,
            finishEventResponse = TravelDiaryMessages.ChangesSince(diary, player),
            changeItemList = tokens.itemNum == before ? [] : [tokens],
        };
    }

    /// <summary>Counts what the game says, unless a handler of the server names that act. Models must be levels of the table.</summary>
    private static void Adopt(Player player, PlayerAct act, int amount, List<int> levels)
    {
        var counted = player.Rules.On<TaskRules>("Tasks").CountedByServer;
        // Reported acts end at EnterAdventure, 25. A report of 101, LogIn, is dropped here, and so
        // is a type that the rules leave to the server, which would otherwise count twice.
        if (act > PlayerAct.EnterAdventure || counted.Contains((int)act)) return;

        if (act is PlayerAct.FinishModel or PlayerAct.ObtainModel)
        {
            var known = player.Tables.Rows<LevelConfig_Level>().Select(row => row.Id);
            // The reported amount is ignored: each known level counts 1. Intersect also drops
            // duplicates, so for levels 7, 7 and 999, with only 7 in the table, there is one act.
            foreach (var level in known.Intersect(levels)) player.Did(act, 1, level);
        }
        else
        {
            player.Did(act, amount);
        }
    }

    /// <summary>The list goes with a refusal, so that the game can correct what it shows.</summary>
    private static Reply<TaskListData> Refuse(DailyTasks tasks, int timeUnit, DailyTaskStatus status) => new(
        status == DailyTaskStatus.Received
            ? NetWorkErrorCode.DAILYTASK_REWARD_REPEAT_ERROR
            : NetWorkErrorCode.DAILYTASK_REWARD_NOTMEET_ERROR,
        tasks.Reply(timeUnit));

    private static TaskListData Paid(DailyTasks tasks, int timeUnit, int id, List<CBagItem> totals)
    {
        // The arguments are evaluated before this method runs, so the goods from Pay are booked by
        // the time Reply describes the tasks.
        var list = tasks.Reply(timeUnit);
        (list.currentId, list.bagItemList) = (id, totals);
        return list;
    }

    /// <summary>
    /// The share is rounded down for each item: 15 with 50 percent gives 15 + 750 / 100, which is
    /// 22. Tasks pass 0 and get the plain amounts, and a team that isn't in the table pays nothing.
    /// </summary>
    private static List<CBagItem> Pay(Player player, int teamId, int extraPercent) => StoreGoods.Add(player,
        StoreGoods.Team(player, teamId).ConvertAll(item => StoreGoods.Item(item.itemId, item.itemNum + item.itemNum * extraPercent / 100)));
}
