namespace Brenvale.Protocol;

/// <summary>Whether a gift bag can be opened.</summary>
public enum SpringGiftState
{
    Default = -1,
    Lock = 0,
    CanBuy = 1,
    CanGet = 2, // free, or paid for
    Received = 3,
}
