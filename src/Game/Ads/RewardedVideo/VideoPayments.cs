using Brenvale.Protocol;

namespace Brenvale.Game.Ads;

/// <summary>What features ask of a <see cref="VideoPayment"/>.</summary>
public static class VideoPayments
{
    extension(VideoPayment payment)
    {
        public bool IsMade => payment != VideoPayment.None;

        /// <summary>The <see cref="IAdTicketRequest.costAds"/> of the reward request.</summary>
        public int CostAds => payment == VideoPayment.OwedTicket ? 1 : 0;
    }
}
