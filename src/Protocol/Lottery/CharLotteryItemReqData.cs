namespace Brenvale.Protocol;

/// <summary>Turns cards. <paramref name="index"/> is the tapped position; it does not affect what is drawn.</summary>
/// <param name="costAds">1 when an ad ticket replaces the video.</param>
public sealed record CharLotteryItemReqData(int index, LotteryDrawType type, int costAds = 0) : IAdTicketRequest;
