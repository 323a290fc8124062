namespace Brenvale.Protocol;

/// <summary>Asks any of the gachas for a draw. <paramref name="costAds"/> is 1 when an ad ticket replaces a free draw's video.</summary>
public sealed record HunchItemReqData(DrawType type, int costAds = 0) : IAdTicketRequest;
