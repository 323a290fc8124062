/*
 * Adds up what a player spends during a timed activity and unlocks a level for each tier claimed.
 * Server replies enter through Adopt, which replaces the total, the deadline, the open state and
 * the tier statuses; a purchase raises only the total stored on the device, through
 * TryShowRechargeProgressBar. A claim goes to the server first, and its reply leads to
 * OnUnlockModel. Screens redraw on Changed, while ModelUnlocked announces a single claimed level.
 * Notices of a purchase wait in a list until ShowProgress is called, so that call has to follow
 * the one that adds the purchase.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Rewards the sum of a player's purchases with the levels of a kit.</summary>
public sealed partial class CumulateRechargeManager : InnerSingleton<CumulateRechargeManager>, IKitCardActivity, IOpenStateReceiver
{
    public const int ActivityId = 1;

    private const string TotalKey = "CumlRechargeLocalPayNumKey_1";
    internal const string PoppedUpKey = "CumulateRechargePanelHadShowKey_1";
    private const string OpenedKey = "CumlRechargeHadClickRedPointKey";

    /// <summary>
    /// Purchases made before the next ShowProgress add up here, in the order in which they were
    /// made.
    /// </summary>
    private readonly List<BroadCastAccumulativePayData> notices = [];
    /// <summary>
    /// Built once by GetModelDataList and then kept, because the statuses live in these objects: a
    /// rebuilt list would start again at UnExchange.
    /// </summary>
    private List<CumulateRechargeModelData>? tiers;
    /// <summary>
    /// Null stands for no server data yet: the server's total is then 0, a purchase gives no
    /// notices, and the next open state asks for the data.
    /// </summary>
    private readonly AccountLocal<CumulateRechargeGlobalData?> globalData = new();

    public Signal<PuzzleName> ModelUnlocked { get; } = new();

    /// <summary>Told whether the activity has ended.</summary>
    public Signal<bool> PanelClosed { get; } = new();

    /// <summary>The total, a tier or the red point has changed.</summary>
    public Signal Changed { get; } = new();

    public CumulateRechargeConfig_CumulateRechargeConfigItem MetaData =>
        Tables.CumulateRechargeConfig_CumulateRechargeConfigItem.GetBeanById(ActivityId)!;

    public DateTime StartDate => DateTime.Parse(MetaData.StartDate_Android_gp, CultureInfo.InvariantCulture);

    public ActivityOpenStateType OpenStateType => ActivityOpenStateType.CumulateRecharge;

    public Deadline End { get; private set; }

    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    private static ActivityOpenStateEnum State =>
        (ActivityOpenStateEnum)Hub.GetActivityLocalOpenState(ActivityOpenStateType.CumulateRecharge, ActivityId);

    /// <summary>
    /// The highest progress among the tasks counts as the total, so 300, 799 and 500 give 799.
    /// DefaultIfEmpty makes an empty task list give 0, where Max alone would throw.
    /// </summary>
    private int ServerTotal => globalData.Value?.rechargeTaskMap.Select(task => task.progress).DefaultIfEmpty().Max() ?? 0;

    public void Init() =>
        PopupWindowManager.Instance.Offer(GameState.CumulateRechargePanel, TryShowPopUp, true);

    public void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        // Has to be read before End is replaced, as it asks about the old deadline. If that has
        // passed, the data held belong to an earlier round and are requested again.
        var isNewRound = End.IsOver;
        End = Deadline.In(TimeSpan.FromMilliseconds(record.resTimes));
        Hub.SetActivityLocalOpenState(OpenStateType, ActivityId, record.openState);
        // Comes after the state is set, since the request returns at once unless the activity
        // counts as started.
        if (globalData.Value is null || isNewRound) RequestActivityGlobalConfigData(isShowLoading: false);
        Changed.Raise();
    }

    public long GetLeftTime() => (long)End.Left.TotalMilliseconds;

    public bool IsActivated(Kit kit = Kit.None) => State == ActivityOpenStateEnum.Started && (kit == Kit.None || IsCurKit(kit));

    /// <summary>
    /// Not the opposite of IsActivated: for the current kit, a state that is neither Started nor
    /// Ended gives false from both. A kit other than the current one counts as ended.
    /// </summary>
    public bool IsEnd(Kit kit = Kit.None) => (kit != Kit.None && !IsCurKit(kit)) || State == ActivityOpenStateEnum.Ended;

    public bool IsCurKit(Kit kit) => (int)kit == GetLevelKitId();

    /// <summary>
    /// Asks which levels the player owns, not which tiers were claimed, so a level unlocked in
    /// another way counts too. An empty list counts as finished.
    /// </summary>
    public bool IsFinished() => GetModelDataList().TrueForAll(tier => PlayerData.GetIsUnlocked(tier.LevelId));

    public int GetLevelKitId() => MetaData.KitId;

    public int GetActivityThemeId() => MetaData.KitId + 1;

    /// <summary>
    /// Follows the order of the ids in RelateDatas, as in "3_4_5". OfType drops the nulls, so an id
    /// without a row is left out.
    /// </summary>
    public List<CumulateRechargeModelData> GetModelDataList() => tiers ??=
    [
        .. MetaData.RelateDatas.Split('_')
            .Select(id => Tables.CumulateRechargeConfig_CumulateRechargeConfigExchange.GetBeanById(IdList.Number(id)))
            .OfType<CumulateRechargeConfig_CumulateRechargeConfigExchange>()
            .Select(row => new CumulateRechargeModelData(row.Id, (PuzzleName)row.LevelID, row.LevelExchageNum)),
    ];

    /// <summary>The device's total runs ahead of the server's from a purchase until the next reply.</summary>
    public int GetTotalRechargeCentsNumber() => Math.Max(ServerTotal, UserData.GetInt(TotalKey, 0, KeyStore.Account));

    /// <param name="onReply">Told whether the data came; not called while the activity is closed.</param>
    public void RequestActivityGlobalConfigData(bool isShowLoading, Action<bool>? onReply = null)
    {
        if (!IsActivated()) return;
        NetWorkManager.Instance.Send<CumulateRechargeGlobalData>(
            NetMessageId.CUML_RECHARGE_GLOBLE_CONFIG, new CumulateRechargeQueryReqData(ActivityId), OnReply,
            isShowLoading ? new SendOptions { AlertOnFailure = false } : SendOptions.Silent);

        void OnReply(NetReply<CumulateRechargeGlobalData> reply)
        {
            // Runs before the callback, which may therefore read the new deadline and state.
            if (reply.IsOk) Adopt(reply.Data);
            onReply?.Invoke(reply.IsOk);
        }
    }

    /// <summary>Claims a tier, which unlocks its level, and offers a retry when that fails.</summary>
    public void RequestGetActivityTaskReward(CumulateRechargeModelData tier) => NetWorkManager.Instance.Send<CumulateRechargeRewardData>(
        NetMessageId.CUML_RECHARGE_GET_TASK_REWARD,
        new CumulateRechargeReqGetReward(tier.Id, ActivityId),
        reply =>
        {
            // Nothing is unlocked until the server agrees. A refusal reloads the activity, which
            // brings the tier statuses in line with the server's; other failures offer to send the
            // same claim again.
            if (reply.IsOk) OnUnlockModel(tier.LevelId);
            else if (reply.IsRefused) RequestActivityGlobalConfigData(isShowLoading: true);
            else RequestDialogs.AskToRetry(TextId.NoConnection, reply.SendAgain);
        },
        new SendOptions { AlertOnFailure = false });

    public void OnUnlockModel(PuzzleName level)
    {
        // A level that belongs to no tier is ignored, and no signal is raised for it.
        if (GetModelDataList().Find(tier => tier.LevelId == level) is not { } tier) return;
        PlayerData.SetUnlockState(level, true);
        tier.CumulateRechargeModeStatus = CumulateRechargeModeStatus.Exchanged;
        // Asked after the unlock above, so that the claim of the last missing level already counts
        // as finishing the kit.
        if (IsFinished()) OstrelMgr.Instance.SendAfData($"theme_{(Kit)GetLevelKitId()}".ToLowerInvariant(), "1");
        ModelUnlocked.Raise(level);
        Changed.Raise();
    }

    /// <summary>Adds a purchase to the total. <see cref="ShowProgress"/> then shows how far that goes.</summary>
    public void TryShowRechargeProgressBar(string productId)
    {
        if (!IsActivated()) return;
        var before = GetTotalRechargeCentsNumber();
        // With 300 cents so far and a product worth 499, the new total is 799. A product missing
        // from the table adds 0.
        var after = before + (ProductTable.Find(productId) is { } row ? RechargeCents.Of(row.Price) : 0);
        UserData.SetInt(TotalKey, after, KeyStore.Account);
        Changed.Raise();
        // Needs both totals, because the notices depend on the thresholds between them: going from
        // 300 to 799 completes a tier at 500.
        if (globalData.Value is not null) notices.AddRange(RechargeNotices.For(GetModelDataList(), before, after));
    }

    /// <summary>The notices lie over the dialog that thanks for the purchase, so they come after it.</summary>
    public void ShowProgress()
    {
        notices.ForEach(BroadCastManager.Instance.BroadCast);
        notices.Clear();
    }

    /// <summary>True for a gift that can be taken, and until the gifts have been looked at once.</summary>
    public bool CanShowIconRedPoint() => !IsFinished()
        && (!UserData.GetBoolean(OpenedKey, false, KeyStore.Account) || GetModelDataList().Exists(tier =>
            tier.CumulateRechargeModeStatus == CumulateRechargeModeStatus.CanExchange
            || (tier.CumulateRechargeModeStatus != CumulateRechargeModeStatus.Exchanged
                && GetTotalRechargeCentsNumber() >= tier.LevelExchangeUSPrice)));

    public void ClickCumulateRechargeIcon()
    {
        UserData.SetBoolean(OpenedKey, true, KeyStore.Account);
        Changed.Raise();
    }

    /// <summary>Pops up once on a device.</summary>
    public bool TryShowPopUp()
    {
        if (!IsActivated() || IsFinished() || PlayerData.FinishLevelNum < CumulateRechargeEntrance.Models) return false;
        if (!PlayerData.CanShowActivityPanelAboutMainUi() || UserData.GetBoolean(PoppedUpKey, false, KeyStore.Account)) return false;
        // Set only once every condition has passed, so a refused attempt does not use up the
        // single showing.
        UserData.SetBoolean(PoppedUpKey, true, KeyStore.Account);
        Panels.ShowUI(GameState.CumulateRechargePanel, UIGroup.SECOND);
        return true;
    }

    private void Adopt(CumulateRechargeGlobalData data)
    {
        // Stored first, because ServerTotal below is computed from it.
        globalData.Value = data;
        End = Deadline.In(TimeSpan.FromMilliseconds(data.resTimes));
        Hub.SetActivityLocalOpenState(ActivityOpenStateType.CumulateRecharge, ActivityId, data.openState);
        // Overwrites the device's total even with a lower one: with 799 here and 500 in the reply,
        // the total falls back to 500.
        UserData.SetInt(TotalKey, ServerTotal, KeyStore.Account);
        foreach (var task in data.rechargeTaskMap)
        {
            // Tasks without a tier are skipped, and a tier missing from the reply keeps its
            // status.
            if (GetModelDataList().Find(tier => tier.Id == task.taskId) is not { } tier) continue;
            // The server's number becomes the enum value directly, so the enum's numbers have to
            // match the protocol: 2 makes a tier claimable.
            tier.CumulateRechargeModeStatus = (CumulateRechargeModeStatus)task.status;
            // Brings back a level that the server lists as claimed but this player data lacks.
            // ModelUnlocked is not raised, so no reward is announced.
            if (task.status == CumulateRechargeTaskMsgData.Claimed && !PlayerData.GetIsUnlocked(tier.LevelId))
                PlayerData.SetUnlockState(tier.LevelId, true);
        }

        Changed.Raise();
    }
}
