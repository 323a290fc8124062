using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Adds up what some steps cost, as long as the player can afford them, and then takes it all at once.</summary>
internal sealed class CharacterBill(GoodsLedger goods)
{
    private readonly Dictionary<int, int> sums = [];

    /// <summary>The goods that the last refused cost lacked, with the count that was needed in all.</summary>
    public CBagItem? Lack { get; private set; }

    /// <summary>Adds a cost; adds nothing and answers false when the player can't afford it on top of the others.</summary>
    public bool TryAdd(List<CBagItem> cost)
    {
        var totals = cost.ConvertAll(item =>
            new CBagItem { itemId = item.itemId, itemNum = item.itemNum + sums.GetValueOrDefault(item.itemId) });
        Lack = totals.Find(total => goods.Count(total.itemId) < total.itemNum);
        if (Lack is not null) return false;

        foreach (var total in totals) sums[total.itemId] = total.itemNum;
        return true;
    }

    /// <summary>Takes the goods and answers their new counts.</summary>
    public List<CBagItem> Pay()
    {
        foreach (var (type, count) in sums) goods.Spend(type, count);
        return [.. sums.Keys.Select(goods.Total)];
    }
}
