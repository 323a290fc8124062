namespace Brenvale.Protocol;

/// <summary>The receipts that were never granted, and the lasting products that the player owns.</summary>
/// <param name="unclaimedGifts">A sale gift's id for each granted receipt whose goods were never claimed.</param>
public sealed record ReceiptListData(List<ReceiptData> open, List<int> owned, List<int> unclaimedGifts);
