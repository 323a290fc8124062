namespace Brenvale.Protocol;

/// <summary>One purchase of a product. The game chooses the order id, so a repeated booking counts once.</summary>
public sealed record ReceiptData(string orderId, int product);
