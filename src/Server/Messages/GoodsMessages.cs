using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Keeps the game's counts of goods in step with the ledger.</summary>
internal sealed class GoodsMessages : IMessages
{
    private const int MostKindsAtOnce = 200;

    public void Map(MessageRoutes routes)
    {
        routes.AtLogin(Counts);
        routes.On(NetMessageId.PLAYER_GOODS_SYNGOODS, Add);
        routes.On(NetMessageId.DAILY_SYN_GOODS_DATA, DailyCounts);
    }

    /// <summary>The game forgets the counts that it isn't told, so kinds that the ledger lacks are named too.</summary>
    private static void Counts(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state)
    {
        var owned = player.Goods.All();
        var named = owned.Select(item => item.type).ToHashSet();
        var lacking = sent.initResourceBodyList.Where(item => named.Add(item.type));
        state.initResourceBodyList = [.. owned, .. lacking.Select(item => new GoodsSynInitItem { type = item.type })];
    }

    private static Reply<GoodsSynInitSubData> Add(Player player, GoodsSynAddSubData request)
    {
        var items = request.addResourceBodyList;
        if (items.Count is 0 or > MostKindsAtOnce || !items.TrueForAll(item => IsAmount(item.type, item.addValues)))
            return NetWorkErrorCode.INVALID_PARAM;

        var changed = items.Select(item => item.type).ToHashSet();
        if (request.costAds == 1)
        {
            if (!player.Goods.Spend(Goods.AdTicket, 1)) return NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;
            changed.Add(Goods.AdTicket);
        }

        foreach (var item in items) player.Goods.Add(item.type, item.addValues);
        return new GoodsSynInitSubData
        {
            userId = player.UserId,
            initResourceBodyList = changed.Select(type => new GoodsSynInitItem { type = type, values = player.Goods.Count(type) }).ToList(),
        };
    }

    private static Reply<GoodsDailySynSubData> DailyCounts(Player player) => new GoodsDailySynSubData
    {
        itemList = player.Goods.All().ConvertAll(item => new GoodsDailySynItemData { itemId = item.type, itemNum = item.values }),
    };

    /// <summary>Whether a request names a kind of goods and a count that can be.</summary>
    internal static bool IsAmount(int type, int amount) => type > 0 && amount is >= 0 and <= GoodsLedger.Most;
}
