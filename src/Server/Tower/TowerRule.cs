namespace Brenvale.Server;

/// <summary>What the Sky Tower and the attribute towers differ in.</summary>
internal sealed class TowerRule
{
    public int Floors { get; set; }

    /// <summary>The score of characters with which plain building wins the first floor.</summary>
    public int Recommended { get; set; }

    /// <summary>By how many percent that score grows from floor to floor.</summary>
    public int Growth { get; set; }

    /// <summary>The goods that pay for a start.</summary>
    public int Ticket { get; set; }

    /// <summary>At midnight the tickets are filled up to this count.</summary>
    public int FreeTickets { get; set; }

    public int TicketsForSale { get; set; }

    /// <summary>In coins; every further ticket of a day costs as much more.</summary>
    public int TicketPrice { get; set; }

    /// <summary>The goods that a floor pays.</summary>
    public int Reward { get; set; }

    public int FirstReward { get; set; }

    /// <summary>How much more each further floor pays.</summary>
    public int RewardStep { get; set; }
}
