namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>How the way into the next jigsaw is paid.</summary>
public enum EntryPuzzleType
{
    None = 0,
    TicketEntryPuzzle = 1,
    VideoEntryPuzzle = 2,
    DiamondEntryPuzzle = 3,
    RetryNoEntryPuzzle = 4, // a new try, for half the coins
    CoinEntryPuzzle = 5,
}
