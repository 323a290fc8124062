using Brenvale.Engine;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Puzzle;

/// <summary>One run of the combo challenge: its levels, its shared clock, the score, the gauge and burning mode.</summary>
public sealed partial class ComBosPuzzleManager : KeptSingleton<ComBosPuzzleManager>
{
    public const float BurningTime = 10;

    /// <summary>How long the clocks rest after a tip.</summary>
    public const float TipsStopTime = 0.5f;

    private const float ChallengeTime = 181;
    private const float PreviewTime = 15;
    private const int UndosPerChallenge = 3;

    /// <summary>Set by the level screen while the timers may run.</summary>
    public bool CanCombosUpdateTime = true;

    public Signal BurnStarted { get; } = new();

    public Signal BurnEnded { get; } = new();

    /// <summary>A placement was graded: how many have that grade, the grade, and the seconds that earned it.</summary>
    public Signal<int, ComBosType, float> ComboScored { get; } = new();

    /// <summary>The pieces in the gauge, its fill (above 1 when overfilled), and whether the bar should move.</summary>
    public Signal<int, float, bool> BurnProgressed { get; } = new();

    public Signal<int> ScoreChanged { get; } = new();

    /// <summary>The seconds of burning that are left.</summary>
    public Signal<float> TimeChanged { get; } = new();

    public Signal<float> PreviewTimeChanged { get; } = new();

    public Signal PreviewEnded { get; } = new();

    /// <summary>Raised by the preview panel when it closes.</summary>
    public Signal PreviewClosed { get; } = new();

    private readonly ComboScore score = new();
    private readonly ModeClock clock = new();
    private List<PuzzleName> levels = [];
    private ComBosMode mode = ComBosMode.NormalMode;
    private int triggerBurnModeCount = 15;
    private int nextLevelIndex;
    private int gauge;
    private int lastScore;
    private int undosUsed;
    private int piecesPlaced;
    private float leftTime = ChallengeTime;

    /// <summary>The levels that were started in this challenge, in order.</summary>
    [NotStored]
    public List<PuzzleName> CompleteLevelIds { get; private set; } = [];

    private bool IsBurning => mode == ComBosMode.BurningMode;

    private CombosPopResultsReqData Result => score.Describe(CompleteLevelIds);

    public void InitData() => ResetData();

    public void CombosPuzzleExit() => ResetData();

    /// <summary>Begins again; the scores and limits of the last configuration stay.</summary>
    public void ResetData()
    {
        score.Clear();
        lastScore = 0;
        gauge = 0;
        undosUsed = 0;
        piecesPlaced = 0;
        nextLevelIndex = 0;
        mode = ComBosMode.NormalMode;
        IsGuide = false;
        leftTime = ChallengeTime;
        CompleteLevelIds = [];
        levels = [];
    }

    public void SetConfigInfo(CombosPopChallengesData? configData)
    {
        if (configData is null) return;
        score.Configure(configData);
        levels = [.. (configData.challengesLevelList ?? []).Select(level => (PuzzleName)level)];
        triggerBurnModeCount = Math.Max(configData.stirUpPieceCount, 1);
    }

    public void StartPuzzle(PuzzleName puzzleName)
    {
        if (puzzleName == PuzzleName.None) return;

        // A gauge that the last piece of a level has filled is explained at the next piece, and must not hold the clocks until then.
        (mode, IsGuide) = (ComBosMode.Default, false);
        clock.Restart();
        PuzzleManager.Instance.StartPuzzle(puzzleName, new() { Kind = ComboPlay.Instance });
    }

    public PuzzleName GetChallengeLevel() => levels.ElementAtOrDefault(nextLevelIndex);

    public void AddChallengeIndex(int iAdd)
    {
        if (iAdd >= 1 && nextLevelIndex <= levels.Count) nextLevelIndex += iAdd;
    }

    public bool IsCompleted() => nextLevelIndex >= levels.Count;

    public void AddCompleteLevelId(PuzzleName levelId) => CompleteLevelIds.Add(levelId);

    /// <summary>Grades one placement by the seconds since the one before.</summary>
    public void AddComBosCount(float comTime)
    {
        if (mode is not (ComBosMode.NormalMode or ComBosMode.BurningMode) || comTime <= 0) return;
        var grade = score.Add(comTime, IsBurning);
        CombosPopManager.Instance.KeepRun(Result);
        ComboScored.Raise(score.CountOf(grade), grade, comTime);
    }

    /// <summary>Counts pieces after they were graded; only those of normal mode fill the gauge.</summary>
    public void AddPieceCount(int iCount)
    {
        piecesPlaced += iCount;
        ScoreChanged.Raise(score.Total);
        if (mode != ComBosMode.NormalMode) return;

        gauge += iCount;
        BurnProgressed.Raise(gauge, (float)gauge / triggerBurnModeCount, gauge <= triggerBurnModeCount);
        if (!GetPopGuideIsFinish() && CanTriggerBurnCount()) IsGuide = true;
    }

    public int GetCurCombosScore() => score.Total;

    /// <summary>The score from which the level screen counts up.</summary>
    public int GetLastScore() => lastScore;

    public void SetLastScore(int iScore) => lastScore = iScore;

    public bool CanTriggerBurnCount() => gauge >= triggerBurnModeCount;

    public int GetCanUseTriggerBurnCount() => gauge;

    public float GetCurBurnProgress() => Math.Min((float)gauge / triggerBurnModeCount, 1);

    /// <summary>Starts burning mode; an overfilled gauge keeps the rest.</summary>
    public void StartBurning()
    {
        gauge -= triggerBurnModeCount;
        TimeChanged.Raise(BurningTime);
        mode = ComBosMode.BurningMode;
        BurnStarted.Raise();
    }

    public void SetStopUpdateTime(float stopTime)
    {
        if (IsBurning) clock.Rest(stopTime);
    }

    public void ChangeToPreViewMode()
    {
        PreviewTimeChanged.Raise(PreviewTime);
        mode = ComBosMode.PreviewMode;
    }

    public void EndPreviewMode() => ReturnToNormalMode(PreviewEnded);

    public bool GetIsCombosPremode() => mode == ComBosMode.PreviewMode;

    public void SetComBosMode(ComBosMode comBosMode) => mode = comBosMode;

    public ComBosMode GetComBosMode() => mode;

    public void SetLeftTime(float seconds) => leftTime = seconds;

    public float GetLeftTime() => leftTime;

    public float GetPreviewTime() => PreviewTime;

    public void AddUndoTimes(int iAdd) => undosUsed += Math.Max(iAdd, 0);

    public bool GetUndoIsActive() => undosUsed < UndosPerChallenge;

    public int GetLeftUndoTimes() => UndosPerChallenge - undosUsed;

    /// <summary>Ends the run and goes back to the activity.</summary>
    public void Leave()
    {
        var ui = UIManager.Instance;
        if (ui.IsOpenPanel(GameState.BattleUI)) ui.HideUI(GameState.BattleUI);
        if (!SceneKind.IsPlay)
        {
            // The tab has shown the result of a run that a kill had ended.
            ui.HideUI(GameState.CombosPopResultPanel);
            OverallActivityManager.Instance.RefreshOverallActivity();
            return;
        }

        // The result stays in sight until the activity takes its place.
        ui.Show<LoadingPanel>(GameState.Loading, UIGroup.FIRST)?.AppearLate();
        PuzzleManager.Instance.Return.Cover = GameState.CombosPopResultPanel;
        PuzzleManager.Instance.ExitBattle(endsRun: true);
        CombosPuzzleExit();
        GameApp.State.ActiveState(StateName.SelectLevelState);
    }

    /// <summary>Ends the challenge by sending its counts to the server.</summary>
    public void SendRequestResultData()
    {
        if (UIManager.Instance.IsOpenPanel(GameState.Loading)) UIManager.Instance.HideUI(GameState.Loading);
        CombosPopManager.Instance.SendResult(Result);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_combo_finish, piecesPlaced);
        int[] results =
        [
            score.CountOf(ComBosType.Excellent), score.CountOf(ComBosType.Super), score.CountOf(ComBosType.Great),
            score.CountOf(ComBosType.Good), score.Total,
        ];
        for (var i = 0; i < results.Length; i++) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_combo_result, i + 1, results[i]);
    }

    protected override void OnFrame()
    {
        if (mode is not (ComBosMode.BurningMode or ComBosMode.PreviewMode) || IsGuide || !CanCombosUpdateTime) return;
        if (!clock.Ticks(App.Current.Clock.FrameTime, IsBurning ? BurningTime : PreviewTime, out var left)) return;
        (IsBurning ? TimeChanged : PreviewTimeChanged).Raise(left);
        if (left <= 0) ReturnToNormalMode(IsBurning ? BurnEnded : PreviewEnded);
    }

    private void ReturnToNormalMode(Signal ended)
    {
        ended.Raise();
        mode = ComBosMode.NormalMode;
        clock.Restart();
    }
}
