using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Keeps the game's counts of goods in step with the ledger.</summary>
internal sealed class GoodsMessages : IMessages
{
    private const int MostKindsAtOnce = 200;

    /// <summary>The reward flag of the coins that each character pays once.</summary>
    private const int ArchiveReward = 1;

    /// <summary>The reward flag of the coins that each level pays once.</summary>
    private const int LevelReward = 2;

    public void Map(MessageRoutes routes)
    {
        routes.AtLogin(Settle);
        routes.On(NetMessageId.PLAYER_GOODS_SYNGOODS, Add);
        routes.On(NetMessageId.DAILY_SYN_GOODS_DATA, DailyCounts);
    }

    /// <summary>All that the player owns, and a zero for what the game has named besides.</summary>
    public static List<GoodsSynInitItem> Counts(Player player, List<GoodsSynInitItem> named)
    {
        var owned = player.Goods.All();
        var types = owned.Select(item => item.type).ToHashSet();
        return [.. owned, .. named.Where(item => types.Add(item.type)).Select(item => new GoodsSynInitItem { type = item.type })];
    }

    /// <summary>The first login starts the ledger with the device's counts; from then on the ledger wins.</summary>
    private static void Settle(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state)
    {
        if (player.Marks.Make("ledger/goods")) RaiseTo(player, sent.initResourceBodyList);
        state.settledList = Settlement.Settle(player, sent.unansweredList);
    }

    internal static Reply<GoodsSynInitSubData> Add(Player player, GoodsSynAddSubData request)
    {
        var items = request.addResourceBodyList;
        if (items.Count is 0 or > MostKindsAtOnce || !items.TrueForAll(item => IsAmount(item.type, item.addValues)))
            return NetWorkErrorCode.INVALID_PARAM;

        var isForTicket = request.costAds == 1;
        var types = items.Select(item => item.type).Concat(isForTicket ? [Goods.AdTicket] : []).Distinct().ToList();
        var before = types.ToDictionary(type => type, player.Goods.Count);
        if (isForTicket)
        {
            if (!player.Goods.Spend(Goods.AdTicket, 1)) return NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;
            player.Did(PlayerAct.WatchVideo);
        }

        var mark = MarkOf(request);
        var isPaid = mark is not null && !player.Marks.Make(mark);
        foreach (var item in items) player.Goods.Add(item.type, isPaid ? 0 : item.addValues);
        player.Change = new(types.ToDictionary(type => type, type => player.Goods.Count(type) - before[type]), isPaid ? null : mark);
        return new GoodsSynInitSubData
        {
            userId = player.UserId,
            initResourceBodyList = types.ConvertAll(type => new GoodsSynInitItem { type = type, values = player.Goods.Count(type) }),
        };
    }

    /// <summary>Names diamonds at least: after an empty list the game would ask again and again.</summary>
    private static Reply<GoodsDailySynSubData> DailyCounts(Player player) => new GoodsDailySynSubData
    {
        itemList = player.Goods.All()
            .DefaultIfEmpty(new GoodsSynInitItem { type = Goods.Diamond })
            .Select(item => new GoodsDailySynItemData { itemId = item.type, itemNum = item.values })
            .ToList(),
    };

    /// <summary>The mark of a reward that is paid only once; null for any other.</summary>
    private static string? MarkOf(GoodsSynAddSubData request) => request.type switch
    {
        ArchiveReward => $"character/{request.id}/archive-reward",
        LevelReward => $"level/{request.id}/reward",
        _ => null,
    };

    private static void RaiseTo(Player player, List<GoodsSynInitItem> counts)
    {
        foreach (var item in counts.Where(item => item.values > 0 && IsAmount(item.type, item.values)))
        {
            if (item.values > player.Goods.Count(item.type)) player.Goods.Set(item.type, item.values);
        }
    }

    /// <summary>Whether a request's kind of goods and count are valid.</summary>
    internal static bool IsAmount(int type, int amount) => type > 0 && amount is >= 0 and <= GoodsLedger.Most;
}
