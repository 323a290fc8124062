namespace Brenvale.Protocol;

/// <summary>How a gift bag is paid.</summary>
public enum SpringGiftType
{
    None = 0,
    Free = 1,
    Iap = 2,
    Gold = 3,
    Diamond = 4,
}
