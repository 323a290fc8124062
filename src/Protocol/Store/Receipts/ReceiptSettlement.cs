namespace Brenvale.Protocol;

/// <summary>The game's counts of goods after a purchase: round 1 at the grant, round 2 when its dialog is over.</summary>
public sealed record ReceiptSettlement(string orderId, int round, List<GoodsSynInitItem> counts);
