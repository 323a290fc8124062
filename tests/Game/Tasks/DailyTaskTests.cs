/*
 * Checks the daily and weekly tasks both in DailyTaskManager and on the panel that a player taps
 * through. Tests of rewards report progress, claim, let the app run until idle and compare goods
 * counted before and after. Tests of routes send TaskRoutes from a task to its panel, also when
 * the activity is closed, locked or unknown. Some of them start a second game at the Veteran stage
 * and drive it through its own App and Hand, because Click, Skip and Report act on the first one.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tasks;

public sealed class DailyTaskTests : IDisposable
{
    /// <summary>The tasks of activities that don't run for this player.</summary>
    private static readonly DailyTaskNewType[] closed =
    [
        DailyTaskNewType.JoinClimbTower, DailyTaskNewType.JoinWorkshop, DailyTaskNewType.JoinGraffitiChamber,
        DailyTaskNewType.JoinCombos, DailyTaskNewType.JoinHunt, DailyTaskNewType.JoinAdventure, DailyTaskNewType.GetModel,
    ];

    /// <summary>
    /// xUnit makes a new instance for each test case, rows of a theory included, so each case
    /// starts its own game.
    /// </summary>
    private readonly TestGame game = new(PlayerStage.FirstCity);

    private static DailyTaskManager Tasks => DailyTaskManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void PlayLightsTheDotAndClaimsPayOnceAndLast()
    {
        Assert.False(Tasks.CanShowRedPoint());
        Tasks.AddDailyTaskCount(DailyTaskNewType.CompleteModels);
        // The dot must follow the count at once: the app hasn't run since the line above.
        Assert.True(Tasks.CanShowRedPoint());
        Report(DailyTaskNewType.CompleteModels, 1);
        Report(DailyTaskNewType.Prompt, 1);
        // Counted before the first claim, so that the sums below are the rewards alone.
        var (coins, bags) = (Count(GoodsType.Coin), Count(GoodsType.Charactor_UpLevel));

        Click("DailyTaskEnter", "Task101/receiveBtn");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.CommonAnimationDialog));
        Click("Task201/receiveBtn", "Gift4/CanReceiveObj", "DailyTaskGiftRewardPanel/receiveBtn");
        // The two claimed tasks, 101 and 201, have moved behind the open ones.
        Assert.Equal([103, 104, 203, 1301, 101, 201], game.Hand.Sight.Find("DailyList").GetAllBelow<DailyTaskItem>().Select(IdOf));
        // After a restart the goods and the dot no longer rest on what the panel left in memory,
        // so the rewards must have been kept.
        game.Restart();

        Assert.Equal((coins + 100, bags + 10), (Count(GoodsType.Coin), Count(GoodsType.Charactor_UpLevel)));
        Assert.False(Tasks.CanShowRedPoint());

        // Cuts the four letters of "Task" off the name of the row: "Task101" gives 101.
        static int IdOf(DailyTaskItem row) => int.Parse(row.Name[4..], null);
    }

    [Fact]
    public void AClaimWithoutAnAnswerIsPaidOnceAndShowsItsRewardAtTheNextPress()
    {
        Report(DailyTaskNewType.CompleteModels, 1);
        var coins = Count(GoodsType.Coin);
        Click("DailyTaskEnter");
        // The claim reaches the server, but its answer is dropped, so the game can't know yet that
        // it was paid.
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.DAILYTASK_GET_TASK_REWARD;

        Click("Task101/receiveBtn");
        // Spending 20 between the two presses makes the sum telling: 50 for the claim less 20
        // gives coins + 30, while a second payment would give coins + 80.
        PlayerDataManager.Instance.CostGoods(GoodsType.Coin, 20, _ => { });
        game.App.RunUntilIdle();
        Click("Task101/receiveBtn");

        Assert.True(UIManager.Instance.IsOpenPanel(GameState.CommonAnimationDialog));
        Assert.Equal((coins + 30, DailyTaskStatus.Received), (Count(GoodsType.Coin), Tasks.GetTaskDataById(101)!.TaskStatus));
    }

    [Fact]
    public void AClaimThatIsTappedTwiceAsksTheServerOnce()
    {
        Report(DailyTaskNewType.CompleteModels, 1);
        var coins = Count(GoodsType.Coin);
        Click("DailyTaskEnter");
        // The button is clicked directly, as the Click helper would run the app in between and let
        // the first claim finish before the second tap.
        var claim = game.Hand.Sight.Find("Task101/receiveBtn").Get<Button>()!;
        claim.Click();
        claim.Click();
        game.Settle(0.5f);
        // One reward of 50 and no dialog: the second tap neither pays again nor brings up an
        // error.
        Assert.Equal((coins + 50, false), (Count(GoodsType.Coin), UIManager.Instance.IsOpenPanel(GameState.CommonDialog)));
    }

    [Theory]
    [InlineData(103, NetWorkErrorCode.DAILYTASK_REWARD_NOTMEET_ERROR)]
    [InlineData(102, NetWorkErrorCode.DAILYTASK_REWARD_NOTMEET_ERROR)]
    [InlineData(101, NetWorkErrorCode.DAILYTASK_REWARD_REPEAT_ERROR)]
    public void TheServerRefusesWhatIsNotDue(int taskId, int code)
    {
        // Two models are enough for task 101 but not for 102 or 103. Claiming 101 here makes the
        // third row of the theory a repeated claim.
        Report(DailyTaskNewType.CompleteModels, 2);
        Tasks.ClaimTask(101);
        game.App.RunUntilIdle();
        // Counted after the good claim, so a refused one must leave the coins as they are.
        var (coins, answer) = (Count(GoodsType.Coin), 0);

        Tasks.ClaimTask(taskId, reply => answer = reply.Code);
        game.App.RunUntilIdle();

        Assert.Equal((code, coins), (answer, Count(GoodsType.Coin)));
    }

    /// <summary>
    /// Gift 4 holds 10 notes, and a card adds half of that: 10 + 5 = 15.
    /// </summary>
    [Theory]
    [InlineData(false, 10)]
    [InlineData(true, 15)]
    public void OnlyAMonthCardThatTheServerKnowsEnlargesAGift(bool isBought, int notes)
    {
        if (isBought)
        {
            PayMgr.Instance.ConfirmBuyProduct(PayProductEnum.MonthCard_Id, PurchaseEnterType.Store_Purchase);
            Click("PaymentSheet/ConfirmBtn");
        }
        else
        {
            // Marks the card as bought on the device only; the server hears of no purchase and
            // pays the plain gift.
            VipDataManager.Instance.BuyMonthCardSuccess();
        }

        Report(DailyTaskNewType.CompleteModels, 1);
        // Counted after the purchase, so that goods which the card itself may bring don't blur the
        // result.
        var before = Count(GoodsType.Charactor_UpLevel);

        Tasks.ClaimGift(4);
        game.App.RunUntilIdle();

        Assert.Equal(before + notes, Count(GoodsType.Charactor_UpLevel));
    }

    [Fact]
    public void WeeklyTokensBuyOneTicket()
    {
        Report(DailyTaskNewType.CompleteModels, 20);
        Report(DailyTaskNewType.Prompt, 5);
        var (tickets, tokens) = (Count(GoodsType.DailyGacha_Ticket), Count(GoodsType.DailyWeeklyTaskToken));
        // The first press comes before any weekly reward is claimed and must end in the tip
        // instead of a ticket.
        Click("DailyTaskEnter", "WeeklyTab", "exchangeButtonObj");
        Assert.True(game.Hand.Sight.Find("exchangeTipObj").IsActive);

        // The three rewards together pay for just one ticket. The second press on the exchange
        // finds too few tokens, so the tickets rise by 1 and the tokens end where they began.
        Click("Task102/receiveBtn", "Task105/receiveBtn", "Task202/receiveBtn", "exchangeButtonObj", "exchangeButtonObj");

        Assert.Equal((tickets + 1, tokens), (Count(GoodsType.DailyGacha_Ticket), Count(GoodsType.DailyWeeklyTaskToken)));
    }

    [Fact]
    public void MidnightRenewsTheOpenDailyListAndMondayTheWeeklyOne()
    {
        Report(DailyTaskNewType.CompleteModels, 3);
        Click("DailyTaskEnter");
        // The days skipped below only fit a start on Monday: 6 days lead to Sunday, in the same
        // week, and 1 more to the next Monday.
        Assert.Equal(DayOfWeek.Monday, TimeManager.Now.DayOfWeek);

        Skip(6);
        // The daily task starts again from 0, while the weekly one keeps its 3 until the week is
        // over.
        Assert.Equal((0, 3), (Tasks.GetTaskDataById(103)!.TaskProgress, Tasks.GetWeeklyTaskDataById(102)!.TaskProgress));

        Skip(1);
        Assert.Equal(0, Tasks.GetWeeklyTaskDataById(102)!.TaskProgress);
    }

    [Fact]
    public void AHiddenAdTaskLightsNoDot()
    {
        // The server takes the progress although this channel doesn't list the task, so neither
        // the dot nor the number of finished tasks may count it.
        Tasks.SendTaskData(DailyTaskNewType.WatchVideoAd, 1);
        game.App.RunUntilIdle();

        Assert.Equal((false, 0), (Tasks.CanShowRedPoint(), Tasks.GetFinishedTaskNumber()));
    }

    [Fact]
    public void ATaskOfAnActivityThatDoesNotRunIsNotListed()
    {
        const int ended = (int)ActivityOpenStateEnum.Ended;
        var rows = LocalModelManager.Instance.DailyTaskSystem_TaskData.GetAllBeans();
        // A handler of its own takes made-up states, so the lists of the running game stay as they
        // are.
        var tasks = new DailyTaskHandler(rows);
        // Each row is marked as ended, even those without an activity. CompleteModels must still
        // be listed, which shows that the state matters only for tasks tied to an activity.
        tasks.Apply(isWeekly: false, [.. rows.Select(row => new DailyTaskMsgData(row.Id, row.TaskId, 0, 0, 0, ended, row.TaskType, 1))]);

        var listed = tasks.Shown(isWeekly: false).ConvertAll(task => task.TaskType);
        Assert.Contains(DailyTaskNewType.CompleteModels, listed);
        Assert.Empty(listed.Intersect(closed));
    }

    [Fact]
    public void GoLeadsToTheWorldChoice()
    {
        Click("DailyTaskEnter", "Task101/goBtn");

        Assert.Equal(GameState.WorldChoicePanel, UIManager.Instance.GetCurrentState());
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.DailyTaskPanel));
    }

    [Fact]
    public void GoToAnActivityThatDoesNotRunLeavesThePlayerOnTheTasks()
    {
        Click("DailyTaskEnter");

        // Assert.All goes on after a failure and reports each failing type. The task panel is
        // opened only once, so a type that leads away also spoils the ones after it.
        Assert.All(closed, type =>
        {
            game.App.World.FindComponent<TaskRoutes>()!.GoToTask(type);
            game.App.RunUntilIdle();
            // Gives a panel or dialog the time to appear and cover the button.
            game.App.Run(0.4f);
            Assert.True(game.Hand.Sight.CanTouch("Task101/goBtn"));
        });
    }

    [Fact]
    public void ATaskOfAFeatureThatIsStillLockedSaysSo()
    {
        Click("DailyTaskEnter");
        var routes = game.App.World.FindComponent<TaskRoutes>()!;
        // This type leaves the list uncovered, while the next one answers with a dialog; both keep
        // the player from leaving.
        routes.GoToTask(DailyTaskNewType.JoinAreanTimes);
        game.Settle(0.5f);
        Assert.True(game.Hand.Sight.CanTouch("Task101/goBtn"));
        routes.GoToTask(DailyTaskNewType.SendPetGift);
        game.Settle(0.5f);
        Assert.Equal(Texts.Get(TextId.TaskNotOpenYet),
            UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text);
    }

    [Fact]
    public void EachTaskLeadsToWhereItIsDone()
    {
        // The manager singletons are reached through Instance, but waiting and touching must go
        // through veteran, not through the helpers of this class.
        using var veteran = new TestGame(PlayerStage.Veteran);
        Dictionary<DailyTaskNewType, GameState> places = new()
        {
            [DailyTaskNewType.Prompt] = GameState.WorldChoicePanel,
            [DailyTaskNewType.WatchVideoAd] = GameState.WorldChoicePanel,
            [DailyTaskNewType.ArenaWinTimes] = GameState.ArenaPanel,
            [DailyTaskNewType.ArenaMaxTier] = GameState.ArenaPanel,
            [DailyTaskNewType.JoinGacha] = GameState.GachaPanel,
            [DailyTaskNewType.JoinDailyGacha] = GameState.DailyGachaPanel,
            [DailyTaskNewType.JoinMystery] = GameState.MysteryPanel,
            [DailyTaskNewType.JoinStarMystery] = GameState.MysteryPanel,
            [DailyTaskNewType.JoinTower] = GameState.TowerSelectPanel,
        };
        foreach (var (type, place) in places)
        {
            // Clears the panel of the round before. Prompt and WatchVideoAd both lead to
            // WorldChoicePanel, so a leftover would let the second pass without opening anything.
            UIManager.Instance.HideAllUI();
            UIManager.Instance.ShowUI(GameState.DailyTaskPanel);
            veteran.Settle(0.5f);
            veteran.App.World.FindComponent<TaskRoutes>()!.GoToTask(type);
            veteran.Settle(0.5f);
            Assert.True(UIManager.Instance.IsOpenPanel(place), $"{type} opens {string.Join(" ", UIManager.Instance.OpenStates)}");
        }
    }

    /// <summary>The login has brought no answer about the activities, and neither does the first question.</summary>
    [Fact]
    public void GoAsksForAnActivityOfWhichNothingIsKnownYet()
    {
        // The answer is lost once while the game starts and once more when the task asks for it;
        // the third question, after Yes, gets through.
        using var veteran = new TestGame(PlayerStage.Veteran, _ => LoseStates());
        UIManager.Instance.HideAllUI();
        UIManager.Instance.ShowUI(GameState.DailyTaskPanel);
        veteran.Settle(0.5f);
        LoseStates();
        veteran.App.World.FindComponent<TaskRoutes>()!.GoToTask(DailyTaskNewType.JoinAdventure);
        veteran.Settle(0.5f);
        // The wait must end when the answer fails to come, or the loading screen would cover the
        // dialog that offers another try.
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.Loading));

        veteran.Hand.Click("CommonDialog/YesBtnObj");
        veteran.Settle(0.5f);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.OverallActivtyBar));
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.Loading));

        static void LoseStates() => NetWorkManager.Instance.LostReplyId = NetMessageId.ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG;
    }

    [Fact]
    public void WithoutNetworkThePanelOffersARetry()
    {
        // The network is cut only when the main screen is ready, so that the failure falls on
        // opening the panel and not on the start of the game.
        game.App.RunUntil(() => game.Hand.Sight.CanTouch("DailyTaskEnter"));
        game.App.Get<Device>().IsCutOff = true;
        // Cancel gives up and leaves the panel closed. The second round reconnects while the
        // dialog is open, so Yes repeats the request and succeeds.
        Click("DailyTaskEnter", "CommonDialog/CancelBtnObj");
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.DailyTaskPanel));

        Click("DailyTaskEnter");
        game.App.Get<Device>().IsCutOff = false;
        Click("CommonDialog/YesBtnObj");

        Assert.True(game.Hand.Sight.CanTouch("Task101/goBtn"));
    }

    [Fact]
    public void DeviceTasksOfAnActivityAreOpenWhileItRuns()
    {
        using var veteran = new TestGame(PlayerStage.Veteran);
        var module = DailyTaskDataModule.Instance;
        // Only the first row fits the call of Count below in both type and activity. The second
        // names the same activity under another type, and the third has the parameter 0.
        module.OnRefreshData(
        [
            new() { Id = 1, TypeID = (int)DailyTaskType.GoOnActivity, TypeParameter = $"{(int)DailyTaskActivityType.Fortune}" },
            new() { Id = 2, TypeID = (int)DailyTaskType.CompleteActivity, TypeParameter = $"{(int)DailyTaskActivityType.Fortune},1" },
            new() { Id = 3, TypeID = (int)DailyTaskType.GoOnActivity, TypeParameter = "0" },
        ]);
        module.Count(DailyTaskType.GoOnActivity, DailyTaskActivityType.Fortune);

        // The pairs are (open, can be received): just the first task is open, and one count is
        // enough for it.
        Assert.Equal([(true, true), (false, false), (false, false)], new[] { 1, 2, 3 }
            .Select(id => module.GetTaskData(id)!.NodeData).Select(node => (node.m_isOpen, node.m_isCanReceive)));
    }

    private static int Count(GoodsType type) => PlayerDataManager.Instance.GetGoods(type);

    private void Report(DailyTaskNewType type, int count)
    {
        // Runs until idle so that a claim right after it already finds the progress.
        TaskDebugOptions.Report(type, count);
        game.App.RunUntilIdle();
    }

    private void Skip(int days)
    {
        TimeManager.Skip(TimeSpan.FromDays(days));
        // The clock has jumped, but the game notices a new day only while it runs; 1.5 seconds are
        // enough for that, and the second run fetches the new lists.
        game.App.Run(1.5f);
        game.App.RunUntilIdle();
    }

    private void Click(params string[] names)
    {
        foreach (var name in names)
        {
            // Waits for each name in turn, so one call can go through panels that open each other.
            // The 0.4 seconds afterwards let an opening or closing panel finish before the next
            // name is looked for.
            game.App.RunUntil(() => game.Hand.Sight.CanTouch(name));
            game.Hand.Click(name);
            game.App.RunUntilIdle();
            game.App.Run(0.4f);
        }
    }
}
