using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Puzzle;

/// <summary>What the play tells the level screens, the level scene and the activities.</summary>
public sealed partial class PuzzleManager
{
    /// <summary>A level was requested, which may still have to be downloaded.</summary>
    public event Action<PuzzleName>? onStartLevelWithoutDownload;
    public event Action<PuzzleName>? onStartLevel;

    public event Action<PuzzleName, bool>? OnPuzzleManagerExit;

    /// <summary>The facing or the stage has changed, or a held piece was let go.</summary>
    public event Action? refreshDirection;

    public event Action? OnRotating;
    public event Action? OnRotatFinish;

    /// <summary>The stage has changed.</summary>
    public event Action? refreshCurrentPuzzle;

    /// <summary>The piece of this part name was picked up.</summary>
    public event Action<string>? refreshNameShow;

    /// <summary>This piece was placed or taken back.</summary>
    public event Action<SceneObject>? refreshShieldTips;

    /// <summary>This piece has glided into its place.</summary>
    public event Action<SceneObject>? onPieceLanded;

    /// <summary>The current stage's shield count.</summary>
    public event Action<int>? refreshTipsInfo;

    /// <summary>A tip has found the slot of this name.</summary>
    public event Action<string>? refreshTipsNextStep;
    public event Action? refreshStopTipsNextStep;

    /// <summary>A tip has found nothing from any side.</summary>
    public event Action? onRotateCountOverFour;

    /// <summary>The auto-finish prop has ended its run. Only the level screen's finish check ends the level.</summary>
    public event Action? AutoFinishPuzzleCompletedAction;

    public event Action? refreshPuzzleFinish;

    /// <summary>The transition after the finish covers the screen: time to change to the finished look.</summary>
    public event Action? refreshPuzzleFinishShowOrHide;

    /// <summary>The transition of a replay covers the screen.</summary>
    public event Action? refreshReplay;
    public event Action<FinishPanelModleState>? refreshBigSuiteState;

    /// <summary>In a level of a climb tower, a video or a purchase has begun: its progress is being saved.</summary>
    public event Action<WatchVideoRewardType>? OnClimbTowerWatchVideoBegin;
    public event Action<string>? OnClimbTowerPropsBuyBegin;

    /// <summary>True locks the level with its clock, false lets it go on.</summary>
    public event Action<bool>? onTheCountdownTimeClose;

    /// <summary>The start countdown of a member's tower level is over.</summary>
    public event Action? onTheActivityLevelCountdownTimeClose;

    /// <summary>Seconds were bought.</summary>
    public event Action<float, bool>? onAddCurrentTimeEvent;
    public event Action? onCombosChangeLevel;
    public event Action? onExitCombosMode;

    /// <summary>Stops the level and its clock while something covers them, or lets them go on.</summary>
    public void HoldCountdown(bool isHeld) => onTheCountdownTimeClose.Raise(isHeld);

    public void EndMemberCountdown() => onTheActivityLevelCountdownTimeClose.Raise();

    /// <summary>In a level of a climb tower, saves the progress: the game may be closed during the video.</summary>
    public void BeginTowerVideo(WatchVideoRewardType video)
    {
        Progress.Tower.OnVideoBegin(video);
        OnClimbTowerWatchVideoBegin.Raise(video);
    }

    /// <summary>The same for the purchase of a prop.</summary>
    public void BeginTowerPurchase(string productId)
    {
        Progress.Tower.OnPurchaseBegin(productId);
        OnClimbTowerPropsBuyBegin.Raise(productId);
    }

    internal void Face(Direction side)
    {
        currentDirect = side;
        refreshDirection.Raise();
    }

    internal void OnPieceLanded(SceneObject piece) => onPieceLanded.Raise(piece);

    /// <summary>A finished big kit is shown in another way.</summary>
    internal void ShowKit(FinishPanelModleState state)
    {
        currentDirect = Direction.Direction_Front;
        refreshBigSuiteState.Raise(state);
    }
}
