using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>
/// The scored level that is played: quick placements earn more, and five of them in a row start burning mode once a level.
/// Every <see cref="ScoredPlay"/> uses it.
/// </summary>
public sealed class SecondWorldPuzzleManager : InnerSingleton<SecondWorldPuzzleManager>
{
    private const float BurningSeconds = 20;
    private const int PiecesToBurn = 5;

    /// <summary>Set by the level screen while the burning clock may run.</summary>
    public bool CanCombosUpdateTime = true;

    /// <summary>Raised by the tutorial when it closes.</summary>
    public Signal TutorialClosed { get; } = new();

    private readonly ScoredRun run;
    private readonly ModeClock clock = new();
    private SecondWorldActivityScoreData? target;
    private bool hasJustDoubled;

    public SecondWorldPuzzleManager() => run = new(Buffs);

    public Signal BurnStarted { get; } = new();

    public Signal BurnEnded { get; } = new();

    /// <summary>A placement was graded: the streak, the placement, and the seconds since the one before.</summary>
    public Signal<int, ScoreRecord, float> ComboScored { get; } = new();

    /// <summary>The score, and whether the last placement counted double.</summary>
    public Signal<int, bool> ScoreChanged { get; } = new();

    /// <summary>The seconds of burning that are left.</summary>
    public Signal<float> TimeChanged { get; } = new();

    /// <summary>Burning is due and a buff makes it longer. The level shows that, then calls <see cref="BeginBurningMode"/>.</summary>
    public Signal<float> BurnExtended { get; } = new();

    /// <summary>The buffs of a level of the tower or the championships.</summary>
    public ScoreBuffs Buffs { get; } = new();

    public PuzzleName CurLevelId { get; private set; }

    public SecondWorldMode Mode { get; private set; } = SecondWorldMode.NormalMode;

    public int CurLevelTotalPieceCount => run.Pieces;

    /// <summary>The score that the level's panel has shown last.</summary>
    public int LastScore { get; set; }

    public int BackStepCount { get; private set; }

    public int UseQuickSplicingCount { get; private set; }

    public int ChangeComboCount => run.Upgrades;

    /// <summary>Burning lasted longer by a buff.</summary>
    public bool TriggerDelayTime { get; private set; }

    /// <summary>Burning started earlier by a buff.</summary>
    public bool TriggerBurnPiece { get; private set; }

    public float BurnTime => BurningSeconds + Buffs.StrengthOf(ScoreBuff.BurningTime);

    /// <summary>How many quick placements in a row start burning.</summary>
    public int TriggerPieceCount => Buffs.StrengthOf(ScoreBuff.BurningPieces) is > 0 and var pieces ? pieces : PiecesToBurn;

    private int PiecesPlaced { get; set; }

    private bool HasBurned { get; set; }

    /// <summary>Ends the level and forgets everything but the chances of buffs, which stay until they are set again.</summary>
    public void ResetData()
    {
        ResetCountData();
        (CurLevelId, target, run.Pieces) = (PuzzleName.None, null, 0);
    }

    /// <summary>Begins the level again, without its buffs.</summary>
    public void ResetCountData()
    {
        Buffs.Take([]);
        ResetRun();
    }

    public void SecondWorldPuzzleExit() => ResetData();

    /// <param name="kind">That of the second world if it is left out.</param>
    /// <param name="target">What the score is shown against, for activities with a goal.</param>
    public void StartPuzzle(PuzzleName level, ScoredPlay? kind = null, SecondWorldActivityScoreData? target = null)
    {
        kind ??= SecondWorldPlay.Instance;
        if (level == PuzzleName.None) return;
        var world = SecondWorldManager.Instance;
        ResetRun();
        (CurLevelId, this.target, world.LastLevelId) = (level, target, (int)level);
        run.Pieces = PlayerDataManager.Instance.GetLevelDataById(level)?.PieceNum ?? 0;
        if (!kind.SetsBuffs) Buffs.Take([]);
        if (kind.HasStars && world.IsHaveAdExceptionData(level)) StoredGrades.Load(run.Counts);
        PuzzleManager.Instance.StartPuzzle(level, new() { Kind = kind });
    }

    /// <summary>Grades a placement by the seconds since the one before.</summary>
    public void SWAddComBosCount(float comTime)
    {
        var placed = run.Add(comTime, Mode == SecondWorldMode.BurningMode, GetBaseScore());
        hasJustDoubled |= placed.IsDouble;
        if (placed.Grade != SecondWorldComBoType.None)
            ComboScored.Raise(run.Streak, placed, comTime);
    }

    /// <summary>Counts pieces after they were graded, and announces the score.</summary>
    public void SWAddPieceCount(int iCount)
    {
        PiecesPlaced += iCount;
        var isDoubled = hasJustDoubled;
        hasJustDoubled = false;
        ScoreChanged.Raise(GetCurCombosScore(), isDoubled);
    }

    public void SWBackStep()
    {
        if (run.Undo()) BackStepCount++;
        ScoreChanged.Raise(GetCurCombosScore(), false);
    }

    /// <summary>Starts burning when the streak is long enough. The notice of a placement calls it when it has been shown.</summary>
    public void BurnWhenDue()
    {
        if (Mode == SecondWorldMode.BurningMode || HasBurned || run.Streak < TriggerPieceCount) return;
        TriggerBurnPiece = Buffs.Has(ScoreBuff.BurningPieces);
        TriggerDelayTime = Buffs.Has(ScoreBuff.BurningTime);
        HasBurned = true;
        if (TriggerDelayTime) BurnExtended.Raise(BurningSeconds);
        else BeginBurningMode();
    }

    public void BeginBurningMode()
    {
        if (PuzzleManager.Instance.UsesAutoFinish) return;
        clock.Restart();
        TimeChanged.Raise(BurnTime);
        Mode = SecondWorldMode.BurningMode;
        BurnStarted.Raise();
    }

    /// <summary>Advances the burning clock by one frame.</summary>
    public void Update()
    {
        if (Mode != SecondWorldMode.BurningMode || !CanCombosUpdateTime) return;
        if (!clock.Ticks(App.Current.Clock.FrameTime, BurnTime, out var left)) return;
        TimeChanged.Raise(left);
        if (left > 0) return;
        BurnEnded.Raise();
        Mode = SecondWorldMode.NormalMode;
    }

    public void SWSetStopUpdateTime(float seconds)
    {
        if (Mode == SecondWorldMode.BurningMode) clock.Rest(seconds);
    }

    /// <summary>What a plain placement earns with the chosen characters.</summary>
    public static float GetBaseScore()
    {
        var world = SecondWorldManager.Instance;
        return PlacementScore.Share * world.UpCharacterList.Sum(world.GetCharacterTotalScore);
    }

    public int GetCurCombosScore() => run.Points;

    /// <summary>The points that are due to buffs.</summary>
    public int GetPropItemScore() => run.BuffPoints;

    /// <summary>How well the level was built, in thousandths: 1000 when every placement was good, 1250 at the best.</summary>
    public int GetSecondWorldReportState() => PiecesPlaced == 0
        ? 0
        : (int)MathF.Ceiling(PlacementScore.Sum(run.Counts.Both, []) / PiecesPlaced * PlacementScore.Thousandths);

    /// <summary>The placements in burning mode; -1 when it never began.</summary>
    public int GetIsTriggerBurnFlag() => HasBurned ? run.Counts.Burning.Sum() : -1;

    /// <summary>The placements of normal mode, indexed by <see cref="SecondWorldComBoType"/>.</summary>
    public List<int> GetNormalCombosCount() => [.. run.Counts.Normal];

    public List<int> GetBurnCombosCount() => [.. run.Counts.Burning];

    /// <summary>The placements that counted double.</summary>
    public List<int> GetNormalCombosDoubleCount() => [.. run.Doubled.Normal];

    public List<int> GetBurnCombosDoubleCount() => [.. run.Doubled.Burning];

    public int GetDoubleScoreCount() => run.Doubled.Total;

    /// <summary>Whether a grade continues a streak.</summary>
    public bool GetIsGreatGood(SecondWorldComBoType grade) => grade > SecondWorldComBoType.Good && run.Streak > 0;

    public SecondWorldActivityScoreData? GetCurScoreData() => target;

    /// <summary>For another attempt at a level whose scores add up.</summary>
    public void SetCurScoreData(SecondWorldActivityScoreData next) => target = next;

    public void AddUseQuickSplicingCount(int iAdd) => UseQuickSplicingCount += iAdd;

    /// <summary>Sends the result of a level of the second world.</summary>
    /// <param name="isSkipped">The player skipped the building.</param>
    public void SendRequestResultData(bool isSkipped, Action<NetReply<ChallengeLevelData>> onReply)
    {
        if (UIManager.Instance.IsOpenPanel(GameState.Loading)) UIManager.Instance.HideUI(GameState.Loading);
        SecondWorldManager.Instance.SendChallengeLevelReq(
            PuzzleManager.Instance.CurrentLevel, isSkipped, GetNormalCombosCount(), GetBurnCombosCount(), onReply);
    }

    /// <summary>Keeps the grades while a video for the result's reward runs.</summary>
    internal void RecordGrades() => StoredGrades.Save(run.Counts);

    private void ResetRun()
    {
        run.Clear();
        clock.Restart();
        Buffs.StartLevel();
        Mode = SecondWorldMode.NormalMode;
        PiecesPlaced = 0;
        LastScore = 0;
        BackStepCount = 0;
        UseQuickSplicingCount = 0;
        HasBurned = TriggerDelayTime = TriggerBurnPiece = hasJustDoubled = false;
    }
}
