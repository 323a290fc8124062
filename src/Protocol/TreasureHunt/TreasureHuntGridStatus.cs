namespace Brenvale.Protocol;

/// <summary>How far a cell of the treasure hunt is open. "Perspective" means that an eye has shown what is in it.</summary>
public enum TreasureHuntGridStatus
{
    /// <summary>Out of reach.</summary>
    CanNotOpen = 0,
    CanOpen = 1,
    CannotOpenPerspective = 2,
    CanOpenPerspective = 3,

    /// <summary>In reach, but held by an unfinished challenge or obstacle beside it.</summary>
    BeLocked = 4,

    /// <summary>Its reward waits, its level is not won or its obstacle not cleared.</summary>
    OpenedNotFinish = 5,
    OpenedAndFinished = 6,
    BeLockedPerspective = 7,
}
