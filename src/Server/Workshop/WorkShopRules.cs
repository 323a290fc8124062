namespace Brenvale.Server;

/// <summary>What the workshop decides by, beside its tables.</summary>
internal sealed class WorkShopRules
{
    public int FreeTickets { get; set; } = 1;

    /// <summary>Rounds for a video, for coins or for VIP players: one count for all of them.</summary>
    public int Plays { get; set; } = 2;

    /// <summary>For the first, second ... ticket of a day; no more are sold.</summary>
    public int[] DiamondPrices { get; set; } = [];

    public int VideoCoins { get; set; } = 600;

    /// <summary>So many of a kind can be won in one round.</summary>
    public int MostOfAKind { get; set; } = 99;

    public int BoosterTickets { get; set; } = 6;

    public int BoosterFragments { get; set; } = 20;
}
