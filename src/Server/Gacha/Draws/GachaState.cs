namespace Brenvale.Server;

/// <summary>The stored state of a player in one gacha.</summary>
internal sealed class GachaState
{
    public DrawCounter Counter { get; set; } = new();

    /// <summary>How much was drawn of the goods that have no end.</summary>
    public Dictionary<int, int> DrawnGoods { get; set; } = [];

    public ByPeriod<GachaRound> Rounds { get; set; } = [];
}
