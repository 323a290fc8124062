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
    public PuzzleName currentLevel { get; private set; }

    /// <summary>The level that was last chosen with <see cref="SetCurrentPuzzleName"/>.</summary>
    public PuzzleName lastLevel { get; private set; }

    /// <summary>From the start of a level until it is left.</summary>
    public bool isEnterBattle { get; private set; }

    /// <summary>The level opened finished, or has just been finished.</summary>
    public bool isFinishPuzzle { get; private set; }

    public bool isKitPuzzle { get; private set; }

    /// <summary>The last level was started from the detail screen of its kit.</summary>
    public bool isFromKitInfo { get; private set; }

    public bool isKitInfoFromGuide { get; private set; }

    public GuideIdType kitGuideType { get; private set; }

    public bool isReplay { get; private set; }

    public bool isReplayThisLevel { get; private set; }

    public GameState PuzzleUIGameState { get; private set; } = GameState.BattleUI;

    public int musicRandomValue { get; private set; }

    // The scene.
    public PuzzleCofig? pzCofig { get; private set; }

    public SLCameraControl? cameraControl { get; private set; }

    public Camera? currentCamera { get; private set; }

    public Direction currentDirect { get; private set; }

    /// <summary>The slot under the held piece, if it is the piece's own.</summary>
    public SceneObject? selectObj { get; private set; }

    /// <summary>The slot under the held piece, if it is another piece's.</summary>
    public SceneObject? selectErrorObj { get; private set; }

    /// <summary>Where the held piece's ray met its slot.</summary>
    public Vector3 rayPos { get; private set; }

    public AssembleItem? kitSelectASItemS { get; private set; }

    // The stages, which the tray calls groups.
    public int currentPuzzleModeIndex { get; private set; }

    public string currentPuzzleModeName { get; private set; } = "";

    // Counted by the level screen.
    public int pieceNum { get; private set; }

    public int currentPuzzleLeftPieceNum { get; private set; }

    public bool _currentLevelTimeNewRecord { get; private set; }

    /// <summary>The last finish was faster than an earlier one.</summary>
    public bool HasBeatenTime { get; private set; }

    // Help that was used in this play.
    public int useTipsNum { get; private set; }

    public bool isUseAutoFinishProps { get; private set; }

    public bool isUseOneClickStitching { get; private set; }

    public bool isAutoFinishLevelFinishedBefore { get; private set; }

    /// <summary>How many pieces the running automatic assembly places, when it goes by count.</summary>
    public int AutoPieceCount { get; private set; } = NoPieceCount;

    /// <summary>What the last finish has earned.</summary>
    public LevelReward Reward { get; private set; } = LevelReward.None;

    // Whole seconds since the game started.
    public int startPuzzleTime { get; private set; }

    public int lastRewardTime { get; private set; }

    /// <summary>How the running level is played; between levels, as an ordinary one would be.</summary>
    public PlayKind Kind { get; private set; } = OrdinaryPlay.Instance;

    public PlayOptions Options { get; private set; } = new();

    public bool isPreviewMode => Options.IsPreview;

    /// <summary>The placed pieces of each stage, in the order of placing.</summary>
    public List<List<PuzzleStepInfo>> puzzleStepListArray { get; } = [];

    public int PlacedInStage => puzzleStepListArray.ElementAtOrDefault(currentPuzzleModeIndex)?.Count ?? 0;

    /// <summary>For each stage, how many pieces are missing beneath placed ones.</summary>
    public IReadOnlyList<int> TipsCountList => Shields.Counts;

    public string currentLevelTimeKey => currentLevel + "_currentLevelTimeKey";

    public string currentLevelTimeKeyTemp => currentLevel + "_currentLevelTimeKeyTemp";

    public string currentLevelFinishTimeKey => currentLevel + "_currentLevelFinishTimeKey";

    /// <summary>The camera could begin a turn now.</summary>
    public bool IsCameraAtRest =>
        cameraControl != null && !cameraControl.isRotatingCamera() && cameraControl.GetOrthogonalPerspectiveSwitchingProcessState();

    internal LevelLoading Loading { get; }

    internal LevelReturn Return { get; }

    internal PiecePlacing Placing { get; }

    internal LevelProgress Progress { get; }

    internal AutoRun Auto { get; }

    internal LevelReports Reports { get; }

    internal ShieldCounts Shields { get; }

    internal LevelData? Data => PlayerDataManager.Instance.getLevelDataByID(currentLevel);

    internal bool IsBigKit => Data?.Type == (int)LevelType.BigKit;

    internal TipPlayer? Tips => pzCofig.OrNone()?.Tips;

    internal ILevelScreen? Screen => UIManager.Instance.GetObjByGameState(PuzzleUIGameState)?.Get<ILevelScreen>();

    /// <summary>Resets the state for a start, a replay or an exit.</summary>
    internal void ResetPlay()
    {
        (isFinishPuzzle, currentDirect, useTipsNum) = (false, Direction.Direction_Front, 0);
        currentPuzzleModeIndex = 0;
        (selectObj, selectErrorObj, AutoPieceCount) = (null, null, NoPieceCount);
        puzzleStepListArray.Clear();
        Shields.Clear();
        Auto.Reset();
    }
}
