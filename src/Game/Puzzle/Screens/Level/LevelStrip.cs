using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>What a play mode adds to the level screen. The screen finds every strip below it and tells it what happens.</summary>
public abstract class LevelStrip : Component
{
    protected BattlePanel Screen => Owner.GetAbove<BattlePanel>(withInactive: true)!;

    /// <summary>Whether the strip belongs to a kind of play. It hears nothing of the others.</summary>
    public abstract bool Serves(PlayKind kind);

    /// <summary>The tray is built, progress restored and the clock set up.</summary>
    public virtual void OnLevelStart() { }

    /// <summary>A piece was placed; restored pieces don't count. For the last piece the level has been finished already.</summary>
    public virtual void OnPiecePlaced(bool isLevelFinish) { }

    /// <summary>The model is complete and the level is about to be finished.</summary>
    public virtual void OnLastPiece() { }

    public virtual void OnUndo() { }

    /// <summary>The player begins again.</summary>
    public virtual void OnReplay() { }

    /// <summary>True, after telling the player, while no piece may be taken.</summary>
    public virtual bool HoldsTray() => false;

    /// <summary>A dialog, video or guide has stopped the clocks, or lets them run again.</summary>
    public virtual void OnClockSwitched(bool isRunning) { }

    /// <summary>The next piece can be looked for: after a finish check that leaves pieces, a group switch or a camera turn.</summary>
    public virtual void OnViewSettled() { }

    /// <summary>A drag while the screen does not turn the model (<see cref="BattlePanel.IsOpListen"/> is false).</summary>
    public virtual void OnIgnoredDrag(Gesture gesture) { }

    public virtual void OnZoom(bool isZoomed) { }

    /// <summary>The star challenge has given more time.</summary>
    public virtual void OnTimeAdded() { }

    /// <summary>The countdown of an activity level has run out.</summary>
    public virtual void OnTimeOut() { }

    /// <summary>The finished model has taken the place of the tray.</summary>
    public virtual void OnFinishedLook() { }

    /// <summary>True when the strip answers the exit button itself.</summary>
    public virtual bool TakesExit() => false;
}
