namespace Brenvale.Protocol;

/// <summary>What a round of the workshop's card game is paid with.</summary>
public enum WorkShopTicketType
{
    Free = 1,

    /// <summary>Coins in place of a video.</summary>
    Coins = 2,

    /// <summary>A watched video, or the privilege of a VIP player.</summary>
    Video = 3,
    Diamonds = 4,
}
