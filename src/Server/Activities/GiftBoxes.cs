namespace Brenvale.Server;

/// <summary>An activity's row of gift boxes. Each is taken once in a period.</summary>
/// <param name="period">A day, or all time.</param>
internal sealed class GiftBoxes(Player player, string activity, List<GiftBox> boxes, int progress, int period)
{
    public IEnumerable<GiftBox> Full => boxes.Where(IsFull);

    public bool IsTaken(GiftBox box) => PurchaseCount.Read(player, NoteOf(box), period) > 0;

    public bool IsFull(GiftBox box) => progress >= box.Mark && !IsTaken(box);

    /// <summary>Books the box; false when the player cannot have it now.</summary>
    public bool Take(Bill bill, int id, bool isForCoins)
    {
        if (boxes.Find(box => box.Id == id) is not { } box || !IsFull(box)) return false;

        var goods = isForCoins ? box.Larger : box.Plain;
        if (isForCoins && !bill.Sell(StoreGoods.Item(Goods.Coin, box.Coins), [goods])) return false;
        if (!isForCoins) bill.Give(goods.itemId, goods.itemNum);
        PurchaseCount.Add(player, NoteOf(box), period);
        return true;
    }

    private string NoteOf(GiftBox box) => $"{activity}/gift/{box.Id}";
}
