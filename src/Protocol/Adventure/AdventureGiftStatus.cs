namespace Brenvale.Protocol;

/// <summary>The state of a gift box of the adventure board.</summary>
public enum AdventureGiftStatus
{
    UnExchange = 0, // filling
    CanExchange = 1, // full
    Exchanged = 2, // taken
}
