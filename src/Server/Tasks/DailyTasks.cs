/*
 * Works out which tasks, gift boxes and exchanges a player has, how far each one is and what can
 * be claimed. The constructor loads the kept note and picks today's and this week's period from
 * it; Add and the callers of Period change those objects in memory. Nothing is stored until Keep
 * runs, either directly or as the first step of Reply. The statuses are not kept but derived at
 * each read from progress, claims and the tables.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A player's tasks of today and this week, which begins on Monday.</summary>
internal sealed class DailyTasks
{
    public const int Daily = 1;
    public const int Weekly = 2;
    private const string NoteName = "tasks";
    private const int Started = 2;
    /// <summary>
    /// Gifts leaves out this many rows at the head of the table, so the order of the rows matters.
    /// </summary>
    private const int UnusedGiftRows = 3;
    private const int IdsPerType = 100;
    private const int DaysOfWeek = 7;

    private readonly Player player;
    private readonly TaskNote note;
    private readonly TaskPeriod day;
    private readonly TaskPeriod week;

    public DailyTasks(Player player, List<int>? excluded = null)
    {
        this.player = player;
        note = player.Note<TaskNote>(NoteName);
        // A given list replaces the kept one, without duplicates and cut to 100 ids, and an empty
        // one clears it. With null the kept list stays, which lets callers without a list from the
        // game use the last one. The periods are numbered by day and by day / 7, so day 16 belongs
        // to week 2.
        note.Excluded = excluded?.Distinct().Take(IdsPerType).ToList() ?? note.Excluded;
        (day, week) = (note.Days.Of(player.Today), note.Weeks.Of(player.Today / DaysOfWeek));
    }

    public TaskRules Rules => player.Rules.On<TaskRules>("Tasks");

    public IEnumerable<DailyTaskSystem_Exchange> Gifts => player.Tables.Rows<DailyTaskSystem_Exchange>().Skip(UnusedGiftRows);

    public List<DailyTaskSystem_PaperExchange> Exchanges => player.Tables.Rows<DailyTaskSystem_PaperExchange>();

    /// <summary>
    /// Claimed tasks are included, because a claim doesn't lower progress. Otherwise claiming a
    /// task would put the gift boxes out of reach again.
    /// </summary>
    private int FinishedToday => Dealt(Daily).Count(IsAtTarget);

    /// <summary>Counts an act for every task of its type.</summary>
    public void Add(PlayerAct act, int amount)
    {
        foreach (var progress in new[] { day.Progress, week.Progress })
        {
            // A tier is a level reached, not an amount to add up: after tier 3, a report of tier 2
            // leaves 3.
            if (act != PlayerAct.ReachArenaTier) progress.Raise((int)act, amount);
            else progress[(int)act] = Math.Max(progress.GetValueOrDefault((int)act), amount);
        }
    }

    public void Keep() => player.Keep(NoteName, note);

    public TaskPeriod Period(int timeUnit) => timeUnit == Weekly ? week : day;

    /// <summary>
    /// A task at its target stays in the list even when its activity has ended or its type has been
    /// excluded since, unless IsHidden applies. An unfinished one has to be possible still.
    /// </summary>
    public IEnumerable<DailyTaskSystem_TaskData> Dealt(int timeUnit) => player.Tables.Rows<DailyTaskSystem_TaskData>()
        .Where(task => task.TimeUnit == timeUnit && task.IsOpen == 1 && (IsAtTarget(task) || IsPossible(task.TaskType)));

    public DailyTaskStatus StatusOf(DailyTaskSystem_TaskData task) =>
        Status(Period(task.TimeUnit).ClaimedTasks.Contains(task.TaskId), IsAtTarget(task));

    public DailyTaskStatus StatusOf(DailyTaskSystem_Exchange gift) =>
        Status(day.ClaimedExtras.Contains(gift.Id), FinishedToday >= gift.ExchageNum);

    /// <summary>
    /// ClaimedExtras holds an id once for each exchange made, so the entries are counted against
    /// the weekly limit, where a gift needs only one entry.
    /// </summary>
    public DailyTaskStatus StatusOf(DailyTaskSystem_PaperExchange exchange) => Status(
        week.ClaimedExtras.Count(id => id == exchange.Id) >= Rules.ExchangesPerWeek,
        player.Goods.Count(exchange.ExchangeNeed) >= Rules.ExchangePrice);

    /// <summary>Keeps the tasks and describes one of the two lists.</summary>
    public TaskListData Reply(int timeUnit)
    {
        // Stores claims, progress and the excluded list, so a caller must make its changes before
        // it asks for the reply.
        Keep();
        // Both numbers are needed whichever list was asked for, since each answer carries the red
        // dots of the two lists. Gift boxes count with the daily tasks, exchanges with the weekly
        // ones.
        var daily = Waiting(Dealt(Daily).Select(StatusOf).Concat(Gifts.Select(StatusOf)));
        var weekly = Waiting(Dealt(Weekly).Select(StatusOf).Concat(Exchanges.Select(StatusOf)));
        return new TaskListData
        {
            redDot = (timeUnit == Weekly ? weekly : daily) > 0,
            dailyRedDotNum = daily,
            weeklyRedDotNum = weekly,
            refreshTimeLeft = (long)Math.Ceiling((EndOf(timeUnit) - player.Now).TotalMilliseconds),
            finishTaskCount = FinishedToday,
            dayTasks = Describe(timeUnit),
            finishTaskRewardGiftIds = day.ClaimedExtras,
            exchangeItem = [.. Exchanges.Select(row => new CBagItem { itemId = row.ExchangeItem, itemNum = row.ExchangeNum })],
            exchangeNeed = [.. Exchanges.Select(row => new CBagItem { itemId = row.ExchangeNeed, itemNum = Rules.ExchangePrice })],
            exchangeNum = Rules.ExchangesPerWeek,
            tokenDatas = [.. Exchanges.Select(row => new TaskTokenMsgData(row.Id, (int)StatusOf(row)))],
        };
    }

    public List<DailyTaskMsgData> Describe(int timeUnit) => [.. Dealt(timeUnit).Select(task => new DailyTaskMsgData(
        task.Id, task.TaskId, (int)StatusOf(task), ProgressOf(task), task.TaskConditionNum, Started, task.TaskType, timeUnit))];

    /// <summary>
    /// On day 16, 16 % 7 is 2, so the week ends 5 midnights ahead, at the start of day 21. The
    /// first day of a week gives 7, not 0.
    /// </summary>
    private DateTimeOffset EndOf(int timeUnit) =>
        player.Days.Midnight(player.Now, timeUnit == Weekly ? DaysOfWeek - player.Today % DaysOfWeek : 1);

    /// <summary>
    /// The claim is tested first, so a reward already taken stays Received although its target is
    /// still met.
    /// </summary>
    private static DailyTaskStatus Status(bool isClaimed, bool isMet) =>
        isClaimed ? DailyTaskStatus.Received : isMet ? DailyTaskStatus.CanReceive : DailyTaskStatus.UnReceive;

    private static int Waiting(IEnumerable<DailyTaskStatus> all) => all.Count(status => status == DailyTaskStatus.CanReceive);

    /// <summary>
    /// Capped at the target: progress 7 of 5 is shown as 5. A type without any progress gives 0.
    /// </summary>
    private int ProgressOf(DailyTaskSystem_TaskData task) =>
        Math.Min(Period(task.TimeUnit).Progress.GetValueOrDefault(task.TaskType), task.TaskConditionNum);

    private bool IsAtTarget(DailyTaskSystem_TaskData task) => !IsHidden(task.TaskType) && ProgressOf(task) >= task.TaskConditionNum;

    /// <summary>A finished activity still pays what it has earned, but tasks that the game never shows must not count.</summary>
    private bool IsHidden(int taskType) => IsExcluded(taskType) && !Rules.FunctionOfType.ContainsKey(taskType);

    /// <summary>
    /// The hundreds of an id are its task type: 1203 / 100 is 12, so this one id excludes every
    /// task of type 12.
    /// </summary>
    private bool IsExcluded(int taskType) => note.Excluded.Exists(id => id / IdsPerType == taskType);

    /// <summary>
    /// A type without an entry in a rule's dictionary passes that rule. HasLevelsFor likewise lets
    /// a function through when it has no unlock row or its UnlockType isn't "1".
    /// </summary>
    private bool IsPossible(int taskType) => !IsExcluded(taskType)
        && (!Rules.ActivityOfType.TryGetValue(taskType, out var activity) || Calendar.IsRunning(player, activity))
        && (!Rules.FunctionOfType.TryGetValue(taskType, out var function) || HasLevelsFor(function));

    /// <summary>The server knows only the number of finished levels; the game hides what other conditions still lock.</summary>
    private bool HasLevelsFor(int function) =>
        player.Tables.Rows<GuideAll_UnlockConfig>().Find(row => row.FeatureId == function) is not { UnlockType: "1" } unlock
        || player.Note<SendCompletePercentData>(ProgressMessages.Summary).modes
            >= int.Parse(unlock.UnlockNum, CultureInfo.InvariantCulture);
}
