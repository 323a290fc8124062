namespace Brenvale.Protocol;

/// <summary>Buys energy, hammers or eyes.</summary>
/// <param name="propsId">The goods team of the offer.</param>
public sealed record TreasureHuntBuyCasePropReqData(int activeId, int propsId, int propsSum);
