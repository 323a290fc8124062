namespace Brenvale.Protocol;

/// <summary>Buys what the present model lacks. The server knows what that is and what it costs.</summary>
/// <param name="currencyType">1 for diamonds, 2 for coins.</param>
public sealed record CombosPopBuyPopsReqData(int activityId, int currencyType, List<CombosPopItemData> exchangeItems);
