namespace Brenvale.Protocol;

/// <summary>Prices and periods of the store that no table holds.</summary>
public static class StoreTerms
{
    /// <summary>In diamonds.</summary>
    public const int AdTicketPrice = 10;

    /// <summary>The most tickets or props of one purchase.</summary>
    public const int MostAtOnce = 9999;

    /// <summary>How long the limited offer removes the ads.</summary>
    public const int AdFreeDays = 3;

    /// <summary>The days of absence that earn the pack for returning players.</summary>
    public const int ReturnPackDays = 14;
}
