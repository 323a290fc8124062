using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>An offer of a gacha's shop. A money offer's price is its product, whose reward team says what it holds.</summary>
/// <param name="Limit">For each round, or for each day when <paramref name="IsDaily"/>.</param>
internal sealed record GachaOffer(
    int Id, GachaPriceType Currency, int Price, int Limit, int Tickets = 0, int Coins = 0, bool IsVip = false, bool IsDaily = false);
