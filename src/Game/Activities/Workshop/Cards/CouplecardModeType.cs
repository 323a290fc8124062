namespace Brenvale.Game.Activities.Workshop;

/// <summary>How many cards a round of the card game deals.</summary>
public enum CouplecardModeType
{
    Default = 1, // each pair once
    Unlimited = 2, // the same pairs again and again
}
