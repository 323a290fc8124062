/*
 * Holds the expedition tasks, decides whether the expeditions are open and exchanges both with the
 * server. Init connects the events that can unlock tasks or call for fresh ones. A good reply goes
 * through Adopt into the task rows and the characters' dispatch status, then RedPointChanged is
 * raised, and only then does the caller's onReply run. Screens read Tasks and NextTasks, and
 * IsRedPoint derives its answer from the same rows, so nothing about it is stored apart.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>
/// The expeditions: every day the player sends characters on tasks, which pay at once. Each reply of the server is adopted before a
/// screen gets it.
/// </summary>
public sealed partial class MysteryManager : InnerSingleton<MysteryManager>, IOpenStateReceiver
{
    /// <summary>The row of the conditions, and the number under which the server knows the expeditions.</summary>
    private const int ConfigId = 2;

    /// <summary>Expeditions that were open once stay open.</summary>
    private static readonly StoredInt openState = new($"Mystery_CurrentState_DataKey_{ConfigId}");

    private readonly AccountLocal<MysteryLevelHandler> tasks = new(() => new());
    /// <summary>
    /// Null means not answered yet. Dispatch therefore writes default(Deadline) after a refusal: a
    /// plain default would be null here and look like no answer.
    /// </summary>
    private readonly AccountLocal<Deadline?> nextTasks = new();

    public Signal RedPointChanged { get; } = new();

    /// <summary>The screen of the tasks has closed.</summary>
    public Signal PanelClosed { get; } = new();

    /// <summary>The choice of characters or a result has closed.</summary>
    public Signal BattleClosed { get; } = new();

    public ActivityOpenStateType OpenStateType => ActivityOpenStateType.Mystery;

    public MysteryLevelHandler Tasks => tasks.Value;

    /// <summary>When new tasks come; null before the server has answered.</summary>
    public Deadline? NextTasks => nextTasks.Value;

    /// <summary>
    /// Used both for the bonus shown to the player and for the flag sent with a dispatch.
    /// </summary>
    internal static bool IsVip => PlayerDataManager.Instance.IsVipInEffect();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static OverAllActivityOpenStateRetDataConfig? Record =>
        OverallActivityManager.Instance.GetActivityOpenStateData(ActivityOpenStateType.Mystery);

    private static SecretLevel_SecretOpenVersion? Conditions =>
        LocalModelManager.Instance.SecretLevel_SecretOpenVersion.GetBeanById(ConfigId);

    /// <summary>
    /// The server's record goes first, then the table, then 0 for no condition. Only null falls
    /// through, so a 0 in the record lifts the table's condition.
    /// </summary>
    private static City OpenCity => (City)(Record?.secretCityId ?? Conditions?.CityId ?? 0);

    private static PuzzleName OpenLevel => (PuzzleName)(Record?.secretLevelId ?? Conditions?.LevelId ?? 0);

    /// <summary>Listens to everything that can open a task.</summary>
    public void Init()
    {
        Player.LevelFinished.Add(_ => ChangeMysteryLevelUnlockStatus());
        Player.CityUnlocked.Add(_ => ChangeMysteryLevelUnlockStatus());
        SecondWorldManager.Instance.CityUnlockAnswered.Add((_, _) => ChangeMysteryLevelUnlockStatus());
        CharacterDataManager.Instance.UnlockChanged.Add(_ => ChangeMysteryLevelUnlockStatus());
        // Before the expeditions are open, the request method drops this by itself.
        CurrencyVerificationManager.Instance.GoodsSynced.Add(
            _ => RequestOnMysteryGlobalResData(_ => { }, SendOptions.Silent));
    }

    public void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        // The record of a new day comes with its tasks.
        if (NextTasks is { IsOver: true }) RequestOnMysteryGlobalResData(_ => { }, SendOptions.Silent);
    }

    public MysteryOpenState GetMysteryOpenState()
    {
        // Only OPEN is stored; the reasons for being closed are judged anew on each call. Once it
        // is stored, later records and conditions are no longer looked at.
        if (openState.Value == (int)MysteryOpenState.OPEN) return MysteryOpenState.OPEN;

        var state = JudgeOpenState();
        if (state == MysteryOpenState.OPEN) openState.Value = (int)state;
        return state;
    }

    public bool IsActivated() => GetMysteryOpenState() == MysteryOpenState.OPEN;

    /// <summary>
    /// City and level share one text that names both, even when only one of them is missing.
    /// </summary>
    public string GetOpenConditionDesc(MysteryOpenState state) => state switch
    {
        MysteryOpenState.CLIENT_VERSION_ISTOOLOW => Texts.Get(TextId.DailyDrawUpdate),
        MysteryOpenState.REMOTE_NOTOPNE => Texts.Get(TextId.ComingSoon),
        MysteryOpenState.NOT_UNLOCKCITY or MysteryOpenState.NOT_UNFINISH_LEVEL =>
            Texts.Get(TextId.MysteryLocked, MysteryWords.NameOf(OpenCity), LevelNames.Of(OpenLevel)),
        _ => "",
    };

    public bool IsRedPoint() => IsActivated() && (IsTabRed(MysteryLevelHandler.LevelType) || IsTabRed(MysteryLevelHandler.StarType));

    /// <summary>A kind of tasks asks for a look while somebody can go on a new one, or on any before the first of the day.</summary>
    public bool IsTabRed(int secretId)
    {
        // While no task of the kind is finished, MarkSeen cannot put out the red point, because
        // IsPossible ignores it. After the first, a task seen once no longer counts.
        var isFirst = Tasks.Count(secretId, MysteryTaskStatus.FinishDispatch) == 0;
        return Tasks.All.Any(task => task.Type == secretId && (isFirst ? task.IsPossible : task.IsNew));
    }

    /// <summary>Keeps open what has opened now.</summary>
    public void ChangeMysteryLevelUnlockStatus()
    {
        // The flags are stored while the conditions hold, so that a task stays open if a later row
        // from the server asks for more.
        foreach (var task in Tasks.All) task.KeepOpen();
        RedPointChanged.Raise();
    }

    public void MarkSeen(MysteryBaseData task)
    {
        task.MarkSeen();
        RedPointChanged.Raise();
    }

    /// <summary>Asks for the day's tasks, once the expeditions are open.</summary>
    public void RequestOnMysteryGlobalResData(Action<NetReply<MysteryConfigData>> onReply, SendOptions options)
    {
        // When closed, onReply is not called at all, so a caller that waits for it must check
        // IsActivated first.
        if (!IsActivated()) return;

        var request = new MysteryConfigReqData([MysteryLevelHandler.LevelType, MysteryLevelHandler.StarType], ConfigId);
        NetWorkManager.Instance.Send<MysteryConfigData>(NetMessageId.MYSTERY_GLOBAL_CONFIG, request, reply =>
        {
            if (reply.IsOk)
            {
                nextTasks.Value = Deadline.In(TimeSpan.FromMilliseconds(reply.Data.leftTimeInMsec));
                // The rows come before the unlock check, which reads its conditions from them; the
                // other way round it would store flags for the old rows.
                reply.Data.secretList.ForEach(Adopt);
                ChangeMysteryLevelUnlockStatus();
            }

            // Also runs after a failure, with tasks and deadline left as they were.
            onReply(reply);
        }, options);
    }

    public void RequestOnMysteryDispatchResData(
        MysteryBaseData task, List<int> characters, Action<NetReply<MysteryDispatchData>> onReply)
    {
        var request = new MysteryDispatchReqData(task.Type, task.Id, characters, IsVip ? 1 : 0);
        Dispatch(NetMessageId.MYSTERY_DISPATCH, request, state: 1, onReply);
    }

    public void RequestOnAutoDispatchResData(int secretId, Action<NetReply<MysteryDispatchData>> onReply)
    {
        // The ids go out highest first and include tasks for which nobody is free. Unlike the
        // dispatch of a single task, the request names no characters.
        var request = new MysteryAutoDispatchReqData(secretId, Tasks.GetCanDispatchTaskIdList(secretId), IsVip ? 1 : 0);
        Dispatch(NetMessageId.MYSTERY_AUTO_DISPATCH, request, state: 2, onReply);
    }

    internal void NoteBattlePanelClosed() => BattleClosed.Raise();

    /// <summary>
    /// Counts each paid task for the daily and the seven-day tasks. The state, 1 for a chosen team
    /// and 2 for the automatic dispatch, goes only into the event.
    /// </summary>
    private static void Report(MysteryDispatchData paid, int state)
    {
        var count = paid.secretRewards.Count;
        for (var i = 0; i < count; i++) DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.JoinMystery);
        SevenSignManager.Instance.AddTaskFinishCount(SevenSignTaskType.JoinMystery, count);
        // The cast to int? lets Max return null for an empty list instead of throwing, so the
        // event then carries 0. Rewards with ids 4, 9 and 7 send count 3 and id 9.
        ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.mystery_battel_reward, paid.secretId, state, count, paid.secretRewards.Max(reward => (int?)reward.id) ?? 0);
    }

    /// <summary>
    /// The first obstacle found is the one the player is told, so the order of the checks matters:
    /// server state, city, level, version.
    /// </summary>
    private MysteryOpenState JudgeOpenState()
    {
        var hub = OverallActivityManager.Instance;
        // Without a record the local state decides. Only UnStarted closes the expeditions here;
        // other states go on to the conditions.
        var state = (ActivityOpenStateEnum)(Record?.openState
            ?? hub.GetActivityLocalOpenState(ActivityOpenStateType.Mystery, ConfigId));
        if (state == ActivityOpenStateEnum.UnStarted) return MysteryOpenState.REMOTE_NOTOPNE;
        // A city or level counts when either world has it, and a value of 0 skips the check.
        if (OpenCity > 0 && !Player.IsCityUnlocked(OpenCity)
            && SecondWorldManager.Instance.GetCity((int)OpenCity) is not { IsUnlocked: true })
            return MysteryOpenState.NOT_UNLOCKCITY;
        if (OpenLevel > 0 && !Player.GetFinishStatus(OpenLevel) && !SecondWorldManager.Instance.GetFinishStatus(OpenLevel))
            return MysteryOpenState.NOT_UNFINISH_LEVEL;
        // With neither a record nor a table row the right side is null; the comparison is then
        // false and the version passes.
        if (NetWorkManager.Instance.GetCurrentVersionNum() < (Record?.secretOpenVersion ?? Conditions?.Android_CN))
            return MysteryOpenState.CLIENT_VERSION_ISTOOLOW;
        return MysteryOpenState.OPEN;
    }

    /// <summary>
    /// Shared by both ways to dispatch. Refused and failed replies leave the rows alone, and
    /// onReply runs in each case, after the state has been updated.
    /// </summary>
    private void Dispatch(int message, object request, int state, Action<NetReply<MysteryDispatchData>> onReply) =>
        NetWorkManager.Instance.Send<MysteryDispatchData>(message, request, reply =>
        {
            if (reply.IsOk)
            {
                // The reply may lack the new rows; the old ones then stay. Paid tasks are marked
                // seen before the signal, so listeners already find them no longer new.
                if (reply.Data.battleItem is { } kind) Adopt(kind);
                reply.Data.secretRewards.ForEach(reward => Tasks.Find(reply.Data.secretId, reward.id)?.MarkSeen());
                Report(reply.Data, state);
                RedPointChanged.Raise();
            }
            else if (reply.IsRefused)
            {
                // Another device may have been faster: the tasks are due to be asked for again.
                nextTasks.Value = default(Deadline);
            }

            onReply(reply);
        }, ActivityDialogs.Quiet);

    private void Adopt(MysteryBattleData kind)
    {
        // Both halves belong together: IsPossible weighs a task's row against the characters'
        // dispatch status, and updating one alone would mix old and new.
        Tasks.UpdateLevelDataFromServer(kind);
        CharacterDataManager.Instance.UpdateDispatchStatus(kind.secretId, kind.fightedCharList);
    }
}
