using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Puzzle;

/// <summary>What the play tells the level screens, the level scene and the activities.</summary>
public sealed partial class PuzzleManager
{
    /// <summary>A level was requested, which may still have to be downloaded.</summary>
    public Action<PuzzleName>? onStartLevelWithoutDownload;
    public Action<PuzzleName>? onStartLevel;

    /// <summary>The level's scene has registered itself.</summary>
    public event Action? onPuzzleCameraInited;
    public Action<PuzzleName, bool>? OnPuzzleManagerExit;

    /// <summary>The facing or the stage has changed, or a held piece was let go.</summary>
    public Action? refreshDirection;

    /// <summary>A tip or automatic assembly turns the camera.</summary>
    public Action? refreshDirectionAuto;
    public Action? OnRotating;
    public Action? OnRotatFinish;

    /// <summary>The stage has changed.</summary>
    public Action? refreshCurrentPuzzle;

    /// <summary>The piece of this part name was picked up.</summary>
    public event Action<string>? refreshNameShow;

    /// <summary>This piece was placed or taken back.</summary>
    public Action<SceneObject>? refreshShieldTips;

    /// <summary>This piece has glided into its place.</summary>
    public Action<SceneObject>? onPieceLanded;

    /// <summary>The piece of this name was taken back.</summary>
    public Action<string>? OnHandleKitBackStep;

    /// <summary>The current stage's shield count.</summary>
    public Action<int>? refreshTipsInfo;

    /// <summary>A tip has found the slot of this name.</summary>
    public event Action<string>? refreshTipsNextStep;
    public event Action? refreshStopTipsNextStep;

    /// <summary>A tip has found nothing from any side.</summary>
    public event Action? onRotateCountOverFour;

    /// <summary>The auto-finish prop has ended its run. Only the level screen's finish check ends the level.</summary>
    public Action? AutoFinishPuzzleCompletedAction;

    /// <summary>The stage of this index is complete.</summary>
    public Action<int>? refreshSmallPuzzleFinish;
    public event Action? refreshPuzzleFinish;

    /// <summary>The transition after the finish covers the screen: time to change to the finished look.</summary>
    public event Action? refreshPuzzleFinishShowOrHide;

    /// <summary>The transition of a replay covers the screen.</summary>
    public Action? refreshReplay;
    public Action<FinishPanelModleState>? refreshBigSuiteState;

    // Raised by the screens of a climb tower; the play then saves its progress.
    public Action<WatchVideoRewardType>? OnClimbTowerWatchVideoBegin;
    public Action<string>? OnClimbTowerPropsBuyBegin;

    // Raised by the screens of activities: true locks the level, false lets it go on.
    public Action<bool>? onTheCountdownTimeClose;
    public Action<bool>? onTheActivityLevelCountdownTimeClose;

    /// <summary>Seconds were bought.</summary>
    public event Action<float, bool>? onAddCurrentTimeEvent;
    public Action? onCombosChangeLevel;
    public Action? onExitCombosMode;
    public Action? onExitSecondWorldMode;
}
