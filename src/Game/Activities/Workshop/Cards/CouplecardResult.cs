namespace Brenvale.Game.Activities.Workshop;

/// <summary>How a round of the card game has ended.</summary>
public enum CouplecardResult
{
    Success = 0,
    Failure = 1,
    SuccesSkip = 2, // the player has paid for the rest
}
