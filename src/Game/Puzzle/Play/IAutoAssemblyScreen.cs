namespace Brenvale.Game.Puzzle;

/// <summary>A level screen that can place pieces by itself.</summary>
public interface IAutoAssemblyScreen : ILevelScreen
{
    /// <summary>Seconds by which each flight and each pause is shorter than usual.</summary>
    float AutoPuzzleSpeed { get; set; }

    /// <summary>The pieces that the running automatic assembly has placed.</summary>
    int AutoPuzzleCount { get; set; }

    /// <summary>Shows or hides the layer that blocks all input.</summary>
    void HandleShieldStatus(bool isShown);

    /// <summary>The placed share of the level, 0 to 1.</summary>
    float GetCurrentProgressForPiece();

    int GetLeftPieceCount();

    /// <summary>
    /// Turns to the first group with pieces. True when that is another one: the screen then asks for the next step later.
    /// </summary>
    bool CheckSwitchLabel();

    /// <summary>Flies the next piece to its slot, or beside it, and then asks for the next step.</summary>
    void AutoMoveToPosPuzzle(bool isRight);

    /// <summary>Places the piece of a slot at once, with the finish check.</summary>
    void PlaceWithoutFlight(AssemblyController slot);

    void SetCameraRefersToEnlarge(bool active);
}
