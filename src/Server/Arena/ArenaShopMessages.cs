/*
 * Connects the three messages of the token shop to ArenaShop, with a new Arena for each request.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The arena's token shop.</summary>
internal sealed class ArenaShopMessages : IMessages
{
    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.ARENA_SHOP_LIST_MESSAGE, List);
        routes.On(NetMessageId.ARENA_NEW_SHOP_EXCHANGE_MESSAGE, (Player player, ArenaRequestShopExchangeReq request) =>
            new ArenaShop(new Arena(player)).Buy(request));
        routes.On(NetMessageId.ARENA_TOKEN_EXCHANGE_TOKEN2_MESSAGE, (Player player, ArenaTokenExchangeToken2Req request) =>
            new ArenaShop(new Arena(player)).Swap(request.number));
    }

    /// <summary>
    /// The time left and the offers use one Arena, so both follow the same week. The time is sent
    /// as an int, which holds about 24 days of milliseconds.
    /// </summary>
    private static Reply<ArenaShopData> List(Player player)
    {
        var arena = new Arena(player);
        return new ArenaShopData
        {
            leftTimeOfWeek = (int)(arena.Week.Next - player.Now).TotalMilliseconds,
            arenaShopList = new ArenaShop(arena).Offers,
        };
    }
}
