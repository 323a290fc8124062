namespace Brenvale.Protocol;

/// <summary>How a gacha draw is paid.</summary>
public enum DrawType
{
    Free = 0,
    One = 1,
    Ten = 2,

    /// <summary>The daily gacha's free draw for VIP players.</summary>
    VipFree = 3,
}
