using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Puzzle;

/// <summary>What the play tells the level screens, the level scene and the activities.</summary>
public sealed partial class PuzzleManager
{
    public Signal<PuzzleName> OnStartLevel { get; } = new();

    public Signal<PuzzleName, bool> OnPuzzleManagerExit { get; } = new();

    /// <summary>The facing or the stage has changed, or a held piece was let go.</summary>
    public Signal RefreshDirection { get; } = new();

    public Signal OnRotating { get; } = new();
    public Signal OnRotateFinish { get; } = new();

    /// <summary>The stage has changed.</summary>
    public Signal RefreshCurrentPuzzle { get; } = new();

    /// <summary>The piece of this part name was picked up.</summary>
    public Signal<string> RefreshNameShow { get; } = new();

    /// <summary>This piece was placed or taken back.</summary>
    public Signal<SceneObject> RefreshShieldTips { get; } = new();

    /// <summary>This piece has glided into its place.</summary>
    public Signal<SceneObject> PieceLanded { get; } = new();

    /// <summary>One-click stitching has placed its share.</summary>
    public Signal OneClickStitchingEnded { get; } = new();

    /// <summary>The current stage's shield count.</summary>
    public Signal<int> RefreshTipsInfo { get; } = new();

    /// <summary>A tip has found the slot of this name.</summary>
    public Signal<string> TipShown { get; } = new();
    public Signal TipStopped { get; } = new();

    /// <summary>A tip has found nothing from any side.</summary>
    public Signal TipFoundNothing { get; } = new();

    /// <summary>The auto-finish prop has ended its run. Only the level screen's finish check ends the level.</summary>
    public Signal AutoFinishPuzzleCompletedAction { get; } = new();

    public Signal FinishChanged { get; } = new();

    /// <summary>The transition after the finish covers the screen: time to change to the finished look.</summary>
    public Signal RefreshPuzzleFinishShowOrHide { get; } = new();

    /// <summary>The transition of a replay covers the screen.</summary>
    public Signal RefreshReplay { get; } = new();
    public Signal<FinishPanelModelState> RefreshBigSuiteState { get; } = new();

    /// <summary>In a level of a climb tower, a video or a purchase has begun: its progress is being saved.</summary>
    public Signal<WatchVideoRewardType> OnClimbTowerWatchVideoBegin { get; } = new();
    public Signal<string> OnClimbTowerPropsBuyBegin { get; } = new();

    /// <summary>True locks the level with its clock, false lets it go on.</summary>
    public Signal<bool> OnTheCountdownTimeClose { get; } = new();

    /// <summary>The start countdown of a member's tower level is over.</summary>
    public Signal OnTheActivityLevelCountdownTimeClose { get; } = new();

    /// <summary>Seconds were bought.</summary>
    public Signal<float, bool> OnAddCurrentTimeEvent { get; } = new();
    public Signal OnCombosChangeLevel { get; } = new();
    public Signal OnExitCombosMode { get; } = new();

    /// <summary>Stops the level and its clock while something covers them, or lets them go on.</summary>
    public void HoldCountdown(bool isHeld) => OnTheCountdownTimeClose.Raise(isHeld);

    public void EndMemberCountdown() => OnTheActivityLevelCountdownTimeClose.Raise();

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
        CurrentDirect = side;
        RefreshDirection.Raise();
    }

    internal void OnPieceLanded(SceneObject piece) => PieceLanded.Raise(piece);

    /// <summary>A finished big kit is shown in another way.</summary>
    internal void ShowKit(FinishPanelModelState state)
    {
        CurrentDirect = Direction.Direction_Front;
        RefreshBigSuiteState.Raise(state);
    }
}
