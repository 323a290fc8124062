/*
 * Works out how many purchases each row of the festival's gift table still allows the player, and
 * sells the rows priced in goods. Left, IsSoldOut and Buy share LeftOf, so what is shown and what
 * is sold follow the same count. That count comes from receipts for rows that name a product, and
 * from PurchaseCount for the others, which Buy raises after a sale.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The offers that can be bought a few times, for money or for goods.</summary>
internal sealed class FestivalOffers(Festival festival)
{
    private const int Daily = 1;

    private readonly Player player = festival.Player;

    private List<SpringEvent_EventGift> All => festival.Rows<SpringEvent_EventGift>(festival.Config?.EventGift, row => row.Id);

    public List<SpringEventGiftData> Left() => All.ConvertAll(row => new SpringEventGiftData(row.Id, LeftOf(row)));

    public bool IsSoldOut(int product) => All.Exists(row => ProductOf(row) == product && LeftOf(row) < 1);

    /// <summary>Sells an offer for goods, which it lists.</summary>
    public int Buy(int id, List<CBagItem> given)
    {
        if (!festival.Round.IsRunning) return FestivalCode.OfferOver;
        if (All.Find(row => row.Id == id) is not { } row) return NetWorkErrorCode.INVALID_PARAM;
        if (StoreGoods.Price(row.Cost) is not { } price) return NetWorkErrorCode.INVALID_PARAM;
        if (LeftOf(row) < 1) return NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR;

        var goods = StoreGoods.Team(player, row.Reward);
        if (!festival.Bill.Sell(price, goods)) return NetWorkErrorCode.USER_DIAMOND_NOTENOUGH;

        // Counted only after the bill has gone through, so a refused payment uses up no purchase.
        PurchaseCount.Add(player, NoteOf(row), PeriodOf(row));
        given.AddRange(goods);
        return NetWorkErrorCode.OK;
    }

    private static string NoteOf(SpringEvent_EventGift row) => $"festival/offer/{row.Id}";

    /// <summary>0 for an offer that is sold for goods.</summary>
    private static int ProductOf(SpringEvent_EventGift row) => StoreGoods.Numbers(row.Cost, ',') is [var product] ? product : 0;

    private int LeftOf(SpringEvent_EventGift row)
    {
        // Outside the running round nothing is left, so IsSoldOut is then true for a listed
        // product even if it has no limit.
        if (!festival.Round.IsRunning) return 0;
        // A negative CycleNumber means that there is no limit.
        if (row.CycleNumber < 0) return int.MaxValue;

        var bought = ProductOf(row) is > 0 and var product
            ? new Receipts(player).Of(product).Count(receipt => receipt.Made >= festival.Round.Start)
            : PurchaseCount.Read(player, NoteOf(row), PeriodOf(row));
        // With a CycleNumber of 3, two purchases leave 1, and five leave 0 rather than -2.
        return Math.Max(row.CycleNumber - bought, 0);
    }

    /// <summary>A day, or the whole festival; both numbers only grow.</summary>
    private int PeriodOf(SpringEvent_EventGift row) =>
        row.CycleType == Daily ? player.Today : festival.Round.Number;
}
