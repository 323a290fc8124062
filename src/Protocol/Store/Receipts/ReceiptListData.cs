namespace Brenvale.Protocol;

/// <summary>The receipts that were never granted, and the lasting products that the player owns.</summary>
public sealed record ReceiptListData(List<ReceiptData> open, List<int> owned);
