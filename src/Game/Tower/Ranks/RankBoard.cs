using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Profile;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>
/// Ranks the players of one activity by the models of its kit that they have finished, and by their time. The three boards differ in
/// their <see cref="RankBoardKind"/>.
/// </summary>
public abstract partial class RankBoard(RankBoardKind kind) : IKitRankList, IOpenStateReceiver
{
    public const int MaxShowEveryTime = 20;
    public const int MaxRetentionOfPlayerData = 100;
    private const int Closed = 6;

    private readonly RankBoardKeys keys = new(kind.KeySuffix, kind.BoardId);
    private bool isEntering;

    public RankBoardKind Kind => kind;

    /// <summary>The number of the board on the server.</summary>
    public int Id => kind.BoardId;

    public RankListReward Config => RankListReward.Parse(Row?.RankListLanguageIds, Row?.RankListRewardList);

    /// <summary>The kit whose models are counted; none while the activity has no board.</summary>
    public Kit Kit => Row is { IsLeaderboard: 1 } row ? (Kit)row.KitId : Kit.None;

    public string MyRankListMyRank => $"MyRankListMyRank{kind.KeySuffix}";

    ActivityOpenStateType IOpenStateReceiver.OpenStateType => kind.Activity;

    protected abstract RankedActivityRow? Row { get; }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public bool IsRunning => Round is { openState: (int)ActivityOpenStateEnum.Started } && !End.IsOver;

    private OverAllActivityOpenStateRetDataConfig? Round => OverallActivityManager.Instance.GetActivityOpenStateData(kind.Activity);

    /// <summary>The end of the round that runs, or of the last one.</summary>
    public Deadline End => Round is { endTime: > 0 } round ? Deadline.AtTimestamp(round.endTime) : default;

    private int FinishedLevels => Player.GetKitFinishLevelCount(Kit);

    /// <summary>Starts listening to the player's levels.</summary>
    public void Init()
    {
        Player.LevelFirstFinished.Remove(OnLevelFinish);
        Player.LevelFirstFinished.Add(OnLevelFinish);
        Player.LevelUnlocked.Remove(OnLevelUnlock);
        Player.LevelUnlocked.Add(OnLevelUnlock);
        if (kind.Prize != GameState.NONE)
            PopupWindowManager.Instance.Offer(kind.Prize, ShowGetRewardRankPanel, false);
    }

    public void LoadData() => (isEntering, needShowPrizeWindow) = (false, false);

    /// <summary>Runs with every answer about the activities: after the login, and when a round starts or ends.</summary>
    public void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        if (Kit == Kit.None) return;
        if (Player.GetKitLevelList(Kit).Exists(level => Player.GetIsUnlocked((PuzzleName)level))) OnStartActivityLevel();
        if (keys.OwesReport.Value) Report();
        CheckLastActivityPrize();
    }

    public int GetRankListIdentifierID(int activityId) => RankListIdentifierManager.GetRankListIdentifierID(kind.Identifier, activityId);

    public string GetActivityIdByKit(Kit kit) => IsOf(kit) ? $"{kind.ActivityId}" : "";

    /// <summary>A level of the activity starts: from now on the player's time counts.</summary>
    public void OnStartActivityLevel()
    {
        if (!keys.HasEntered.Value && !isEntering && IsRunning) Enter();
    }

    public void OpenRankList(int start, int count, Kit kit)
    {
        if (!IsOf(kit)) return;

        UIManager.Instance.Show<RankListPanel>(kind.Screen, UIGroup.SECOND)?.Init(this);
        if (kind.LeaderType != ActRankListType.None) RankListTop1DataManager.Instance.RequestActRankListTop1ReqData();
        OstrelMgr.Instance.SendAfData($"{kind.Report}", "1");
        ThinkingMgr.Instance.Dispatch(kind.Report, 1);
    }

    /// <summary>Reads a page of rows, with the player's own result. The callback gets null when that failed.</summary>
    public void GetRankList(int start, Action<GetDataFromServerRankList?> onLoaded) =>
        WebRequestManager.Instance.PostMsgToServer<GetDataFromServerRankList>(
            RankPaths.Rows,
            reply =>
            {
                var page = reply is { code: NetWorkErrorCode.OK } ? reply.data : null;
                if (page is { myRank: < 0 } && FinishedLevels > 0) Report();
                onLoaded(page);
            },
            ("actId", Id),
            ("startPos", start),
            ("endPos", start + MaxShowEveryTime - 1));

    private bool IsOf(Kit kit) => kit != Kit.None && kit == Kit;

    private bool IsCounted(PuzzleName level) => Player.GetKitLevelList(Kit).Contains((int)level);

    private void OnLevelUnlock(PuzzleName level)
    {
        if (IsCounted(level)) OnStartActivityLevel();
    }

    private void OnLevelFinish(PuzzleName level)
    {
        if (IsCounted(level)) Report();
    }

    private void Enter()
    {
        isEntering = true;
        if (keys.StartTime.Value == "") keys.StartTime.Value = U2TimeUtils.GetTimeStamp(TimeManager.Now);
        WebRequestManager.Instance.PostMsgToServer<OnInitToServerResult>(RankPaths.Enter, OnEntered, OwnValues(0));
    }

    private void OnEntered(MessageDataTemplate<OnInitToServerResult>? reply)
    {
        isEntering = false;
        TakeStartTime(reply);
        if (reply is { code: NetWorkErrorCode.OK }) keys.HasEntered.Value = true;
        else if (reply?.code != Closed && !PuzzleManager.Instance.IsEnterBattle) RequestDialogs.AskToRetry(TextId.RankEntryFailed, Enter);
    }

    /// <summary>
    /// Tells the server how many models are finished. Until it has taken that, every check tells it again; a model that is finished between
    /// two rounds counts from the next one.
    /// </summary>
    private void Report()
    {
        keys.OwesReport.Value = true;
        if (!IsRunning) return;

        WebRequestManager.Instance.PostMsgToServer<OnInitToServerResult>(
            RankPaths.Report,
            reply =>
            {
                TakeStartTime(reply);
                if (reply is { code: NetWorkErrorCode.OK }) keys.OwesReport.Value = false;
            },
            [.. OwnValues(FinishedLevels), ("isFinish", FinishedLevels >= Player.GetKitLevelCount(Kit) ? 1 : 0)]);
    }

    private void TakeStartTime(MessageDataTemplate<OnInitToServerResult>? reply)
    {
        if (reply is { code: NetWorkErrorCode.OK, data.startTime: { Length: > 0 } start }) keys.StartTime.Value = start;
    }

    private (string Name, object Value)[] OwnValues(int steps) =>
    [
        ("actId", Id),
        ("headId", (int)Player.GetPlayerIcon()),
        ("playerIconBg", (int)PlayerAvatar.OwnFrame),
        ("userName", Player.GetPlayerName()),
        ("curStep", steps),
        ("startTime", keys.StartTime.Value),
    ];
}
