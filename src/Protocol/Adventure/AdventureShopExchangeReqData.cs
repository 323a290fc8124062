namespace Brenvale.Protocol;

/// <summary>Trades tokens for an entry of the adventure shop.</summary>
public sealed record AdventureShopExchangeReqData(int activityId, int shopId);
