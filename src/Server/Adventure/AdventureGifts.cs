/*
 * Shows a day's gift boxes and pays them out. Each table row becomes a box, and GiftBoxes tells
 * which are full or taken. The day's rolls are read once, in the constructor, so an instance made
 * before a roll does not know of it.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The gift boxes of the adventure board, which the rolls of a day fill one after the other.</summary>
internal sealed class AdventureGifts
{
    private readonly List<AdventureConfig_AdventureGiftDatas> rows;
    private readonly GiftBoxes boxes;
    private readonly int rolls;

    public AdventureGifts(Player player, AdventureBoard board)
    {
        (rows, rolls) = (player.Tables.Rows<AdventureConfig_AdventureGiftDatas>(), board.RollsToday);
        boxes = new(player, "adventure", rows.ConvertAll(BoxOf), rolls, player.Today);
    }

    public bool HasFullOne => boxes.Full.Any();

    public bool Take(Bill bill, int id, bool isForCoins) => boxes.Take(bill, id, isForCoins);

    /// <summary>Books all full boxes as they are.</summary>
    public void TakeAll(Bill bill)
    {
        // Loops over a copy, because taking a box can change what Full yields.
        foreach (var box in boxes.Full.ToList()) boxes.Take(bill, box.Id, isForCoins: false);
    }

    /// <summary>
    /// Progress is counted within a box's own share: a box due at 10 rolls with a share of 4 starts
    /// after 6, so 8 rolls show 2 of 4.
    /// </summary>
    public List<AdventureGift> Describe() => rows.ConvertAll(row => new AdventureGift(
        row.Id,
        boxes.IsTaken(BoxOf(row)) ? AdventureGiftStatus.Exchanged
        : boxes.IsFull(BoxOf(row)) ? AdventureGiftStatus.CanExchange
        : AdventureGiftStatus.UnExchange,
        Math.Clamp(rolls - row.GiftExchageNum + row.CurrentGiftExchageNum, 0, row.CurrentGiftExchageNum)));

    private static GiftBox BoxOf(AdventureConfig_AdventureGiftDatas row) =>
        new(row.Id, row.GiftExchageNum, GoodsOf(row.GetBrushReward), GoodsOf(row.BuyBrushReward), row.BuyBrushCoinPrice);

    /// <summary>
    /// Only the first pair of the cell counts; without one the goods are empty.
    /// </summary>
    private static CBagItem GoodsOf(string cell) =>
        IntPairs.Parse(cell, '_') is [var goods, ..] ? StoreGoods.Item(goods.Key, goods.Value) : new();
}
