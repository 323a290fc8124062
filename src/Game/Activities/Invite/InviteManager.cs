/*
 * Keeps the invitation state that the server's answers bring: both task lists, the player's own
 * code and the bound friend. Each request hands its answer to the matching Apply and then raises a
 * signal, so listeners find the state already updated. Apply refreshes the red point, which also
 * raises EntranceChanged. The pop-up is offered in InitDataInfo, and TryShowPopUp decides whether
 * it appears.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Invite;

/// <summary>Invitations: the player's own code, the friend whose code they bound, and the tasks of both.</summary>
public sealed partial class InviteManager : CalendarActivity<InviteManager>
{
    public const int ID = 1;
    public const int CompleteLevelCount = 20;
    public const int InviteIntervalDays = 30;
    public const string InvitePopHasShowTimeKey = "InvitePopHasShowTimeKey";
    public const int MostPopUps = 3;

    private const string HasOpenKey = "Invite_HasOpen";
    private const string NewByTimeKey = "Invite_NewPlayerKeyByTime_1";
    private const string ReportedCountKey = "inviteUserNumKey";
    /// <summary>
    /// Task ids from 1000 belong to the player who bound a code, smaller ones to the inviter.
    /// </summary>
    private const int FirstBindTask = 1000;

    /// <summary>
    /// Starts from NoState, so the getters find empty lists before the first answer.
    /// </summary>
    private readonly AccountLocal<ResInviteTaskData> state = new(() => NoState);

    public Signal EntranceChanged { get; } = new();

    public Signal<NetReply<ResBindData>> CodeAnswered { get; } = new();
    public Signal<NetReply<ResGetInviteData>> RewardAnswered { get; } = new();
    public Signal<NetReply<ResInviteTaskData>> TasksAnswered { get; } = new();

    /// <summary>True while my world comes up only to open the invitations.</summary>
    public bool IsShowInvitePanel { get; set; }

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.Invite;

    protected override FunctionIdType? Function => FunctionIdType.Invite;

    private static ResInviteTaskData NoState => new([], [], 0, 0, "", "", 0, 0, 0, 0);

    private static UserDataManager Stored => UserDataManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// Returned by reference, so that assigning to State replaces the value held in state.
    /// </summary>
    private ref ResInviteTaskData State => ref state.Value;

    /// <summary>For the analytics: 2 returning, 3 returning and still new, else 1.</summary>
    private int PlayerType => !GetIsNewPlayerByLoginTime() ? 1 : GetIsNewPlayerByLevel() ? 3 : 2;

    public override void InitDataInfo() =>
        PopupWindowManager.Instance.Offer(GameState.InvitePanel, TryShowPopUp, true);

    /// <summary>
    /// The record is not read here; listeners of EntranceChanged ask the manager again.
    /// </summary>
    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record) => RefreshEntrance();

    public int GetLimitVersion() => GetActivityOpenStateData()?.version ?? 0;

    /// <summary>
    /// With a limit of 12, version 11 shows the entrance and version 12 does not. A limit of 0,
    /// also used when there is no record, means no limit.
    /// </summary>
    public bool GetIsShowEntrance() =>
        IsActivated() && (GetLimitVersion() <= 0 || NetWorkManager.Instance.GetCurrentVersionNum() < GetLimitVersion());

    /// <summary>
    /// The dot shows until the panel has been opened once on this account, even with nothing to
    /// claim; after that only redPoint counts.
    /// </summary>
    public bool IsRedPoint() =>
        GetActivityOpenStateData() is { } record && (!Stored.GetBoolean(HasOpenKey, false, KeyStore.Account) || record.redPoint > 0);

    public bool GetIsShowInviteRedPoint() => State.inviteTaskList.Exists(task => task.isReceive == InviteTaskData.CanClaim);

    /// <summary>
    /// The tasks of a bound player count only after a code is bound.
    /// </summary>
    public bool GetIsShowBindRedPoint() => GetIsBind() && State.bindTaskList.Exists(task => task.isReceive == InviteTaskData.CanClaim);

    public void SetIsHasOpenInvitePanel() => Stored.SetBoolean(HasOpenKey, true, KeyStore.Account);

    /// <summary>Claimable tasks first, claimed ones last.</summary>
    public List<InviteTaskData> GetInviteTaskDataList() => [.. State.inviteTaskList.OrderByDescending(task => task.isReceive)];

    public List<InviteTaskData> GetBindTaskDataList() => [.. State.bindTaskList.OrderByDescending(task => task.isReceive)];

    /// <summary>
    /// A bindId of 0 stands for no friend.
    /// </summary>
    public bool GetIsBind() => State.bindId != 0;

    /// <summary>The friend who comes with the game has a name, but no number that a player should see.</summary>
    public bool IsFriendBuiltIn() => State.bindId == ResBindData.BuiltInFriend;

    public string GetBindCode() => $"{State.bindId}";

    public string GetBoundUserName() => State.bindName;

    public string GetShareCode() => State.bindCode;

    public int GetInviteUserNum() => State.userInviteSum;

    /// <summary>
    /// With 19 completed levels the player is still new, with 20 no longer.
    /// </summary>
    public bool GetIsNewPlayerByLevel() => Player.GetLevelCompleteCount() < CompleteLevelCount;

    public bool GetIsNewPlayerByLoginTime() => Stored.GetInt(NewByTimeKey) == 1;

    public bool GetIsNewPlayer() => GetIsNewPlayerByLevel() || GetIsNewPlayerByLoginTime();

    /// <summary>A player who returns after a long absence may bind a code like a new one.</summary>
    public void SetIsNewPlayer(long ticksAway)
    {
        // Days counts whole days, so an absence of 29 days and 23 hours is not enough.
        if (TimeSpan.FromTicks(ticksAway).Days >= InviteIntervalDays || Player.IsReturnPlayer) Stored.SetInt(NewByTimeKey, 1);
    }

    public void RequestTasks() =>
        NetWorkManager.Instance.Send<ResInviteTaskData>(NetMessageId.INVITE_GET_TASK_REWARD_LIST, new ReqGetInviteTaskList(ID), reply =>
        {
            // A failed request keeps the old state, but the signal is raised all the same, so that
            // the panel can offer a retry.
            if (reply.IsOk) Apply(reply.Data);
            TasksAnswered.Raise(reply);
        }, ActivityDialogs.Quiet);

    public void RequestBindCode(string bindCode)
    {
        if (!IsActivated()) return;

        NetWorkManager.Instance.Send<ResBindData>(NetMessageId.INVITE_BIND_CODE, new ReqBindCode(ID, bindCode), reply =>
        {
            // A refusal may carry data too, and it is applied. Only a successful reply counts as a
            // new binding for the analytics.
            if (reply.Data is { } data) Apply(data, isNew: reply.IsOk);
            CodeAnswered.Raise(reply);
        }, ActivityDialogs.Quiet);
    }

    public void RequestReward(int taskId) =>
        NetWorkManager.Instance.Send<ResGetInviteData>(NetMessageId.INVITE_GET_REWARD, new ReqGetInviteReward(ID, taskId), reply =>
        {
            if (reply.Data is { } data) Apply(data);
            RewardAnswered.Raise(reply);
        }, ActivityDialogs.Quiet);

    public void HandleActivityEnd()
    {
        // The ended state is set before the message; closing the panel is left to the dialog's
        // callback.
        UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        ActivityDialogs.Tell(Texts.Get(TextId.ActivityEnded), ClosePanel);
    }

    internal static void ClosePanel()
    {
        HomeUi.Close(GameState.InvitePanel);
        RefreshEntrance();
    }

    private static void RefreshEntrance() => Instance.EntranceChanged.Raise();

    private bool TryShowPopUp()
    {
        var (count, shown) = (Stored.GetInt(InvitePopHasShowTimeKey, 0, KeyStore.Account), new DailyFlag("InvitePopTimeKey"));
        // Each condition alone stops the pop-up: no entrance, second world locked, three showings
        // used up, or one already made today.
        if (!GetIsShowEntrance() || !SecondWorldManager.Instance.GetSecondWorldIsUnlock() || count >= MostPopUps || shown.IsSet)
            return false;

        UIManager.Instance.ShowUI(GameState.InvitePanel);
        shown.Set();
        // The third showing raises the count from 2 to 3, and from then on the check above
        // refuses.
        Stored.SetInt(InvitePopHasShowTimeKey, count + 1, KeyStore.Account);
        return true;
    }

    private void Apply(ResInviteTaskData data)
    {
        State = data;
        // Needs the new State, since the red point is worked out from its task lists.
        UpdateRedPoint();
        UpdateActivityOpenState(data.openState);
        // The number of invited users goes to the analytics only when it differs from the one last
        // reported for this account.
        if (data.userInviteSum == Stored.GetInt(ReportedCountKey, 0, KeyStore.Account)) return;

        ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_invite, data.userInviteSum);
        Stored.SetInt(ReportedCountKey, data.userInviteSum, KeyStore.Account);
    }

    private void Apply(ResBindData data, bool isNew)
    {
        // Copies with the new lists and friend, so the other fields, such as the player's own
        // code, survive a binding.
        State = State with { inviteTaskList = data.inviteTaskList, bindTaskList = data.bindTaskList };
        State = State with { bindId = data.bindId, bindName = data.bindName };
        UpdateRedPoint();
        // The event takes an int, so the range is checked before the cast; an id of 0 is not
        // reported either.
        if (isNew && data.bindId is > 0 and <= int.MaxValue)
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_invite_bind, PlayerType, data.targetInviteSum, (int)data.bindId);
    }

    private void Apply(ResGetInviteData data)
    {
        // A taskRewardModel of 0 means that the reward holds no model to unlock.
        if (data.taskRewardModel > 0) Player.SetUnlockState((PuzzleName)data.taskRewardModel, true);
        // Changes the task object inside the held list, so the next line sees it as claimed
        // without asking for the tasks again. An unknown id changes nothing.
        State.bindTaskList.Concat(State.inviteTaskList).FirstOrDefault(task => task.id == data.id)?.isReceive = InviteTaskData.Claimed;
        UpdateRedPoint();
        // Task 12 is reported with -1, task 1003 with the player type.
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_invite_task, data.id < FirstBindTask ? -1 : PlayerType, data.id);
    }

    private void UpdateRedPoint()
    {
        // IsRedPoint reads this value back from the record. Without a record nothing is written,
        // but the entrance is still refreshed.
        GetActivityOpenStateData()?.redPoint = GetIsShowInviteRedPoint() || GetIsShowBindRedPoint() ? 1 : 0;
        RefreshEntrance();
    }
}
