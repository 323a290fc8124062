/*
 * Keeps the player's progress through the seven days in step with the server and answers the
 * screens' questions about it. The three requests (all data, a task's reward, a box's reward) go
 * through Send, and a good reply to any of them carries the whole state, which Adopt writes into
 * the account's SevenSignProgress. Only then is Refreshed raised, so listeners read finished data.
 * The hub feeds the same progress through ApplyOpenState, which changes the red point alone.
 * Screens pass their replies to Accept before they use them.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The tasks of a player's first seven days, whose tokens open boxes with models. The server has the true counts.</summary>
public sealed partial class SevenSignManager : InnerSingleton<SevenSignManager>, IOpenStateReceiver
{
    public const int TotalDays = 7;

    private static readonly StoredBool isOver = new("SeventSignActEndKey", KeyStore.Account);

    private readonly AccountLocal<SevenSignProgress> progress = new(() => new());

    public Signal EntranceChanged { get; } = new();

    /// <summary>The server has told of new counts or states.</summary>
    public Signal Refreshed { get; } = new();

    public ActivityOpenStateType OpenStateType => ActivityOpenStateType.SevenSign;

    /// <summary>Where flying tokens land.</summary>
    public Vector3 SevenSignTokenPos { get; set; }

    /// <summary>The days on which the player has logged in; 0 before the server has answered.</summary>
    public int HasLoginDays => State.LoginDays;

    /// <summary>The kit whose models are in the boxes.</summary>
    public Kit CurrentActivityKit => Kit.BeerFestival;

    public Deadline? End => State.End;

    public IReadOnlyList<SevenSignBoxData> Boxes => State.Boxes;

    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private SevenSignProgress State => progress.Value;

    /// <summary>
    /// The hub's record from the server wins; the local state of the default id is used only while
    /// there is no such record.
    /// </summary>
    private ActivityOpenStateEnum OpenState => (ActivityOpenStateEnum)(Hub.GetActivityOpenStateData(OpenStateType)?.openState
        ?? Hub.GetActivityLocalOpenState(OpenStateType, OpenStateRequest.DefaultIdOf(OpenStateType)));

    public void Init() =>
        PopupWindowManager.Instance.Offer(GameState.SevenSignCharPieceReceiveDialog, OfferCharacters, true);

    /// <summary>
    /// Once a reply has said that the days are over, isOver is stored as true and loading sends no
    /// further request.
    /// </summary>
    public void LoadDataFromServer()
    {
        if (!isOver.Value) RequestSevenSignGlobalData(SendOptions.Silent);
    }

    /// <summary>
    /// An unknown end counts as not over, so before the first reply the open state alone decides.
    /// </summary>
    public bool IsActivated(Kit kit = Kit.None) => OpenState == ActivityOpenStateEnum.Started && End is not { IsOver: true };

    /// <summary>
    /// Not the exact opposite of IsActivated: while the state is neither Started nor Ended and the
    /// deadline has not passed, both are false.
    /// </summary>
    public bool IsEnd() => OpenState == ActivityOpenStateEnum.Ended || End is { IsOver: true };

    /// <summary>A reward waits, or a task of an open day has been finished since the server last counted.</summary>
    public bool IsRedPoint() => State.HasRedPoint || State.Tasks.Exists(task =>
        task.TaskStatus != SevenSignStatus.Received && task.Count >= task.Condition.Count && HasLoginDays >= task.TaskDay);

    /// <summary>The tasks of a day: first what can be claimed, last what was.</summary>
    public List<SevenSignTaskData> GetPlayerTaskDataListByDayIndex(int day) => [.. State.Tasks.Where(task => task.TaskDay == day)
        .OrderBy(task => task.TaskStatus switch { SevenSignStatus.CanReceive => 0, SevenSignStatus.Received => 2, _ => 1 })];

    public void RequestSevenSignGlobalData(SendOptions options, Action<NetReply<SevenSignGlobalData>>? onReply = null) =>
        Send(NetMessageId.SEVEN_SIGN_GLOBAL_CONFIG, new { }, options, onReply);

    public void RequestSevenSignTaskReward(int taskId, Action<NetReply<SevenSignGlobalData>> onReply) =>
        Send(NetMessageId.SEVEN_SIGN_TASK_REWARD, new SevenSignTaskRewardReqData { taskId = taskId }, ActivityDialogs.Quiet, reply =>
        {
            // Send has adopted the reply before this runs, so the report carries the new count of
            // login days.
            if (reply.IsOk) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_newuser_enter, HasLoginDays, taskId);
            onReply(reply);
        });

    public void RequestSevenSignBoxReward(SevenSignBoxData box, Action<NetReply<SevenSignGlobalData>> onReply)
    {
        // Tells the server which of the box's models the player already owns, as 1 for unlocked
        // and 0 for not.
        var request = new SevenSignBoxRewardReqData { taskBoxId = box.Id, sevenTaskBoxMode = box.RewardLevelList.ConvertAll(Describe) };
        Send(NetMessageId.SEVEN_SIGN_Box_REWARD, request, ActivityDialogs.Quiet, reply =>
        {
            if (reply.IsOk) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_newuser_pack, box.Id);
            onReply(reply);
        });
    }

    public GoodsScenes PayoutScenes { get; } = new((int)ThinkingCoinsProductScene.Coins_SevenSign);

    public void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        // Replaces the flag that the last reply left, just as the next reply will replace this
        // one.
        State.HasRedPoint = record.redPoint > 0;
        ShowNews();
        AskForPieces();
    }

    /// <summary>True for a good reply; otherwise it tells of the end or the refusal, or offers to send the same request again.</summary>
    public bool Accept(NetReply reply, Action? giveUp = null)
    {
        // The code for the end is caught before the common handling. In that case giveUp is not
        // called, because the end dialog closes the screens itself.
        if (reply.Code != NetWorkErrorCode.SEVEN_TASK_NO_TIMES) return ActivityDialogs.Accept(reply, giveUp);
        ActivityEndDialog();
        return false;
    }

    /// <summary>Says that the days are over, and closes their screens.</summary>
    public void ActivityEndDialog() => ActivityDialogs.Tell(Texts.Get(TextId.ActivityEnded), SevenSignPanel.Close);

    private static SevenSignModelData Describe(int level) => new()
    {
        modelId = level,
        modelStatus = Player.GetIsUnlocked((PuzzleName)level) ? 1 : 0,
    };

    /// <summary>
    /// Does nothing for a level without data or one already unlocked, so it can be repeated for the
    /// same box on later replies.
    /// </summary>
    private static void Unlock(int level)
    {
        if (Player.GetLevelDataById(level) is not null && !Player.GetIsUnlocked((PuzzleName)level))
            Player.SetUnlockState((PuzzleName)level, true);
    }

    private static void ShowNews() => Instance.EntranceChanged.Raise();

    /// <summary>
    /// Runs in a fixed order: the state is updated, then the entrance is told, then the caller's
    /// onReply runs and can read the new state. The middle steps also run after a failed reply,
    /// since a refusal can have ended the days and changed the entrance.
    /// </summary>
    private void Send(int message, object request, SendOptions options, Action<NetReply<SevenSignGlobalData>>? onReply) =>
        NetWorkManager.Instance.Send<SevenSignGlobalData>(message, request, reply =>
        {
            if (reply.IsOk) Adopt(reply.Data);
            else if (reply.Code == NetWorkErrorCode.SEVEN_TASK_NO_TIMES) (isOver.Value, State.End) = (true, Deadline.In(TimeSpan.Zero));
            ShowNews();
            AskForPieces();
            onReply?.Invoke(reply);
        }, options with { Scenes = PayoutScenes });

    /// <summary>
    /// Merges by id into the lists built from the config tables. An id that the tables lack is
    /// skipped, and a task or box that the reply leaves out keeps its old values.
    /// </summary>
    private void Adopt(SevenSignGlobalData data)
    {
        (State.LoginDays, State.HasRedPoint) = (data.loginDay, data.redPoint == 1);
        // The server sends the time left in milliseconds, not a date: 90000 gives a deadline 90
        // seconds from now.
        State.End = Deadline.In(TimeSpan.FromMilliseconds(data.lastTime));
        foreach (var task in data.sevenTaskInfo.SelectMany(day => day.sevenTasks))
            State.Tasks.Find(known => known.Id == task.id)?.Adopt(task);
        foreach (var box in data.sevenTaskBox) State.Boxes.Find(known => known.Id == box.id)?.Adopt(box);
        // Goes through all known boxes, not just those in the reply, and must follow their
        // adoption, because the status and the levels are read from them.
        foreach (var box in State.Boxes.Where(box => box.TaskStatus == SevenSignStatus.Received)) box.RewardLevelList.ForEach(Unlock);
        Refreshed.Raise();
    }
}
