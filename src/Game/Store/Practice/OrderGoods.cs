using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>
/// Finds the goods that one purchase added on the device. The server is told the gains, not the counts: a count that arrives late
/// would undo what was spent or earned meanwhile.
/// </summary>
internal sealed class OrderGoods(string orderId)
{
    private readonly Dictionary<GoodsType, int> gained = [];
    private Dictionary<GoodsType, int> before = new(PlayerData.GoodsItems);

    /// <summary>Looks for gains from now on.</summary>
    public void Watch() => before = new(PlayerData.GoodsItems);

    /// <summary>Saves the gains on the device; null when a later round has none.</summary>
    public ReceiptSettlement? Keep(int round)
    {
        foreach (var (type, count) in PlayerData.GoodsItems.Where(item => PlayerData.IsNeedSynToServer(item.Key)))
        {
            if (count - before.GetValueOrDefault(type) is > 0 and var gain) gained[type] = gained.GetValueOrDefault(type) + gain;
        }

        Watch();
        var gains = gained.Select(gain => new GoodsSynInitItem { type = (int)gain.Key, values = gain.Value }).ToList();
        if (round > 1 && gains.Count == 0) return null;

        var settlement = new ReceiptSettlement(orderId, round, gains);
        Settlements.Keep(settlement);
        return settlement;
    }

    public void Send(int round)
    {
        if (Keep(round) is { } settlement) Settlements.Send(settlement);
        gained.Clear();
    }
}
