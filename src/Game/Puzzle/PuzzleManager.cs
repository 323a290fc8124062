using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The level that is being played. This file holds its state; the operations hand their work to the small classes in Play/.
/// </summary>
public sealed partial class PuzzleManager : InnerSingleton<PuzzleManager>
{
    public const int NoPieceCount = -1;

    /// <summary>None while no level is open.</summary>
    public PuzzleName currentLevel;

    /// <summary>The level that was last chosen with <see cref="SetCurrentPuzzleName"/>.</summary>
    public PuzzleName lastLevel;

    /// <summary>From the start of a level until it is left or replayed.</summary>
    public bool isEnterBattle;

    /// <summary>The level opened finished, or has just been finished.</summary>
    public bool isFinishPuzzle;
    public bool isKitPuzzle;

    /// <summary>The last level was started from the detail screen of its kit.</summary>
    public bool isFromKitInfo { get; internal set; }
    public bool isKitInfoFromGuide;
    public GuideIdType kitGuideType;
    public bool isReplay;
    public bool isReplayThisLevel;
    public GameState PuzzleUIGameState = GameState.BattleUI;
    public int musicRandomValue;

    // The scene.
    public PuzzleCofig? pzCofig;
    public SLCameraControl? cameraControl;
    public Camera? currentCamera;
    public Direction currentDirect;

    /// <summary>The slot under the held piece, if it is the piece's own.</summary>
    public SceneObject? selectObj;

    /// <summary>The slot under the held piece, if it is another piece's.</summary>
    public SceneObject? selectErrorObj;

    /// <summary>Where the held piece's ray met its slot.</summary>
    public Vector3 rayPos;
    public AssembleItem? kitSelectASItemS;
    public SceneObject? tipsObj;

    // The stages, which the tray calls groups.
    public int currentPuzzleModeIndex;
    public int lastPuzzleModeIndex = -1;
    public string currentPuzzleModeName = "";

    /// <summary>The stage of the piece that the level screen has last taken out of its tray while restoring.</summary>
    public int currentPuzzleProgressIndex = -1;

    // Counted by the level screen.
    public int pieceNum;
    public int currentPuzzleLeftPieceNum;
    public float _currentActivityTimeCount = -1;
    public bool _currentLevelTimeNewRecord;

    // Help that was used in this play.
    public int useTipsNum;
    public bool isUseAutoFinishProps;
    public bool isUseOneClickStitching;
    public bool isAutoFinishLevelFinishedBefore;

    /// <summary>How many pieces the running automatic assembly places, when it goes by count.</summary>
    public int AutoPieceCount = NoPieceCount;

    // The outcome.
    public bool isLevelFinishedBefore;
    public int initCoinNum;

    // Whole seconds since the game started.
    public int startPuzzleTime;
    public int lastRewardTime;

    public PuzzleManager()
    {
        (Loading, Return, Placing, Progress) = (new(this), new(this), new(this), new(this));
        (Auto, Reports, Shields) = (new(this), new(this), new(this));
    }

    /// <summary>How the running level is played. They last until the player is back.</summary>
    public PlayOptions Options { get; internal set; } = PlayOptions.Ordinary;

    public PuzzlePlayMode PuzzlePlayMode => Options.Mode;

    public PuzzleLevelEnterType EnterLevelType => Options.Entry;

    public PuzzleLevelType PuzzleLevelType => Options.Kind;

    public bool isPreviewMode => Options.IsPreview;

    /// <summary>The last finish earned the coins of a first completion.</summary>
    public bool IsNeedReward { get; set; }

    /// <summary>The placed pieces of each stage, in the order of placing.</summary>
    public List<List<PuzzleStepInfo>> puzzleStepListArray { get; } = [];

    /// <summary>For each stage, how many pieces are missing beneath placed ones.</summary>
    public IReadOnlyList<int> TipsCountList => Shields.Counts;

    /// <summary>The screen that the level returns to.</summary>
    public GameState EnterBattleUI => Return.Screen.State;

    public int enterCharactorId => Return.CharacterId;

    public string currentLevelTimeKey => currentLevel + "_currentLevelTimeKey";

    public string currentLevelTimeKeyTemp => currentLevel + "_currentLevelTimeKeyTemp";

    public string currentLevelFinishTimeKey => currentLevel + "_currentLevelFinishTimeKey";

    public bool isCurrentLevelUseAutoFinishPropsAtThisTime => isUseAutoFinishProps;

    public bool isCurrentLevelUseOneClickStitchingAtThisTime => isUseOneClickStitching;

    /// <summary>The window's pixels for one unit of a tray picture, at which the picture is as large as its piece is seen.</summary>
    public float PixelsPerPictureUnit => Placing.PixelsPerPictureUnit;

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

    internal EntryRoute Route => EntryRoute.Of(EnterLevelType);

    internal LevelData? Data => PlayerDataManager.Instance.getLevelDataByID(currentLevel);

    internal bool IsBigKit => Data?.Type == (int)LevelType.BigKit;

    internal TipPlayer? Tips => pzCofig.OrNone()?.Tips;

    internal ILevelScreen? Screen => UIManager.Instance.GetObjByGameState(PuzzleUIGameState)?.Get<ILevelScreen>();

    /// <summary>Resets the state for a start, a replay or an exit.</summary>
    internal void ResetPlay()
    {
        (isFinishPuzzle, currentDirect, useTipsNum) = (false, Direction.Direction_Front, 0);
        (lastPuzzleModeIndex, currentPuzzleModeIndex) = (-1, 0);
        (selectObj, selectErrorObj, AutoPieceCount) = (null, null, NoPieceCount);
        puzzleStepListArray.Clear();
        Shields.Clear();
        Auto.Reset();
    }
}
