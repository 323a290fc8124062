namespace Brenvale.Protocol;

/// <summary>A request for a reward that an ad ticket may pay for in place of a video.</summary>
public interface IAdTicketRequest
{
    /// <summary>1 when the server shall take a ticket.</summary>
    int costAds { get; }
}
