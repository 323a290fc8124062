/*
 * Keeps the tasks and token boxes of a player's first seven days: it counts acts towards tasks,
 * pays finished tasks in goods and tokens, and opens boxes once enough tokens are owned. Acts come
 * in through Count, claims through ClaimTask and ClaimBox, and Settle claims what is left. Status
 * is not stored but derived from the claimed lists, the login days, the progress and the tokens in
 * the player's goods. Callers must call Keep after a change.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's tasks and boxes of the first seven days. <see cref="Keep"/> stores what was changed.</summary>
internal sealed class SevenSign(Player player)
{
    /// <summary>
    /// The goods that tasks pay beside their reward and that boxes are measured by. Opening a box
    /// takes no tokens away, so one stock counts towards all boxes.
    /// </summary>
    public const int Token = 1001;
    private const int LastGift = 3;
    private const string Name = "seven days";

    public SevenSignState State { get; } = player.Note<SevenSignState>(Name);

    private List<NewUserGuide_TaskUserGuide> Tasks => player.Tables.Rows<NewUserGuide_TaskUserGuide>();

    private List<NewUserGuide_TaskTokenReward> Boxes => player.Tables.Rows<NewUserGuide_TaskTokenReward>();

    private SevenSignRules Rules => player.Rules.On<SevenSignRules>("SevenSign");

    public void Keep() => player.Keep(Name, State);

    public void Count(PlayerAct act, int amount, int subject)
    {
        if (act == PlayerAct.LogIn) CountLogin();
        foreach (var task in Tasks)
        {
            // Progress also grows for tasks whose day hasn't come yet; StatusOf holds those back
            // until enough login days are counted.
            if (GainOf(task, act, amount, subject) is > 0 and var gain) State.Progress.Raise(task.Id, gain);
        }
    }

    /// <summary>Counts today, once.</summary>
    public void CountLogin()
    {
        // The allowance lets only the first call of a day through, so both the login act and the
        // configuration request may call this.
        if (new DailyAllowance(player, Name + "/day").UseOnce()) State.LoginDays++;
    }

    /// <summary>Pays a finished task; nothing for one that was paid before.</summary>
    /// <returns>False when it is not finished.</returns>
    public bool ClaimTask(int id, SevenSignGlobalData reply)
    {
        // An unknown id is answered like an unfinished task.
        if (Tasks.Find(row => row.Id == id) is not { } task || StatusOf(task) == SevenSignStatus.UnReceive) return false;
        // A repeated claim is a success that adds nothing to the reply, so asking twice does no
        // harm.
        if (StatusOf(task) == SevenSignStatus.Received) return true;

        State.ClaimedTasks.Add(id);
        Pay(RewardsOf(task), reply);
        return true;
    }

    /// <summary>Opens a box whose tokens are reached; nothing for one that was opened before.</summary>
    /// <param name="ownedLevels">The models that the device knows as the player's.</param>
    /// <returns>False when tokens are missing.</returns>
    public bool ClaimBox(int id, IReadOnlyCollection<int> ownedLevels, SevenSignGlobalData reply)
    {
        if (Boxes.Find(row => row.Id == id) is not { } box || StatusOf(box) == SevenSignStatus.UnReceive) return false;
        if (StatusOf(box) == SevenSignStatus.Received) return true;

        State.ClaimedBoxes.Add(id);
        // The models are paid one by one because each may turn into coins, depending on whether
        // the player has it already.
        foreach (var level in LevelsOf(box)) PayLevel(level, ownedLevels.Contains(level), reply);
        Pay(GoodsOf(box), reply);
        return true;
    }

    /// <summary>Pays everything that is finished and not claimed.</summary>
    public void Settle()
    {
        // Only collects what the claim methods write; nobody reads it, as the goods go straight to
        // the player.
        var paid = new SevenSignGlobalData();
        // Tasks come before boxes, since their tokens may be what a box still lacks. Unfinished
        // ones are refused by ClaimTask itself, so no filter is needed.
        foreach (var task in Tasks) ClaimTask(task.Id, paid);
        // There is no list from the device here, so Unlocks tells which models are owned.
        foreach (var box in Boxes) ClaimBox(box.Id, LevelsOf(box).FindAll(level => Unlocks.HasAll(player, [level])), paid);
    }

    public SevenSignGlobalData Describe(Round round, SevenSignGlobalData reply)
    {
        reply.lastTime = round.MillisecondsLeft(player.Now);
        reply.loginDay = State.LoginDays;
        reply.redPoint = HasReward ? 1 : 0;
        // One group for each TaskDay, in the order in which the days first appear in the table.
        reply.sevenTaskInfo =
            [.. Tasks.GroupBy(task => task.TaskDay).Select(day => new SevenSignTaskInfo { sevenTasks = [.. day.Select(Describe)] })];
        reply.sevenTaskBox = Boxes.ConvertAll(box => new SevenSignBoxInfo
        {
            id = box.Id,
            itemList = GoodsOf(box),
            model = LevelsOf(box),
            needToken = box.NeedToken,
            status = StatusOf(box),
        });
        return reply;
    }

    public bool HasReward => Tasks.Exists(task => StatusOf(task) == SevenSignStatus.CanReceive)
        || Boxes.Exists(box => StatusOf(box) == SevenSignStatus.CanReceive);

    private static List<int> LevelsOf(NewUserGuide_TaskTokenReward box) =>
        StoreGoods.Numbers(box.RewardLevel, '_').FindAll(level => level > 0);

    /// <summary>
    /// OfType drops a null price, so such a task pays its tokens alone.
    /// </summary>
    private static List<CBagItem> RewardsOf(NewUserGuide_TaskUserGuide task) =>
        [.. new[] { StoreGoods.Price(task.TaskReward) }.OfType<CBagItem>(), StoreGoods.Item(Token, task.RewardToken)];

    /// <summary>
    /// The shown progress stops at the goal: 5 of 3 needed is sent as 3.
    /// </summary>
    private SevenSignTaskMsgData Describe(NewUserGuide_TaskUserGuide task) => new()
    {
        id = task.Id,
        itemList = RewardsOf(task),
        finishCond = task.FinishCond,
        status = StatusOf(task),
        scheduleSum = Math.Min(ProgressOf(task), SevenSignCondition.Parse(task.FinishCond).Count),
    };

    /// <summary>
    /// The extra goods belong to whichever row comes last in the table, so a row added at the end
    /// takes them over from the one before.
    /// </summary>
    private List<CBagItem> GoodsOf(NewUserGuide_TaskTokenReward box) =>
    [
        .. box.RewardCoin > 0 ? [StoreGoods.Item(Goods.Coin, box.RewardCoin)] : Array.Empty<CBagItem>(),
        .. box == Boxes[^1] ? Rules.LastBox : [],
    ];

    /// <summary>
    /// Both the day and the goal must be reached: a task of day 3 with full progress stays
    /// UnReceive while LoginDays is 2.
    /// </summary>
    private SevenSignStatus StatusOf(NewUserGuide_TaskUserGuide task) =>
        State.ClaimedTasks.Contains(task.Id) ? SevenSignStatus.Received
        : State.LoginDays < task.TaskDay || ProgressOf(task) < SevenSignCondition.Parse(task.FinishCond).Count ? SevenSignStatus.UnReceive
        : SevenSignStatus.CanReceive;

    private SevenSignStatus StatusOf(NewUserGuide_TaskTokenReward box) =>
        State.ClaimedBoxes.Contains(box.Id) ? SevenSignStatus.Received
        : player.Goods.Count(Token) >= box.NeedToken ? SevenSignStatus.CanReceive
        : SevenSignStatus.UnReceive;

    /// <summary>
    /// Login days and the number of characters at the needed level are read live; other types use
    /// the counts that Count has stored. The live character count would fall again if a character
    /// no longer qualified.
    /// </summary>
    private int ProgressOf(NewUserGuide_TaskUserGuide task) => (SevenSignTaskType)task.TaskType switch
    {
        SevenSignTaskType.Login => State.LoginDays,
        SevenSignTaskType.TwoCharactorUpLevel => Character.All(player).Count(
            character => character.IsOwned && character.State.Level >= SevenSignCondition.Parse(task.FinishCond).Threshold),
        _ => State.Progress.GetValueOrDefault(task.Id),
    };

    /// <summary>
    /// Tells how much one act adds to one task; a pair that isn't listed adds 0. Level and star
    /// tasks read the character as it is now, so the act has to be reported after the raise. They
    /// count each raise that ends at or above the threshold: with threshold 10, going to 10 and
    /// then to 11 adds 2. An unknown character adds 0.
    /// </summary>
    private int GainOf(NewUserGuide_TaskUserGuide task, PlayerAct act, int amount, int subject) =>
        ((SevenSignTaskType)task.TaskType, act) switch
        {
            (SevenSignTaskType.JoinCivilizationTree, PlayerAct.StartGardenRun) => amount,
            (SevenSignTaskType.JoinDailyGacha, PlayerAct.DrawDailyGacha) => amount,
            (SevenSignTaskType.JoinArena, PlayerAct.FightInArena) => amount,
            (SevenSignTaskType.JoinMystery, PlayerAct.Dispatch) => amount,
            (SevenSignTaskType.JoinSecondWorldLevel, PlayerAct.BuildSecondWorldLevel) => amount,
            (SevenSignTaskType.OpenSecondWorldCity, PlayerAct.TakeCityGift) => subject == LastGift ? 1 : 0,
            (SevenSignTaskType.UpLevelCharactor, PlayerAct.RaiseCharacterLevel) =>
                Character.Find(player, subject)?.State.Level >= SevenSignCondition.Parse(task.FinishCond).Threshold ? 1 : 0,
            (SevenSignTaskType.UpStarCharactor, PlayerAct.RaiseCharacterStar) =>
                Character.Find(player, subject)?.State.StarStep / CharacterState.StepsPerStar
                    >= SevenSignCondition.Parse(task.FinishCond).Threshold ? 1 : 0,
            _ => 0,
        };

    /// <summary>
    /// Appends to the lists instead of replacing them, since one box can pay several times into the
    /// same reply.
    /// </summary>
    private void Pay(List<CBagItem> goods, SevenSignGlobalData reply)
    {
        reply.itemList.AddRange(goods);
        reply.changeItemList.AddRange(StoreGoods.Add(player, goods));
    }

    private void PayLevel(int level, bool isOwned, SevenSignGlobalData reply)
    {
        // GrantLevel is not called for a model the device already lists. When it answers false,
        // the model is treated as owned and paid in coins.
        var isNew = !isOwned && Unlocks.GrantLevel(player, level);
        var pieces = player.Tables.Rows<LevelConfig_Level>().Find(row => row.Id == level)?.PieceNum ?? 0;
        reply.sevenTaskBoxMode.Add(new() { modelId = level, modelStatus = isNew ? 0 : 1, modelSum = pieces });
        if (isNew) return;

        // An owned model of 30 pieces brings 3000 coins at the default of 100 each; a level
        // without a row has 0 pieces and brings 0.
        var coins = StoreGoods.Item(Goods.Coin, pieces * Rules.CoinsPerPiece);
        // The item list names the model with the coins as its count, while the changed items below
        // carry the coins really added.
        reply.itemList.Add(StoreGoods.Item(level, coins.itemNum));
        reply.changeItemList.AddRange(StoreGoods.Add(player, [coins]));
    }
}
