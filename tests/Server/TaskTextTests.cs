/*
 * Checks that each thing a player does moves just those tasks whose English text asks for it. The
 * acts table pairs a pattern for the text with the messages that perform the act. The test gives
 * each pattern its own player, reads the tasks of all features before and after the act, and
 * compares the tasks that moved with those the pattern names. ReadTasks brings the features'
 * different records into one form, keyed by text, and looks the texts up in the same design tables
 * the constructor loads.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>The tasks of all features count what their texts ask for, and nothing else.</summary>
public sealed class TaskTextTests : DrawTest
{
    private const int Windmill = 7, Amount = 2;

    /// <summary>What players do, by the words with which tasks ask for it.</summary>
    private static readonly Dictionary<string, Func<TestPlayer, Task>> acts = new()
    {
        ["^Finish .*model"] = player => Report(player, 1, Windmill),
        ["^Use .*tip"] = player => Report(player, 2),
        ["^Fight .*arena"] = player => Report(player, 3),
        ["Fortune Tower"] = async player =>
        {
            await Report(player, 4);
            // The travel diary gets a message of its own besides the general report, with the same
            // 70 that ReadTasks asks for.
            await Ask<object>(player, TRAVEL_SEND_TASK_DATA, new TraveDiaryReqEventData(1, 4, 0, 70));
        },
        ["^Play Cloud Climb"] = player => Report(player, 7),
        ["workshop"] = player => Report(player, 8),
        ["Graffiti"] = player => Report(player, 9),
        ["^Harvest"] = player => Report(player, 10),
        ["combo"] = player => Report(player, 11),
        ["Lucky Draw"] = player => Report(player, 12),
        ["Daily {?0?:?Draw"] = player => Report(player, 13),
        ["^Take a video gift"] = player => Report(player, 14),
        ["^Win an arena battle"] = player => Report(player, 15),
        ["expedition"] = player => Report(player, 19),
        ["^Watch .*video"] = player => Report(player, 21),
        ["^Give your pets? .*gift"] = player => Report(player, 23),
        ["Sky Tower"] = player => Report(player, 24),
        ["^Spend .*diamonds"] = player => Spend(player, Diamonds),
        ["^Spend .*coins"] = player => Spend(player, Coins),
    };

    private readonly DesignTables tables;

    /// <summary>A day on which all activities with tasks run.</summary>
    public TaskTextTests()
    {
        // Assert.Fail is handed over as the receiver of messages, so a complaint about a table
        // fails the test instead of passing unseen.
        tables = new(Path.Combine(Folder, "tables"), Assert.Fail);
        Clock.Now = new DateTimeOffset(2024, 1, 28, 10, 0, 0, TimeSpan.Zero).AddDays(28 * 20);

        // Here the game's reports stand for everything.
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Rules"), "*.json"))
            Write($"rules/{Path.GetFileName(file)}", File.ReadAllBytes(file));
        // This must come after the loop, which would otherwise put a copied Tasks.json back in
        // place of the empty rules.
        Write("rules/Tasks.json", "{}");
    }

    [Fact]
    public async Task AnActCountsForTheTasksThatNameItAndOnTheNextDayAgain()
    {
        // Faults are collected and shown together at the end, so one run lists every wrong task
        // and not only the first.
        List<string> faults = [];
        var players = new Dictionary<string, TestPlayer>();
        // Each pattern has its own player, so that progress from one act cannot finish or move a
        // task meant for another.
        foreach (var words in acts.Keys) players[words] = await LogIn($"the device of who does {words}");
        for (var day = 1; day <= 2; day++, SkipDays(1))
        {
            foreach (var (words, player) in players)
            {
                // The goods are added before the first reading. Spend then has its 2 to pay with,
                // and receiving them is not mistaken for the act.
                await player.Add(Coins, Amount);
                await player.Add(Diamonds, Amount);
                var before = await ReadTasks(player);
                await acts[words](player);
                var after = await ReadTasks(player);
                // A task that was not in the first reading starts from 0, because
                // GetValueOrDefault gives (0, false). If it appears with progress, it counts as
                // moved.
                var counted = after.Where(task => task.Value.Done > before.GetValueOrDefault(task.Key).Done).Select(task => task.Key);
                // Tasks already reached are left out, since their count need not rise any more. On
                // the second day this can leave none, so the check that a pattern names some task
                // is made on day 1 only.
                var named = before.Where(task => !task.Value.IsReached && Regex.IsMatch(task.Key, words)).Select(task => task.Key).ToList();
                faults.AddRange(counted.Except(named).Select(task => $"Day {day}: {words} counts for {task}"));
                faults.AddRange(named.Except(counted).Select(task => $"Day {day}: {words} does not count for {task}"));
                if (day == 1 && named.Count == 0) faults.Add($"No task asks for {words}");
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static Task<object> Report(TestPlayer player, int act, int level = 0) =>
        Ask<object>(player, TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, act, 0, 1, level, 0));

    private static async Task Spend(TestPlayer player, int goods) =>
        Assert.Equal(0, (await player.Post("checkorder/resource/operation?operation=10002", new GoodsSynCostData
        {
            costType = goods,
            costNum = Amount,
        })).code);

    /// <summary>How far each task is, by its text and feature.</summary>
    private async Task<Dictionary<string, (int Done, bool IsReached)>> ReadTasks(TestPlayer player)
    {
        var daily = await Ask<TaskListData>(player, DAILYTASK_GLOBAL_CONFIG, new DailyTaskConfigReqData([], []));
        var weekly = await Ask<TaskListData>(player, WEEKLYTASK_GLOBAL_CONFIG, new DailyTaskConfigReqData([], []));
        var diary = await Ask<TraveDiaryConfigData>(player, TRAVEL_GLOBAL_CONFIG, new TravelDiaryConfigReqData(70));
        var stars = await Ask<ChallengeStarTaskListResData>(player, CHALLENGESTAR_TASK_LIST, new ChallengeStarTaskListReq(4, 0, 0));
        var pass = await Ask<HomeBattleConfigData>(player, PETHOME_BATTLE_CONFIG, new HomeBattleConfigReq(10));
        var firstDays = await Ask<SevenSignGlobalData>(player, SEVEN_SIGN_GLOBAL_CONFIG, new { });
        // Features mark a reached task differently: the diary with a status above 1, the others
        // with one above 0. The first days have no status here, so progress is compared with the
        // first number of finishCond: for "3,20" the task is reached at 3.
        return new(
        [
            .. daily.dayTasks.Concat(weekly.dayTasks).Select(task => Row(
                tables.Rows<DailyTaskSystem_TaskData>().Find(row => row.Id == task.id)!.TaskLanguageId, "tasks", task.id, task.num,
                task.status > 0)),
            .. diary.travelDiaries.Select(task => Row(
                tables.Rows<TravelDiaryConfig_TraveDiaryConfigTaskData>().Find(row => row.TaskId == task.taskId)!.TaskLanguageId,
                "diary", task.taskId, task.progress, task.status > 1)),
            .. stars.starChallengeDayTask.Select(task => Row(task.taskLanguageId, "stars", task.id, task.num, task.status > 0)),
            .. pass.taskList.Select(task => Row(
                tables.Rows<IslandBPConfig_islandBPTaskData>().Find(row => row.Id == task.id)!.TaskLanguageId, "pass", task.id, task.num,
                task.state > 0)),
            .. firstDays.sevenTaskInfo.SelectMany(day => day.sevenTasks).Select(task => Row(
                tables.Rows<NewUserGuide_TaskUserGuide>().Find(row => row.Id == task.id)!.TaskDes, "first days", task.id,
                task.scheduleSum, task.scheduleSum >= int.Parse(task.finishCond!.Split(',')[0], CultureInfo.InvariantCulture))),
        ]);
    }

    /// <summary>
    /// An id without an English text ends the test with an exception, because the result of Find is
    /// used unchecked.
    /// </summary>
    private KeyValuePair<string, (int Done, bool IsReached)> Row(int text, string feature, int id, int done, bool isReached) =>
        new($"{tables.Rows<LanguageSplit_english>().Find(row => row.Id == text)!.English} ({feature} {id})", (done, isReached));
}
