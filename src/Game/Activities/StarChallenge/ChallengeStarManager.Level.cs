using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>The level that is built to light a star: its time, its pieces, and what is left of it after a kill.</summary>
public sealed partial class ChallengeStarManager
{
    private const int GuidedVictories = 4;
    private const int MostTurnHints = 10;

    private readonly AccountLocal<StarAttempt?> reported = new();

    /// <summary>The running level gets these seconds on its clock.</summary>
    public Signal<int> TimeAdded { get; } = new();

    /// <summary>An ad may follow the victory: the player has not watched a video for this level.</summary>
    public bool IsShowInterstitialAd { get; set; } = true;

    /// <summary>The running level was started by a developer. It lights no star.</summary>
    public bool IsTestLevel { get; set; }

    internal static bool IsInLevel =>
        PuzzleManager.Instance is { IsEnterBattle: true, Kind: StarPlay };

    /// <summary>The level whose end the server does not know yet; null for none.</summary>
    internal StarAttempt? Attempt
    {
        get => StarKeys.Attempt.ReadRecord<StarAttempt>();
        private set => StarKeys.Attempt.Value = value is null ? "" : Json.Write(value);
    }

    /// <summary>The open star's level was left by a kill.</summary>
    internal bool IsInterrupted => Attempt is { IsWon: false } attempt && OpenStar is (var floor, var star)
        && (attempt.Floor, attempt.Star) == (floor, star.poolId);

    private int LeftInLevel => IsInLevel ? Attempt?.LeftToday ?? -1 : -1;

    /// <summary>Starts the open star's level. The player comes back to the tab.</summary>
    public void StartChallengeStarLevel()
    {
        if (OpenStar is not (_, var star)) return;

        PuzzleManager.Instance.StartPuzzle((PuzzleName)star.levelId, new() { Kind = StarPlay.Instance });
    }

    public bool GetShowChallengeStarDragGuide() => StarKeys.Victories.Value < GuidedVictories;

    public bool GetShowRotateTips() => StarKeys.TurnHints.Value < MostTurnHints;

    public void AddRotateCount(int count) => StarKeys.TurnHints.Value += count;

    /// <summary>Notes that the open star's level begins, so that a kill can be settled.</summary>
    public void OnLevelStarted()
    {
        if (IsTestLevel || OpenStar is not (var floor, var star)) return;

        Attempt = StarAttempt.Begin(floor, star.poolId, GetTodayLeftTime());
        StarReports.Started(star.poolId, GetTodayLeftTime());
    }

    /// <summary>The level could not be opened. One that was interrupted before stays so.</summary>
    public void OnLevelCalledOff()
    {
        IsTestLevel = false;
        if (!StarKeys.Pieces(PuzzleManager.Instance.CurrentLevel).IsStored) Attempt = null;
    }

    /// <summary>Keeps what the running level's clock shows.</summary>
    public void SetChallengeTime(int seconds)
    {
        if (!IsTestLevel) State?.todayResTime = seconds;
        Change(attempt => attempt with { Left = seconds });
    }

    /// <summary>The model is complete. From now on a kill can't take the star away.</summary>
    public void NoteVictory() => Change(attempt => attempt with { IsWon = true });

    /// <summary>More seconds are asked for or paid for: until their reply comes, the server knows better what is left.</summary>
    public void AwaitSeconds() => Change(attempt => attempt with { AwaitsSeconds = true });

    /// <summary>Tells the server how the level ended. Whatever it answers, the level is over.</summary>
    public void UpdateChallengeLevelRequest(ChallengeStarCloseType how, Action<NetReply<ChallengeStarUpdataLevelData>> onReply)
    {
        var attempt = Attempt ?? StarAttempt.Begin(0, 0, 0);
        var (floor, star) = how == ChallengeStarCloseType.Won ? (attempt.Floor, attempt.Star) : (0, 0);
        var request = new ChallengeStarUpdataLevelReq(ActivityId, Vip, floor, star, how, attempt.LeftToday, attempt.HasExtraTime);
        Send<ChallengeStarUpdataLevelData>(NetMessageId.CHALLENGESTAR_UPDATE_LEVEL, request, reply =>
        {
            if (reply.IsOk || reply.IsRefused) ForgetAttempt(PuzzleManager.Instance.CurrentLevel);
            if (reply.IsOk) StarReports.Ended(how, attempt);
            onReply(reply);
        });
    }

    /// <summary>Leaves the level for the tab, which shows the star that it has lit.</summary>
    public void LeaveLevel()
    {
        HomeUi.Close(
            GameState.BattleUI, GameState.ChallengeStarResultVictoryPanel, GameState.ChallengeStarResultFailurePanel,
            GameState.ChallengeStarGiveUpPanel);
        UIManager.Instance.ShowUI(GameState.Loading);
        (IsTestLevel, IsShowInterstitialAd) = (false, true);
        PuzzleManager.Instance.ExitBattle();
    }

    /// <summary>The player begins the interrupted level afresh another time.</summary>
    public void ForgetInterrupted()
    {
        if (OpenStar is (_, var star)) ForgetAttempt((PuzzleName)star.levelId);
    }

    /// <summary>Settles a level that a kill has ended. A running one tells by itself how it ends.</summary>
    public override void FillOpenStateRequest(OverAllActivityOpenStateReqData request)
    {
        reported.Value = IsInLevel ? null : Attempt;
        if (reported.Value is not { } attempt) return;

        (request.leftTime, request.buyOrAds, request.costSucc) = (attempt.LeftToday, attempt.HasExtraTime, attempt.AwaitsSeconds ? 1 : 0);
        if (attempt.IsWon) request.starChallInfo = $"{(int)ChallengeStarCloseType.Won}_{attempt.Floor}_{attempt.Star}";
    }

    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        record.starModels.ForEach(Unlock);
        if (reported.Value is not { } told || told != Attempt) return;

        Attempt = told.IsWon ? null : told with { Left = -1, AwaitsSeconds = false };
        reported.Value = null;
    }

    /// <summary>Lets the level go on with new seconds, which are all that it has.</summary>
    private void GoOn(int seconds, Func<StarAttempt, StarAttempt> note)
    {
        Change(attempt => note(attempt) with { Left = seconds, Total = attempt.Total + seconds, AwaitsSeconds = false });
        if (seconds < 1) return;

        HomeUi.Close(GameState.ChallengeStarGiveUpPanel, GameState.ChallengeStarResultFailurePanel);
        TimeAdded.Raise(seconds);
    }

    private void ForgetAttempt(PuzzleName level)
    {
        StarKeys.Pieces(level).Value = "";
        Attempt = null;
    }

    private void Change(Func<StarAttempt, StarAttempt> change)
    {
        if (IsTestLevel || Attempt is not { } attempt) return;

        Attempt = change(attempt);
        App.Current.Get<Settings>().SaveAgainstKill();
    }
}
