using Brenvale.Game.Player;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>
/// Finds the kinds of goods that one purchase raised on the device. Only their counts go to the server: any other count may be
/// about to fall through a spend that is under way.
/// </summary>
internal sealed class OrderGoods(string orderId)
{
    private readonly HashSet<GoodsType> raised = [];
    private Dictionary<GoodsType, int> before = new(PlayerData.goodsItems);

    /// <summary>Looks for gains from now on.</summary>
    public void Watch() => before = new(PlayerData.goodsItems);

    /// <summary>Saves the counts on the device; null when a later round has none.</summary>
    public ReceiptSettlement? Keep(int round)
    {
        raised.UnionWith(PlayerData.goodsItems.Where(item => item.Value > before.GetValueOrDefault(item.Key)).Select(item => item.Key));
        Watch();
        var counts = raised.Where(PlayerData.IsNeedSynToServer)
            .Select(type => new GoodsSynInitItem { type = (int)type, values = PlayerData.GetGoods(type) })
            .ToList();
        if (round > 1 && counts.Count == 0) return null;

        var settlement = new ReceiptSettlement(orderId, round, counts);
        Settlements.Keep(settlement);
        return settlement;
    }

    public void Send(int round)
    {
        if (Keep(round) is { } settlement) Settlements.Send(settlement);
        raised.Clear();
    }
}
