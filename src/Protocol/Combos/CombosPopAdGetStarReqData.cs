namespace Brenvale.Protocol;

/// <summary>Takes the stars for a video.</summary>
/// <param name="costAds">1 when an ad ticket replaces the video.</param>
public sealed record CombosPopAdGetStarReqData(int activityId, int costAds) : IAdTicketRequest;
