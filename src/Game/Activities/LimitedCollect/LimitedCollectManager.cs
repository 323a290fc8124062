/*
 * Holds the collection's state and exchanges it with the server. Unlocked levels and gained pieces
 * only raise a flag here; the waiting tokens themselves come with a reply. The three collection
 * requests go through Send, which applies the reply to ConfigData, the token balance and the
 * unlocked levels before it raises the matching signal, so listeners read the new state.
 * ConfigData is null until a reply arrives, and again once ApplyOpenState meets a round with
 * another end time; tasks are then empty and the waiting score is 0.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The limited collection: models and pieces won in other activities earn tokens, which open rewards along a track.</summary>
public sealed partial class LimitedCollectManager : CalendarActivity<LimitedCollectManager>
{
    public const int ID = 4;
    public const string LimitedCollectPopTimeKey = "LimitedCollectPopTimeKey";

    private const string HadOpenedKey = "HadLimitedCollectActOpenKey_4";

    private readonly AccountLocal<LimitedCollectConfigData?> configData = new();
    private readonly AccountLocal<bool> isTotalScoreWillChanged = new();
    private readonly AccountLocal<LimitedCollectActivityData?> shownSource = new();
    private bool isListening;

    public Signal<NetReply<LimitedCollectConfigData>> StateAnswered { get; } = new();
    public Signal<NetReply<LimitedCollectConfigData>> TokensAnswered { get; } = new();
    public Signal<NetReply<LimitedCollectConfigData>> RewardAnswered { get; } = new();

    public override OverallActivityType Kind => OverallActivityType.LimitedCollect;

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.LimitedCollect;

    public override GoodsScenes PayoutScenes { get; } = new(Coins: 47, Tips: 32);

    /// <summary>
    /// Gives 0 once no time is left, although GetLevelKitId may still name a kit then.
    /// </summary>
    public int KitId => GetLeftTime() > 0 ? GetLevelKitId() : 0;

    /// <summary>The server's list of sources, or that of the table until it has answered.</summary>
    public List<LimitedCollectActivityData> Sources =>
        LimitedCollectActivityData.Parse(ConfigData is { activities: not "" } ? ConfigData.activities : Config?.Activities);

    /// <summary>The source whose card the tab showed last, and shows again when the player comes back.</summary>
    internal LimitedCollectActivityData? ShownSource
    {
        get => shownSource.Value;
        set => shownSource.Value = value;
    }

    internal static Collection_CollectionConfig? Config => LocalModelManager.Instance.Collection_CollectionConfig.GetBeanById(ID);

    protected override FunctionIdType? Function => FunctionIdType.LimitedCollect;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// Returned by ref, so that assigning to the property writes straight into the value that
    /// configData holds.
    /// </summary>
    private ref LimitedCollectConfigData? ConfigData => ref configData.Value;

    private ref bool IsTotalScoreWillChanged => ref isTotalScoreWillChanged.Value;

    public override void InitDataInfo()
    {
        AnnounceDaily(GameState.LimitedCollectPopPanel, LimitedCollectPopTimeKey);
        // InitDataInfo may run more than once. The daily announcement is set up on each run, but a
        // second subscription would handle and report each gain twice.
        if (isListening) return;

        isListening = true;
        Player.NewLevelUnlocked.Add(OnNewLevel);
        Player.GoodsGained.Add(OnGoodsGained);
    }

    /// <summary>
    /// The open state from the server goes before the table; 0 means that neither names a kit.
    /// </summary>
    public override int GetLevelKitId() => GetActivityOpenStateData()?.kitId ?? Config?.KitId ?? 0;

    /// <summary>
    /// Besides a tab that was never opened and a waiting prize, the flag counts too: it stands for
    /// progress made since the last reply, which the score list in ConfigData can't show yet.
    /// </summary>
    public override bool IsShowRedPoint() => IsActivated() && (
        !UserDataManager.Instance.GetBoolean(HadOpenedKey, false, KeyStore.Account)
        || IsTotalScoreWillChanged || IsPrizeWaiting);

    /// <summary>
    /// Before the first reply there are no scores or targets to look at, so the base class's red
    /// point decides.
    /// </summary>
    public override bool IsPrizeWaiting =>
        ConfigData is null ? base.IsShowRedPoint() : GetCollectScoreCanReceive() > 0 || IsCanShowTaskRewardedRedPoint();

    /// <summary>Takes what the server paid at the end of a round, and forgets the state of another round.</summary>
    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        // The end time tells rounds apart. Scores and targets of another round must go, or they
        // would still count as waiting prizes in this one.
        if (ConfigData?.endTime != record.endTime) ConfigData = null;
        record.changeItemList.ForEach(LimitedCollectReports.Gained);
        IsTotalScoreWillChanged = record.redPoint > 0;
    }

    public LimitedCollectConfigData? GetGlobalCfgData() => ConfigData;

    public List<LimitedCollectTaskMsgData> GetTaskList() => ConfigData?.collectRewardList ?? [];

    public int GetCurBufferGoodsId() => Config?.BuffID ?? 0;

    public int GetTotalTokenNum() => Player.GetGoods(GoodsType.LimitedCollect_Token);

    /// <summary>
    /// Adds up the scores of the last reply: entries of 3 and 5 give 8, and no reply gives 0.
    /// </summary>
    public int GetCollectScoreCanReceive() => ConfigData?.collectScoreList.Sum(source => source.score) ?? 0;

    public bool IsCanShowTaskRewardedRedPoint() =>
        GetTaskList().Exists(target => target.taskStatus == LimitedCollectTaskStatus.CanExchange);

    public void SetHadLimitedCollectActOpenStatus() => UserDataManager.Instance.SetBoolean(HadOpenedKey, true, KeyStore.Account);

    /// <summary>Reports levels that the player has just obtained, so that the server credits their tokens.</summary>
    public void SendGetPuzzle(List<int> levelIds)
    {
        if (!IsActivated()) return;

        TaskSystemManager.Instance.SendTaskData(
            (int)DailyTaskNewType.GetModel, 0, null, 1, isShowLoading: true, isShowFailedAlert: true, towerLevelIds: levelIds);
    }

    public void LoadDataFromServer() => RequestOnGlobalResData(false);

    public void RequestOnGlobalResData(bool isShowLoading) => Send(
        NetMessageId.LIMITED_COLLECT_GLOBAL_CONFIG, new LimitedCollectConfigReqData(ID),
        reply => StateAnswered.Raise(reply), isShowLoading);

    public void RequestOnReceiveTokenResData()
    {
        // Read before sending, because Send replaces the score list before the callback runs;
        // reading it there would report what is left and not what was collected.
        var waiting = GetCollectScoreCanReceive();
        Send(NetMessageId.LIMITED_COLLECT_GET_SCORE, new LimitedCollectConfigReqData(ID), reply =>
        {
            if (reply.IsOk) LimitedCollectReports.Received(reply.Data, waiting);
            TokensAnswered.Raise(reply);
        });
    }

    /// <param name="type">One target or all, as <see cref="LimitedCollectGetRewardReqData"/> names them.</param>
    public void RequestOnGetRewardResData(int taskId, int type) =>
        Send(NetMessageId.LIMITED_COLLECT_GET_TASK_REWARD, new LimitedCollectGetRewardReqData(ID, type, taskId), reply =>
        {
            if (reply.IsOk) LimitedCollectReports.Claimed(reply.Data, type);
            // Tests only the data, so a reply without any is skipped and buff points light the
            // arena's red point.
            if (reply.Data is { buffUpPoint: > 0 }) ArenaManager.Instance.SetBuffUpRedPoint(true);
            RewardAnswered.Raise(reply);
        });

    private static void Unlock(int id)
    {
        // Skips ids without level data and levels that are unlocked already, so the same target
        // may come back in later replies without a second unlock.
        if (Player.GetLevelDataById(id) is not null && !Player.GetIsUnlocked((PuzzleName)id)) Player.SetUnlockState((PuzzleName)id, true);
    }

    private void Send(int message, object request, Action<NetReply<LimitedCollectConfigData>> then, bool showsLoading = true)
    {
        // Outside the activity nothing is sent and "then" is not called either, so a caller must
        // not count on a signal for each request.
        if (!IsActivated()) return;

        NetWorkManager.Instance.Send<LimitedCollectConfigData>(message, request, reply =>
        {
            // Data is applied whenever the reply carries it, without asking IsOk, and before
            // "then", which reads the new state.
            if (reply.Data is { } data) Apply(data);
            then(reply);
        }, ActivityDialogs.Quiet with { ShowLoading = showsLoading, Scenes = PayoutScenes });
    }

    /// <summary>
    /// Replaces the whole state with the reply. The flag is cleared in the same step, since the new
    /// score list now shows what the flag only announced.
    /// </summary>
    private void Apply(LimitedCollectConfigData data)
    {
        (ConfigData, IsTotalScoreWillChanged) = (data, false);
        // A negative total leaves the player's balance alone, while 0 does empty it.
        if (data.totalScore >= 0) Player.SetGoods(GoodsType.LimitedCollect_Token, data.totalScore);
        data.changeItemList.ForEach(LimitedCollectReports.Gained);
        // Goes through all targets and not only those just paid, so a level that was exchanged
        // earlier but is still locked here is unlocked as well.
        foreach (var target in data.collectRewardList)
        {
            if (target is { exchageType: LimitedCollectRewardType.Level, taskStatus: LimitedCollectTaskStatus.Exchanged })
                Unlock(target.typeId);
        }

        LimitedCollectReports.Buffs(data);
    }

    /// <summary>
    /// Find gives null when no source holds the level, and NoteProgress then does nothing.
    /// </summary>
    private void OnNewLevel(PuzzleName level) =>
        NoteProgress(Sources.Find(source => source.Levels.Contains((int)level)), LimitedCollectScoreData.Level, (int)level);

    private void OnGoodsGained(GoodsType goods, int count)
    {
        // The running test comes first and spares the character lookup for goods gained at other
        // times. Goods that are no character's pieces end here too.
        if (!IsActivated() || CharacterDataManager.Instance.GetCharacterByPieceType(goods) is not { } character) return;
        NoteProgress(Sources.Find(source => source.chaId == character.Id), LimitedCollectScoreData.Pieces, (int)goods);
    }

    /// <summary>
    /// Raises the red point flag and reports the gain, but adds no tokens: their number is known
    /// only from the next reply.
    /// </summary>
    private void NoteProgress(LimitedCollectActivityData? source, int type, int id)
    {
        if (source is null || !IsActivated()) return;

        IsTotalScoreWillChanged = true;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.collection_target, source.type, type, id, source.kitId);
    }
}
