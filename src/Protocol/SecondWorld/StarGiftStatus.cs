namespace Brenvale.Protocol;

/// <summary>Whether the stars for a city's gift are earned, and the gift taken.</summary>
public enum StarGiftStatus
{
    Unearned = 0,
    Ready = 1,
    Claimed = 2,
}
