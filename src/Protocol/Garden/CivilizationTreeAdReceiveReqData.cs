namespace Brenvale.Protocol;

/// <summary>Takes the flowers for a video.</summary>
/// <param name="costAds">1 when an ad ticket replaces the video.</param>
public sealed record CivilizationTreeAdReceiveReqData(int costAds) : IAdTicketRequest;
