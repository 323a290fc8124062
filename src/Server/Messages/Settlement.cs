using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Completes or undoes, once each, the changes of goods whose replies the game never took.</summary>
internal static class Settlement
{
    public static void Settle(Player player, UnansweredRequest request)
    {
        if (string.IsNullOrEmpty(request.uuid) || !player.Marks.Make($"settled/{request.uuid}")) return;

        var wasBooked = ReplyCache.WasBooked(player, request.uuid);
        if (wasBooked && !request.isOwed) Undo(player, request);
        else if (!wasBooked && request is { isOwed: true, add: { } add }) GoodsMessages.Add(player, add);
    }

    private static void Undo(Player player, UnansweredRequest request)
    {
        if (request.spend is { } spend) Correct(player, spend.type, spend.values, sign: 1);
        if (request.add is not { } add) return;

        foreach (var item in add.addResourceBodyList) Correct(player, item.type, item.addValues, sign: -1);
        if (GoodsMessages.MarkOf(add) is { } mark) player.Marks.Remove(mark);
        if (add.costAds == 1) Correct(player, Goods.AdTicket, 1, sign: 1);
    }

    /// <summary>Sets the count, because a refund is no gain that an activity may count.</summary>
    private static void Correct(Player player, int type, int amount, int sign)
    {
        if (GoodsMessages.IsAmount(type, amount))
            player.Goods.Set(type, Math.Clamp(player.Goods.Count(type) + sign * amount, 0, GoodsLedger.Most));
    }
}
