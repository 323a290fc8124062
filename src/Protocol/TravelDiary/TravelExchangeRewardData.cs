namespace Brenvale.Protocol;

/// <summary>What a reward has brought.</summary>
/// <param name="bagItems">New totals.</param>
public sealed record TravelExchangeRewardData(int activityId, List<CBagItem> bagItems, int exchangeId) : IGoodsTotals
{
    List<CBagItem> IGoodsTotals.changeItemList => bagItems;
}
