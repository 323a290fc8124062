namespace Brenvale.Protocol;

/// <summary>The goods that a purchase added on the device: round 1 at the grant, round 2 when its dialog is over.</summary>
public sealed record ReceiptSettlement(string orderId, int round, List<GoodsSynInitItem> gains);
