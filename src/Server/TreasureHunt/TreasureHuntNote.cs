namespace Brenvale.Server;

/// <summary>What is stored of a player's treasure hunts.</summary>
internal sealed class TreasureHuntNote
{
    public ByPeriod<TreasureHuntState> Rounds { get; set; } = [];

    public BestBuildings Buildings { get; set; } = [];

    /// <summary>Since when the next energy is on its way, in milliseconds.</summary>
    public long EnergySince { get; set; }
}
