/*
 * Lists and sells a gacha's offers, and sells single tickets for diamonds. Buy handles offers
 * priced in coins or diamonds and counts each purchase under the offer's note and period. Money
 * offers are refused there; their purchases are counted from the player's receipts. Bought hides
 * this difference, so the limits, the listing and the sold-out test all rest on it. The shop holds
 * no state of its own, so a new instance can be made whenever one is needed.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The shop and the ticket sale of one gacha.</summary>
internal sealed class GachaShop(Player player, GachaRules rules, Round round)
{
    private const int SmallestDiamondPack = 1;

    /// <summary>
    /// Takes the first daily offer, or gives an empty record when there is none. Receipts can
    /// outnumber the limit, so the rest is held at zero.
    /// </summary>
    public GachaShopSale DailySale => rules.Offers.Find(offer => offer.IsDaily) is { } daily
        ? new() { id = daily.Id, leftTimes = Math.Max(0, daily.Limit - Bought(daily)), resTime = DailyAllowance.SecondsLeft(player) }
        : new();

    /// <summary>Whether a product is a money offer of either shop that has reached its limit.</summary>
    public static bool IsSoldOut(Player player, int product) =>
        new[] { ActivityOpenStateType.Gacha, ActivityOpenStateType.DailyGacha }.Any(type =>
            new GachaShop(player, player.Rules.On<GachaRules>($"{type}"), Calendar.RoundOf(player, type)).IsSoldOut(product));

    public GachaShopData Describe() => new()
    {
        isShowShop = 1,
        shopList = rules.Offers.ConvertAll(Describe),
        ticketNum = player.Goods.Count(rules.Ticket),
        coin = player.Goods.Count(Goods.Coin),
        diamond = player.Goods.Count(Goods.Diamond),
        resTimes = round.MillisecondsLeft(player.Now),
        dailySaleShop = DailySale,
    };

    public Reply<object> Buy(int id)
    {
        // An unknown id gives null, which fails the pattern just as a money offer does. Past this
        // line the currency is coins or diamonds.
        if (rules.Offers.Find(offer => offer.Id == id) is not { Currency: not GachaPriceType.Money } offer)
            return NetWorkErrorCode.INVALID_PARAM;
        if (offer.IsVip && !MonthCard.IsRunning(player)) return NetWorkErrorCode.DAILY_GACHA_BUY_NOT_VIP;
        if (Bought(offer) >= offer.Limit) return NetWorkErrorCode.DAILY_GACHA_BUY_TIMES_FULL;

        var bill = new Bill(player);
        var price = StoreGoods.Item(offer.Currency == GachaPriceType.Coins ? Goods.Coin : Goods.Diamond, offer.Price);
        List<CBagItem> coins = offer.Coins > 0 ? [StoreGoods.Item(Goods.Coin, offer.Coins)] : [];
        if (!bill.Sell(price, [StoreGoods.Item(rules.Ticket, offer.Tickets), .. coins])) return bill.Shortage;

        // Counted only after the sale went through, so a refused one uses up nothing, and before
        // the reply, whose Bought then includes this purchase.
        PurchaseCount.Add(player, NoteName(offer), PeriodOf(offer));
        return new GachaBuyData(id, player.Goods.Count(Goods.Coin), player.Goods.Count(Goods.Diamond), Bought(offer), bill.Totals);
    }

    public Reply<object> BuyTickets(int count)
    {
        // Checked before the multiplication below: a negative count would turn the price negative,
        // and the upper bound limits the product.
        if (count is < 1 or > BuyTicketReqData.Most) return NetWorkErrorCode.INVALID_PARAM;

        var bill = new Bill(player);
        return bill.Sell(StoreGoods.Item(Goods.Diamond, count * rules.TicketPrice), [StoreGoods.Item(rules.Ticket, count)])
            ? TicketCounts()
            : bill.Shortage;
    }

    public BuyTicketData TicketCounts() =>
        new(player.Goods.Count(Goods.Diamond), player.Goods.Total(rules.Ticket));

    /// <summary>
    /// A money offer's Price holds a product number, not an amount.
    /// </summary>
    private bool IsSoldOut(int product) =>
        rules.Offers.Exists(offer => offer.Currency == GachaPriceType.Money && offer.Price == product && Bought(offer) >= offer.Limit);

    /// <summary>
    /// The ticket's goods keep apart offers that have the same id in different gachas. A changed
    /// ticket or offer id starts a new count.
    /// </summary>
    private string NoteName(GachaOffer offer) => $"gacha/shop/{rules.Ticket}/{offer.Id}";

    private int PeriodOf(GachaOffer offer) => offer.IsDaily ? player.Today : round.Number;

    private int Bought(GachaOffer offer)
    {
        if (offer.Currency != GachaPriceType.Money) return PurchaseCount.Read(player, NoteName(offer), PeriodOf(offer));

        // Every receipt for the product since the start of the day or round counts, so offers that
        // share a product and a period share their count.
        var since = offer.IsDaily ? player.Days.StartOf(player.Today) : round.Start;
        return new Receipts(player).Of(offer.Price).Count(receipt => receipt.Made >= since);
    }

    private GachaShopItemData Describe(GachaOffer offer)
    {
        // Must come before PercentPaid and the record, which read Tickets and Coins; for money
        // offers these come from the product's reward team. Id, Price and Limit stay, so Bought
        // still finds the same purchases.
        if (offer.Currency == GachaPriceType.Money) offer = WithProductGoods(offer);

        return new()
        {
            id = offer.Id,
            itemType = offer.Currency,
            price = offer.Price,
            langId = PercentPaid(offer),
            buyTimes = Bought(offer),
            buyLimit = offer.Limit,
            flashType = offer.IsDaily ? 1 : 0,
            vipLimit = offer.IsVip ? 1 : 0,
            ticketNum = offer.Tickets,
            coin = offer.Coins,
        };
    }

    /// <summary>The daily offer is compared with the smallest diamond pack, whose price its dialog shows as the full one.</summary>
    private int PercentPaid(GachaOffer offer)
    {
        // At 20 diamonds a ticket, 10 tickets are worth 200, so an offer of them for 150 diamonds
        // gives 75. Coins are converted to diamonds first, as a double so that fractions survive.
        // A full price of zero, as for a missing product, gives 100 instead of a division by zero.
        var (price, fullPrice) = offer is { IsDaily: true, Currency: GachaPriceType.Money }
            ? (MoneyFor(offer.Price), MoneyFor(SmallestDiamondPack))
            : (PriceInDiamonds(offer), offer.Tickets * rules.TicketPrice + (double)offer.Coins / DiamondExchange.CoinsPerDiamond);
        return fullPrice > 0 ? (int)Math.Round(100 * price / fullPrice) : 100;
    }

    private double MoneyFor(int product) => ReceiptMessages.ProductOf(player, product)?.Price ?? 0;

    private GachaOffer WithProductGoods(GachaOffer offer)
    {
        var goods = StoreGoods.Team(player, ReceiptMessages.ProductOf(player, offer.Price)?.RewardID ?? 0);
        return offer with { Tickets = CountOf(rules.Ticket), Coins = CountOf(Goods.Coin) };

        // Sums, because a team may list the same goods more than once.
        int CountOf(int type) => goods.Where(item => item.itemId == type).Sum(item => item.itemNum);
    }

    /// <summary>Money is valued by the diamond pack of the same price, else by the smallest one.</summary>
    private double PriceInDiamonds(GachaOffer offer)
    {
        if (offer.Currency == GachaPriceType.Coins) return (double)offer.Price / DiamondExchange.CoinsPerDiamond;
        if (offer.Currency == GachaPriceType.Diamonds) return offer.Price;

        var money = ReceiptMessages.ProductOf(player, offer.Price)?.Price ?? 0;
        var pack = player.Tables.Rows<PlayerHierarchy_Product>()
            .Find(row => row.Handler == "Diamonds" && row.Price == money) ?? ReceiptMessages.ProductOf(player, SmallestDiamondPack);
        // With a pack of the same price the quotient is 1 and its diamonds are the value.
        // Otherwise the smallest pack is scaled: if it gives 10 diamonds for 1, a product at 5 is
        // worth 50.
        return pack is null ? 0 : pack.DiamondNum * money / pack.Price;
    }
}
