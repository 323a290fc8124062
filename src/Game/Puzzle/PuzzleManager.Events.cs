using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Puzzle;

/// <summary>What the play tells the level screens, the level scene and the activities.</summary>
public sealed partial class PuzzleManager
{
    public Signal<PuzzleName> LevelStarting { get; } = new();

    public Signal LevelLeft { get; } = new();

    /// <summary>Other slots are open: the facing or the stage has changed, or a held piece was let go.</summary>
    public Signal SlotsChanged { get; } = new();

    public Signal Turning { get; } = new();
    public Signal TurnEnded { get; } = new();

    /// <summary>The stage has changed.</summary>
    public Signal StageChanged { get; } = new();

    /// <summary>The piece of this part name was picked up.</summary>
    public Signal<string> PiecePicked { get; } = new();

    /// <summary>This piece was placed or taken back.</summary>
    public Signal<SceneObject> PieceChanged { get; } = new();

    /// <summary>This piece has glided into its place.</summary>
    public Signal<SceneObject> PieceLanded { get; } = new();

    /// <summary>One-click stitching has placed its share.</summary>
    public Signal OneClickStitchingEnded { get; } = new();

    /// <summary>The current stage's shield count.</summary>
    public Signal<int> ShieldsChanged { get; } = new();

    /// <summary>A tip has found the slot of this name.</summary>
    public Signal<string> TipShown { get; } = new();
    public Signal TipStopped { get; } = new();

    /// <summary>A tip has found nothing from any side.</summary>
    public Signal TipFoundNothing { get; } = new();

    /// <summary>The auto-finish prop has ended its run. Only the level screen's finish check ends the level.</summary>
    public Signal AutoFinishEnded { get; } = new();

    public Signal FinishChanged { get; } = new();

    /// <summary>The transition after the finish covers the screen: time to change to the finished look.</summary>
    public Signal FinishCovered { get; } = new();

    /// <summary>The transition of a replay covers the screen.</summary>
    public Signal ReplayCovered { get; } = new();
    public Signal<FinishPanelModelState> KitStateChanged { get; } = new();

    /// <summary>In a level of a climb tower, a video or a purchase has begun: its progress is being saved.</summary>
    public Signal<WatchVideoRewardType> TowerVideoBegun { get; } = new();
    public Signal<string> TowerPurchaseBegun { get; } = new();

    /// <summary>True locks the level with its clock, false lets it go on.</summary>
    public Signal<bool> ClockHeld { get; } = new();

    /// <summary>The start countdown of a member's tower level is over.</summary>
    public Signal MemberCountdownEnded { get; } = new();

    /// <summary>Seconds were bought.</summary>
    public Signal<float, bool> TimeAdded { get; } = new();
    public Signal RunContinued { get; } = new();
    public Signal RunEnded { get; } = new();

    /// <summary>Stops the level and its clock while something covers them, or lets them go on.</summary>
    public void HoldCountdown(bool isHeld) => ClockHeld.Raise(isHeld);

    public void EndMemberCountdown() => MemberCountdownEnded.Raise();

    /// <summary>In a level of a climb tower, saves the progress: the game may be closed during the video.</summary>
    public void BeginTowerVideo(WatchVideoRewardType video)
    {
        Progress.Tower.OnVideoBegin(video);
        TowerVideoBegun.Raise(video);
    }

    /// <summary>The same for the purchase of a prop.</summary>
    public void BeginTowerPurchase(string productId)
    {
        Progress.Tower.OnPurchaseBegin(productId);
        TowerPurchaseBegun.Raise(productId);
    }

    internal void Face(Direction side)
    {
        CurrentDirect = side;
        SlotsChanged.Raise();
    }

    internal void OnPieceLanded(SceneObject piece) => PieceLanded.Raise(piece);

    /// <summary>A finished big kit is shown in another way.</summary>
    internal void ShowKit(FinishPanelModelState state)
    {
        CurrentDirect = Direction.Direction_Front;
        KitStateChanged.Raise(state);
    }
}
