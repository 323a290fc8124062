using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The next ticket that can be bought today.</summary>
/// <param name="Left">How many more can be bought.</param>
internal sealed record TicketOffer(CBagItem Price, int Left, int ForSale);
