using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>
/// The garden, whose flowers grow while the player is away: every level of a main property raises the score of its models.
/// It adopts each reply of the server before a screen gets it.
/// </summary>
public sealed partial class CivilizationTreeManager : InnerSingleton<CivilizationTreeManager>, IOpenStateReceiver
{
    private const int Greenhouse = 2;

    private readonly AccountLocal<CivilizationTreeGlobalData?> data = new();
    private readonly AccountLocal<List<CivilizationTreeLevelUpItemData>?> levels = new();
    private readonly AccountLocal<int> treeId = new();
    private readonly AccountLocal<Deadline> stateEnd = new();

    public Signal RedPointChanged { get; } = new();

    /// <summary>Raised when the server has told something new about the garden, its levels included.</summary>
    public Signal Changed { get; } = new();

    public ActivityOpenStateType OpenStateType => ActivityOpenStateType.CivilizationTree;

    /// <summary>1 is the garden, 2 the greenhouse; 0 before the server has told.</summary>
    public int CurTreeId => treeId.Value;

    public bool IsGreenhouse => CurTreeId == Greenhouse;

    /// <summary>When the garden's present state ends by itself.</summary>
    public Deadline StateEnd => stateEnd.Value;

    private OverAllActivityOpenStateRetDataConfig? OpenState => OverallActivityManager.Instance.GetActivityOpenStateData(OpenStateType);

    private ref CivilizationTreeGlobalData? Data => ref data.Value;

    private ref List<CivilizationTreeLevelUpItemData>? Levels => ref levels.Value;

    private CivilizationTreeReqData Asked => new(CurTreeId, OverAllActivityBase.IsVip ? 1 : 0);

    /// <summary>What the server last said about the garden; null before its first answer.</summary>
    public CivilizationTreeGlobalData? GetCivilizationTreeGlobalData() => Data;

    /// <summary>The levels, from the first main property; null before the server has listed them.</summary>
    public List<CivilizationTreeLevelUpItemData>? GetCivilizationTreeLevelUpGlobalData() => Levels;

    /// <summary>The number of a main property's name; -1 for none.</summary>
    public int GetMainProperNameId(CTreeMainPropertiesType type) => type.NameId;

    /// <summary>The picture of a flower as the player's garden grows it now.</summary>
    public Sprite? GetFlowerSprite(CTreeMainPropertiesType type) => RewardPicture.IconOf(type.FlowerOf(IsGreenhouse));

    /// <summary>The picture of a flower of the greenhouse.</summary>
    public Sprite? GetGreenhouseFlowerSprite(CTreeMainPropertiesType type) => RewardPicture.IconOf(type.FlowerOf(true));

    /// <summary>A player whose guide has begun keeps the garden, whatever unlocks it.</summary>
    public bool IsActivated(Kit kit = Kit.None) =>
        (ActivityOpenStateEnum)(OpenState?.openState
            ?? OverallActivityManager.Instance.GetActivityLocalOpenState(OpenStateType, Math.Max(CurTreeId, 1)))
        == ActivityOpenStateEnum.Started
        && (GardenGuide.LastStep.Value > 0 || GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.CivilizationTree));

    public bool IsRedPoint() => IsActivated() && (OpenState is { redPoint: 1 } or { canUpTree: 1 } || IsRipe);

    /// <summary>Whether the flowers can be picked.</summary>
    public bool IsPrizeWaiting => IsActivated() && (Data is { civilizationTreeStateType: CTreeStateType.OnHookFinish } || IsRipe);

    /// <summary>True while a step of the guide is still to come.</summary>
    public bool GetCivilizationTreeGuide(int step) => GardenGuide.LastStep.Value < step;

    /// <summary>Whether a run has ended since the server was asked.</summary>
    private bool IsRipe => Data is { civilizationTreeStateType: CTreeStateType.OnHook } && StateEnd.IsOver;

    public void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record) => treeId.Value = record.activityId;

    public void Query(Action<NetReply<CivilizationTreeGlobalData>> onReply, bool isSilent = false) =>
        Send(NetMessageId.CIVILIZATIONTREE_GLOBAL_CONFIG, Asked, onReply, options: isSilent ? SendOptions.Silent : null);

    public void StartRun(Action<NetReply<CivilizationTreeGlobalData>> onReply) =>
        Send(NetMessageId.CIVILIZATIONTREE_OPENONHOOK_CONFIG, Asked, onReply, started =>
        {
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.garden_open, started.openTimes, 1);
            SevenSignManager.Instance.AddTaskFinishCount(SevenSignTaskType.JoinCivilizationTree, 1);
        });

    public void SkipRun(Action<NetReply<CivilizationTreeGlobalData>> onReply) =>
        Send(NetMessageId.CIVILIZATIONTREE_SKIPONHOOK_CONFIG, Asked, onReply, _ => GardenReports.RunSkipped(Data),
            scene: ThinkingDiamondsConsumeScene.Diamond_CivilizationTreeSkipOnHook);

    public void SkipCooling(Action<NetReply<CivilizationTreeGlobalData>> onReply) =>
        Send(NetMessageId.CIVILIZATIONTREE_SKIPCOOLING_CONFIG, Asked, onReply,
            scene: ThinkingDiamondsConsumeScene.Diamond_CivilizationTreeSkipCooling);

    public void Pick(CTreeReceiveType type, Action<NetReply<CivilizationTreeGlobalData>> onReply)
    {
        var request = new CivilizationTreeReceiveFruitReqData(Asked.Id, type, Asked.IsVip, Data?.existTime ?? 0);
        Send(NetMessageId.CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG, request, onReply, picked =>
        {
            GardenReports.Picked(Data, type);
            var isWholeRun = picked.civilizationTreeStateType is not (CTreeStateType.OnHook or CTreeStateType.OnHookFinish);
            if (isWholeRun) DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.JoinCivilizationTree);
        }, scene: ThinkingDiamondsConsumeScene.Diamond_CivilizationTreeReceiveFruit);
    }

    public void TakeVideoFlowers(VideoPayment payment, Action<NetReply<CivilizationTreeGlobalData>> onReply) => Send(
        NetMessageId.CIVILIZATIONTREE_AD_RECEIVE_MESSAGE,
        new CivilizationTreeAdReceiveReqData(payment.CostAds), onReply, GardenReports.VideoRewarded);

    public void QueryLevels(Action<NetReply<List<CivilizationTreeLevelUpItemData>>> onReply) =>
        Ask<List<CivilizationTreeLevelUpItemData>>(NetMessageId.CIVILIZATIONTREE_UPLEVELDATA_CONFIG, Asked, reply =>
        {
            if (reply.IsOk)
            {
                Levels = reply.Data;
                Levels.ForEach(AdoptFlowers);
                Changed.Raise();
            }

            onReply(reply);
        });

    public void LevelUp(CTreeMainPropertiesType type, Action<NetReply<CivilizationTreeLevelUpItemData>> onReply)
    {
        var request = new CivilizationTreeLevelUpReqData(Asked.Id, type, Asked.IsVip);
        Ask<CivilizationTreeLevelUpItemData>(NetMessageId.CIVILIZATIONTREE_UPLEVE_CONFIG, request, reply =>
        {
            if (reply.IsOk) Adopt(reply.Data);
            onReply(reply);
        });
    }

    /// <summary>Moves to the greenhouse, where the flowers turn into new ones.</summary>
    public void Move(Action<NetReply<TreeUpdateData>> onReply) =>
        Ask<TreeUpdateData>(NetMessageId.UPDATE_TREE, new TreeUpdateReqData(Asked.Id, Asked.IsVip), reply =>
        {
            if (reply.IsOk)
            {
                treeId.Value = reply.Data.id;
                OpenState?.canUpTree = 0;
                foreach (var flower in reply.Data.oldItemList) DrawGoods.Adopt((GoodsType)flower.itemId, 0);
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.garden_phase2, 1);
                RefreshRedPoints();
            }

            onReply(reply);
        });

    private static void RefreshRedPoints() => Instance.RedPointChanged.Raise();

    private void AdoptFlowers(CivilizationTreeLevelUpItemData level) =>
        DrawGoods.Adopt(level.civilizationTreeType.FlowerOf(IsGreenhouse), level.currFruitNum);

    /// <param name="onOk">Runs while the garden's data is still that from before the request.</param>
    private void Send(int message, object request, Action<NetReply<CivilizationTreeGlobalData>> onReply,
        Action<CivilizationTreeGlobalData>? onOk = null, ThinkingDiamondsConsumeScene scene = 0, SendOptions? options = null) =>
        Ask<CivilizationTreeGlobalData>(message, request, reply =>
        {
            if (reply.IsOk)
            {
                onOk?.Invoke(reply.Data);
                Adopt(reply.Data, scene);
            }

            onReply(reply);
        }, options);

    private void Ask<T>(int message, object request, Action<NetReply<T>> onReply, SendOptions? options = null)
    {
        if (!IsActivated())
        {
            ActivityDialogs.ShowEnded();
            return;
        }

        NetWorkManager.Instance.Send(message, request, onReply, options ?? ActivityDialogs.Quiet);
    }

    private void Adopt(CivilizationTreeGlobalData reply, ThinkingDiamondsConsumeScene scene)
    {
        (Data, treeId.Value) = (reply, reply.id);
        stateEnd.Value = Deadline.In(TimeSpan.FromMilliseconds(reply.stateTime));
        DrawGoods.Adopt(GoodsType.Diamond, reply.diamond, (int)scene);
        if (OpenState is { } state)
        {
            var canStart = reply.civilizationTreeStateType == CTreeStateType.NotOpen;
            state.redPoint = canStart || reply is { redReceivePoint: 1 } or { redUpgradePoint: 1 } ? 1 : 0;
            state.canUpTree = reply.canUpTree;
        }

        RefreshRedPoints();
        Changed.Raise();
    }

    private void Adopt(CivilizationTreeLevelUpItemData level)
    {
        var type = level.civilizationTreeType;
        Levels = Levels?.ConvertAll(each => each.civilizationTreeType == type ? level : each);
        Data?.mainProperDataList.Find(each => each.civilizationTreeType == type)?.addition = level.currMainProperAddition;
        AdoptFlowers(level);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.garden_upgrade, (int)type, level.currLevelNum);
        ThinkingMgr.Instance.UpdateReportFlowerAssertInfo(type, level.currLevelNum);
        Changed.Raise();
    }
}
