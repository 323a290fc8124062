using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The level that is being played. This file holds its state, which only the manager changes: its operations are the nested classes
/// in Play/.
/// </summary>
public sealed partial class PuzzleManager : InnerSingleton<PuzzleManager>
{
    public const int NoPieceCount = -1;

    public PuzzleManager()
    {
        Loading = new(this);
        Return = new(this);
        Placing = new(this);
        Progress = new(this);
        (Auto, Reports, Shields) = (new(this), new(this), new(this));
    }

    /// <summary>None while no level is open.</summary>
    public PuzzleName CurrentLevel { get; private set; }

    /// <summary>The level that was last chosen with <see cref="SetCurrentPuzzleName"/>.</summary>
    public PuzzleName LastLevel { get; private set; }

    /// <summary>From the start of a level until it is left.</summary>
    public bool IsEnterBattle { get; private set; }

    /// <summary>The level opened finished, or has just been finished.</summary>
    public bool IsFinished { get; private set; }

    public bool IsKitPuzzle { get; private set; }

    /// <summary>The last level was started from the detail screen of its kit.</summary>
    public bool IsFromKitInfo { get; private set; }

    public bool IsKitInfoFromGuide { get; private set; }

    public GuideIdType KitGuideType { get; private set; }

    public bool IsReplay { get; private set; }

    public bool IsReplayThisLevel { get; private set; }

    public GameState ScreenState { get; private set; } = GameState.BattleUI;

    public int Track { get; private set; }

    // The scene.
    public PuzzleConfig? Scene { get; private set; }

    public SLCameraControl? CameraControl { get; private set; }

    public Camera? CurrentCamera { get; private set; }

    public Direction CurrentDirect { get; private set; }

    /// <summary>The slot under the held piece, if it is the piece's own.</summary>
    public SceneObject? AimedSlot { get; private set; }

    /// <summary>The slot under the held piece, if it is another piece's.</summary>
    public SceneObject? WrongSlot { get; private set; }

    /// <summary>Where the held piece's ray met its slot.</summary>
    public Vector3 AimedPoint { get; private set; }

    // The stages, which the tray calls groups.
    public int Stage { get; private set; }

    // Counted by the level screen.
    public int PieceNum { get; private set; }

    public int LeftPieceNum { get; private set; }

    public bool IsNewRecord { get; private set; }

    /// <summary>The last finish was faster than an earlier one.</summary>
    public bool HasBeatenTime { get; private set; }

    // Help that was used in this play.
    public int UsedTips { get; private set; }

    public bool UsesAutoFinish { get; private set; }

    public bool UsesStitching { get; private set; }

    public bool WasFinishedBefore { get; private set; }

    /// <summary>How many pieces the running automatic assembly places, when it goes by count.</summary>
    public int AutoPieceCount { get; private set; } = NoPieceCount;

    /// <summary>What the last finish has earned.</summary>
    public LevelReward Reward { get; private set; } = LevelReward.None;

    /// <summary>How the running level is played; between levels, as an ordinary one would be.</summary>
    public PlayKind Kind { get; private set; } = OrdinaryPlay.Instance;

    public PlayOptions Options { get; private set; } = new();

    public bool IsPreviewMode => Options.IsPreview;

    /// <summary>The placed pieces of each stage, in the order of placing.</summary>
    public List<List<PuzzleStepInfo>> PlacedPieces { get; } = [];

    public int PlacedInStage => PlacedPieces.ElementAtOrDefault(Stage)?.Count ?? 0;

    public string CurrentLevelTimeKey => CurrentLevel + "_currentLevelTimeKey";

    public string CurrentLevelTimeKeyTemp => CurrentLevel + "_currentLevelTimeKeyTemp";

    public string CurrentLevelFinishTimeKey => CurrentLevel + "_currentLevelFinishTimeKey";

    /// <summary>The camera could begin a turn now.</summary>
    public bool IsCameraAtRest =>
        CameraControl != null && !CameraControl.IsTurning() && CameraControl.IsZoomSettled();

    internal LevelLoading Loading { get; }

    internal LevelReturn Return { get; }

    internal PiecePlacing Placing { get; }

    internal LevelProgress Progress { get; }

    internal AutoRun Auto { get; }

    internal LevelReports Reports { get; }

    internal ShieldCounts Shields { get; }

    internal LevelData? Data => PlayerDataManager.Instance.GetLevelDataById(CurrentLevel);

    internal bool IsBigKit => Data?.Type == (int)LevelType.BigKit;

    internal TipPlayer? Tips => Scene.OrNone()?.Tips;

    internal ILevelScreen? Screen => UIManager.Instance.GetObjByGameState(ScreenState)?.Get<ILevelScreen>();

    /// <summary>Resets the state for a start, a replay or an exit.</summary>
    internal void ResetPlay()
    {
        (IsFinished, CurrentDirect, UsedTips) = (false, Direction.Direction_Front, 0);
        Stage = 0;
        (AimedSlot, WrongSlot, AutoPieceCount) = (null, null, NoPieceCount);
        PlacedPieces.Clear();
        Shields.Clear();
        Auto.Reset();
    }
}
