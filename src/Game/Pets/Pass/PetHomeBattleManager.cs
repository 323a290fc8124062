using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>
/// The pass of the pet home: tasks bring hearts, and hearts reach the levels of a track with a free and a paid row. The server counts
/// everything; each reply is adopted before a screen gets it.
/// </summary>
public sealed partial class PetHomeBattleManager : CalendarActivity<PetHomeBattleManager>
{
    internal const string Announced = "PetHomeBattleIsShowPopPanelTimeKey";

    private readonly AccountLocal<(int Round, HomeBattleState? State)> season = new();

    /// <summary>Hearts, tasks, rewards or the paid row have changed.</summary>
    public Signal Changed { get; } = new();

    /// <summary>Runs when a notice over the season's rewards is closed.</summary>
    public Signal RewardPanelClosed { get; } = new();

    /// <summary>The player has looked at the season, and is told on the island when it ends.</summary>
    public bool IsCheckDataPopPanel { get; set; }

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.PetHomeBattle;

    public override OverallActivityType Kind => OverallActivityType.PetHomeBattle;

    /// <summary>The season's pet.</summary>
    public override Sprite? Picture => PetDataManager.Instance.GetPetDataByPetId(GetPetId())?.LoadPetImage() ?? base.Picture;

    /// <summary>The levels of the track; empty until the server has answered in this season.</summary>
    public List<HomeBattleTokenRewardData> Levels => State?.bonusList ?? [];

    /// <summary>Whether the paid row is open.</summary>
    public bool IsActivatedBp => State is { vipRight: 1 };

    public bool IsHaveTaskCanReceive => GetPlayerTaskList().Exists(task => task.Status == PetHomeBattleTaskStatus.CanReceive);

    public bool IsHaveTokenRewardCanReceive => Levels.Exists(level =>
        level.state == PetHomeBattleRewardStatus.CanReceive || level.vipState == PetHomeBattleRewardStatus.CanReceive);

    protected override FunctionIdType? Function => FunctionIdType.PetHomeBattle;

    private IslandBPConfig_islandBPConfig? Config => LocalModelManager.Instance.IslandBPConfig_islandBPConfig.GetBeanById(ActivityId);

    /// <summary>What the last reply told. That of an earlier season is forgotten.</summary>
    private HomeBattleState? State => season.Value.Round == Round ? season.Value.State : null;

    public override void InitDataInfo() => AnnounceDaily(GameState.PetHomeBattlePublicPanel, Announced);

    /// <summary>True when the rewards of both rows were taken.</summary>
    public override bool IsFinished() => base.IsFinished() || (Levels.Count > 0 && Levels.TrueForAll(IsTaken));

    public override bool IsShowRedPoint() => !IsFinished() && base.IsShowRedPoint();

    /// <summary>Takes over the goods that the end of a season has paid, and brings a new season's first box.</summary>
    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        if (record.randomGiftStatus > 0) PetHomeManager.Instance.FetchNewBox();
    }

    /// <summary>What the pass has brought stands on the island.</summary>
    public override void OpenDetails()
    {
        ExitOverAllActivity();
        PetHomeManager.Instance.LoadPetHomeScene(HomeJumpToScene.None);
    }

    /// <summary>The running season's pet; none between seasons.</summary>
    public PetEnum GetPetId() => IsActivated() && Config is { } row ? (PetEnum)row.PetId : PetEnum.None;

    public PayProductEnum GetCurrentProduct() => (PayProductEnum)(Config?.ProductEnumId ?? 0);

    /// <summary>What the paid row holds, in two columns.</summary>
    public string GetBoundsPreviewStr() => Config?.BonusPreview ?? "";

    /// <summary>The levels whose free or paid reward is worth a sign of its own, and not taken yet.</summary>
    public List<HomeBattleTokenRewardData> GetFeatured(bool isPaidRow)
    {
        var ids = IdList.Parse((isPaidRow ? Config?.BonusTag2 : Config?.BonusTag1) ?? "");
        return Levels.FindAll(level =>
            ids.Contains(level.id) && (isPaidRow ? level.vipState : level.state) != PetHomeBattleRewardStatus.Received);
    }

    /// <summary>The next featured level that gives a decoration; null for none.</summary>
    public HomeBattleTokenRewardData? GetDecorateLevel() =>
        GetFeatured(isPaidRow: false).Find(level => IsDecoration(level.bonusGoodsId1))
        ?? Levels.Find(level => level.vipState != PetHomeBattleRewardStatus.Received && IsDecoration(level.bonusGoodsId2));

    /// <summary>The purchase of hearts, then what can be claimed, what is open and what is done.</summary>
    public List<PetHomeBattleTaskData> GetPlayerTaskList()
    {
        var rows = LocalModelManager.Instance.IslandBPConfig_islandBPTaskData;
        return [.. (State?.taskList ?? [])
            .Select(told => rows.GetBeanById(told.id) is { } row ? new PetHomeBattleTaskData(row, told) : null)
            .OfType<PetHomeBattleTaskData>()
            .OrderByDescending(task => task.TaskType == PetHomeBattleTaskType.DiamondBuyToken)
            .ThenBy(task => task.Status switch
            {
                PetHomeBattleTaskStatus.CanReceive => 0,
                PetHomeBattleTaskStatus.UnReceive => 1,
                _ => 2,
            })
            .ThenBy(task => task.OrderId)];
    }

    public PetHomeBattleTaskData? GetTaskByTaskId(int id) => GetPlayerTaskList().Find(task => task.Id == id);

    public void RequestActivityConfig(Action<NetReply<HomeBattleConfigData>> then) =>
        Send(NetMessageId.PETHOME_BATTLE_CONFIG, new HomeBattleConfigReq(ActivityId), then);

    /// <summary>Takes the hearts of a task.</summary>
    public void RequestGetTaskReward(int task, Action<NetReply<HomeBattleGetTaskRewardData>> then) =>
        Send<HomeBattleGetTaskRewardData>(
            NetMessageId.PETHOME_BATTLE_TASK_REWARD, new HomeBattleGetTaskRewardReq(ActivityId, task), reply =>
            {
                if (reply.IsOk) PassReports.Hearts(task, -1, reply.Data.rewardToken, reply.Data.heartToken);
                then(reply);
            });

    /// <summary>Takes one reward of the track, or all that are ready.</summary>
    /// <param name="level">0 for all.</param>
    public void GetTokenReward(int level, bool isPaidRow, Action<NetReply<HomeBattleTokenRewardResData>> then) =>
        Send<HomeBattleTokenRewardResData>(
            NetMessageId.PETHOME_BATTLE_HEART_REWARD,
            new HomeBattleTokenRewardReq(ActivityId, level, isPaidRow ? 1 : 0, level == 0 ? 1 : 0),
            reply =>
            {
                if (reply.IsOk) PassRewards.Book(reply.Data.taskRewardList);
                then(reply);
            });

    /// <summary>Buys hearts for diamonds.</summary>
    public void RequestBuyHeart(Action<NetReply<HomeBattleBuyHeartData>> then) =>
        Send<HomeBattleBuyHeartData>(NetMessageId.PETHOME_BATTLE_BUY_HEART, new HomeBattleBuyHeartReq(ActivityId), reply =>
        {
            if (reply.IsOk) PassReports.Hearts(1, reply.Data.buyGiftTimes, reply.Data.rewardToken, reply.Data.heartToken);
            then(reply);
        });

    /// <summary>The paid row was bought, or restored.</summary>
    public void HandleBuyPetPassPackageSuccess(PayProductEnum product, bool isRestore)
    {
        if (IsActivated()) RequestActivityConfig(_ => { });
    }

    private static bool IsTaken(HomeBattleTokenRewardData level) =>
        level.state is PetHomeBattleRewardStatus.Received or PetHomeBattleRewardStatus.None
        && level.vipState is PetHomeBattleRewardStatus.Received or PetHomeBattleRewardStatus.None;

    private static bool IsDecoration(int goods) => GoodItemsManager.Instance.GetSubType((GoodsType)goods) == GoodsSubType.Home_Decorate;

    private static int ReachedLevel(HomeBattleState? state) => state?.bonusList.LastOrDefault(level =>
        level.state is PetHomeBattleRewardStatus.CanReceive or PetHomeBattleRewardStatus.Received)?.id ?? 0;

    private void Send<T>(int message, object request, Action<NetReply<T>> then)
        where T : HomeBattleState => this.Ask<T>(message, request, reply =>
        {
            if (reply.Data is { } news) Adopt(news);
            then(reply);
        });

    /// <summary>Refusals tell the present state, too.</summary>
    private void Adopt(HomeBattleState news)
    {
        var before = State;
        season.Value = (Round, news);
        GetActivityOpenStateData()?.redPoint = news.redPoint;
        DrawGoods.Adopt(GoodsType.PetHomeBattleToken, news.heartToken);
        if (before is not null && ReachedLevel(news) > ReachedLevel(before)) PassReports.Level(ReachedLevel(news), news.heartToken);
        Changed.Raise();
    }
}
