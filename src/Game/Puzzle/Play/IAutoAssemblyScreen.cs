namespace Brenvale.Game.Puzzle;

/// <summary>A level screen that can place pieces by itself.</summary>
public interface IAutoAssemblyScreen : ILevelScreen
{
    /// <summary>Seconds by which each flight and each pause is shorter than usual.</summary>
    float AutoSpeedUp { get; set; }

    /// <summary>The pieces that the running automatic assembly has placed.</summary>
    int AutoPlaced { get; set; }

    /// <summary>Shows or hides the layer that blocks all input.</summary>
    void SetAutoRunning(bool isShown);

    /// <summary>The placed share of the level, 0 to 1.</summary>
    float GetProgress();

    int GetLeftPieceCount();

    /// <summary>
    /// Turns to the first group with pieces. True when that is another one: the screen then asks for the next step later.
    /// </summary>
    bool ShowOpenGroup();

    /// <summary>Flies the next piece to its slot, or beside it, and then asks for the next step.</summary>
    void FlyNextPiece(bool isRight);

    /// <summary>Places the piece of a slot at once, with the finish check.</summary>
    void PlaceWithoutFlight(AssemblyController slot);

    void SetCameraControls(bool active);
}
