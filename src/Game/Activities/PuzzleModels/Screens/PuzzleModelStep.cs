namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>How a player gets into the next jigsaw of the puzzle models.</summary>
internal enum PuzzleModelStep
{
    /// <summary>With a ticket.</summary>
    Start,

    /// <summary>The jigsaw was entered before, or is paid for already.</summary>
    Continue,

    /// <summary>With one of the day's free entries of VIP players.</summary>
    FreeEntry,
    Video,
    Diamonds,
    ComeBackTomorrow,

    /// <summary>Every jigsaw is solved.</summary>
    Done,
}
