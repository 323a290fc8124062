/*
 * Carries out a player's workshop actions: paying for rounds, booking the fragments won, trading
 * them for models and selling what is left. An action returns an error code and leaves its effects
 * in the goods, the daily allowances and this object's fields; Reply then turns the code and the
 * state at that moment into the answer, so it has to come last. PayRound and Receive belong
 * together through the stored number of open rounds, which the first raises and the second lowers.
 * The models are read once in the constructor, so Trade must update that list itself.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's workshop during one request.</summary>
internal sealed class WorkShop(Player player, Round round)
{
    private const string Name = "workshop";
    private const string BoosterHandler = "WorkshopBooster";
    private const int Flower = 201;
    private const int Ticket = 202;
    private const int NoTicket = NetWorkErrorCode.INVALID_PARAM;
    private const int TooFewDiamonds = 307;
    private const int TradedBefore = NetWorkErrorCode.BUSINESS_ERROR;

    private readonly WorkShopRules rules = player.Rules.On<WorkShopRules>("WorkShop");
    private readonly DailyAllowance freeTickets = new(player, Name + "/free");
    private readonly DailyAllowance plays = new(player, Name + "/plays");
    private readonly DailyAllowance bought = new(player, Name + "/bought");
    private readonly Bill bill = new(player);
    private readonly List<WorkShopModel> models = WorkShopModel.All(player);
    /// <summary>
    /// Set only by a successful PayRound; after anything else the reply carries the enum's default.
    /// </summary>
    private WorkShopTicketType paidWith;
    private int leftoverCoins;

    /// <summary>
    /// TrueForAll is true for an empty list, so without the count an event without models would
    /// look finished.
    /// </summary>
    public bool IsFinished => models.Count > 0 && models.TrueForAll(model => model.IsOwned);

    public bool WantsAttention => !IsFinished && (Tickets > 0 || models.Exists(model => !model.IsOwned && model.IsAffordable(player)));

    /// <summary>
    /// Today's free tickets and the ones held as goods, which UseFreeTicket also spends.
    /// </summary>
    private int Tickets => freeTickets.LeftOf(rules.FreeTickets) + player.Goods.Count(Ticket);

    private int TicketsForSale => bought.LeftOf(rules.DiamondPrices.Length);

    private List<WorkShopConfig_WorkShopConvert> Prices => player.Tables.Rows<WorkShopConfig_WorkShopConvert>();

    /// <summary>The two kinds of fragments that the player lacks most of.</summary>
    private List<int> MostLacking => [.. Prices.Select(price => (price.Goodid, Lack: LackOf(price.Goodid))).Where(kind => kind.Lack > 0)
        .OrderByDescending(kind => kind.Lack).Take(2).Select(kind => kind.Goodid)];

    public int PayRound(WorkShopTicketType type)
    {
        // The first Coins case pays within its condition. With no plays left, no coins are taken
        // and UsePlay refuses; if the payment fails, this case gives the error; if it succeeds,
        // the condition is false and the next case uses the play.
        var code = type switch
        {
            WorkShopTicketType.Free => UseFreeTicket(),
            WorkShopTicketType.Coins when plays.LeftOf(rules.Plays) > 0 && !bill.Pay(Goods.Coin, rules.VideoCoins) =>
                NetWorkErrorCode.WORKSHOP_MATERIAL_NOTENOUGH,
            WorkShopTicketType.Coins or WorkShopTicketType.Video => UsePlay(),
            WorkShopTicketType.Diamonds => BuyTicket(),
            _ => NetWorkErrorCode.INVALID_PARAM,
        };
        if (code != NetWorkErrorCode.OK) return code;

        // Reached only when the round is paid; the open round is what lets Receive accept
        // fragments later.
        paidWith = type;
        ChangeOpenRounds(1);
        player.Did(PlayerAct.EnterWorkshop);
        return code;
    }

    /// <summary>Books the fragments of a paid round.</summary>
    public int Receive(List<CBagItem> won)
    {
        // The fragments come from the request, so each must be a kind in the price table with a
        // positive number. Entries of one kind are added up, as long so that they can't overflow:
        // with a limit of 99, two entries of 60 make 120 and are refused. An empty list passes and
        // uses up its round.
        var isSound = won.TrueForAll(item => Prices.Exists(price => price.Goodid == item.itemId) && item.itemNum is > 0)
            && won.GroupBy(item => item.itemId).All(kind => kind.Sum(item => (long)item.itemNum) <= rules.MostOfAKind);
        if (!isSound || player.Note<WorkShopState>(Name).OpenRounds < 1) return NetWorkErrorCode.INVALID_PARAM;

        ChangeOpenRounds(-1);
        foreach (var item in won) bill.Give(item.itemId, item.itemNum);
        return NetWorkErrorCode.OK;
    }

    /// <param name="paysForFlowers">Missing flowers are bought for coins.</param>
    public int Trade(int level, bool paysForFlowers)
    {
        if (models.Find(model => model.Level == level) is not { } model) return NetWorkErrorCode.INVALID_PARAM;
        if (model.IsOwned) return TradedBefore;

        // Flowers that are missing are paid for in coins.
        var flowers = model.Fragments.Where(part => part.itemId == Flower).Sum(part => part.itemNum);
        // With 10 flowers needed, 4 in hand and a Var2 of 50, 6 are missing: the price becomes 300
        // coins and 4 flowers. Without paysForFlowers it stays at 10 flowers, and the check below
        // refuses.
        var missing = paysForFlowers ? Math.Max(flowers - player.Goods.Count(Flower), 0) : 0;
        var coins = missing * (Prices.Find(price => price.Goodid == Flower)?.Var2 ?? 0);
        List<CBagItem> price =
        [
            StoreGoods.Item(Goods.Coin, coins),
            StoreGoods.Item(Flower, flowers - missing),
            .. model.Fragments.Where(part => part.itemId != Flower),
        ];
        // Every part is checked before the first is paid, so a refusal here costs nothing.
        if (price.Exists(part => player.Goods.Count(part.itemId) < part.itemNum)) return NetWorkErrorCode.WORKSHOP_MATERIAL_NOTENOUGH;

        // Coins or flowers may come to 0 and are skipped.
        foreach (var part in price.Where(part => part.itemNum > 0)) bill.Pay(part.itemId, part.itemNum);
        Unlocks.GrantLevel(player, level);
        // Lets IsFinished, MostLacking and the reply see the trade within the same request.
        models[models.IndexOf(model)] = model with { IsOwned = true };
        return NetWorkErrorCode.OK;
    }

    /// <summary>Pays coins for the fragments that nothing is left to trade for.</summary>
    public void SellLeftovers()
    {
        if (!IsFinished) return;
        var before = player.Goods.Count(Goods.Coin);
        // Var1 is in thousandths of a coin: 1500 means 1.5 coins a piece. Dividing by a whole 1000
        // would cut that to 1.
        foreach (var price in Prices) bill.TurnIntoCoins(price.Goodid, price.Var1 / 1000.0);
        leftoverCoins = player.Goods.Count(Goods.Coin) - before;
    }

    /// <summary>Gives what is in the speed-up packs that were paid for.</summary>
    public void GiveBoosters()
    {
        var product = player.Tables.Rows<PlayerHierarchy_Product>().Find(row => row.Handler == BoosterHandler)?.Id ?? 0;
        var receipts = new Receipts(player);
        // Claims one receipt per turn. MostLacking is worked out anew for each pack, because the
        // fragments of the last one may have changed the order; once all models are owned it is
        // empty and a pack brings only tickets.
        while (receipts.TryClaim(product))
        {
            bill.Give(Ticket, rules.BoosterTickets);
            foreach (var kind in MostLacking) bill.Give(kind, rules.BoosterFragments);
        }
    }

    /// <summary>
    /// Reads everything afresh, apart from the models and the two fields set by the actions. A
    /// diamondTimes of 0 means that no more tickets are sold today.
    /// </summary>
    public Reply<WorkShopResData> Reply(int code) => new(code, new WorkShopResData
    {
        kitId = round.Kit,
        openState = (int)round.State,
        type = player.Tables.Rows<WorkShopConfig_WorkShopActivityItem>().Find(row => row.Id == WorkShopResData.Id)?.BuyType ?? 0,
        startActivityTime = round.StartTime / 1000,
        endActivityTime = round.EndTime / 1000,
        resTimes = round.MillisecondsLeft(player.Now),
        freeTimes = Tickets,
        adOrVipTimes = plays.LeftOf(rules.Plays),
        deductGold = rules.VideoCoins,
        ticketsSum = rules.DiamondPrices.Length,
        surplusTicketsSum = TicketsForSale,
        diamondTimes = TicketsForSale > 0 ? rules.DiamondPrices[^TicketsForSale] : 0,
        ticketsType = paidWith,
        workShopLevel = models.ConvertAll(model => model.Describe(player)),
        userFragmentList = Prices.ConvertAll(price => player.Goods.Total(price.Goodid)),
        workShopConvertConfig = Prices.ConvertAll(price => new WorkShopConvertConfig(price.Id, price.Goodid, price.Var1, price.Var2)),
        lastTwoFragment = MostLacking is { Count: 2 } lacking
            ? lacking.ConvertAll(kind => StoreGoods.Item(kind, rules.BoosterFragments))
            : [],
        wasteResourcesGold = leftoverCoins,
        changeItemList = bill.Totals,
    });

    // What ends at midnight is used up first.
    private int UseFreeTicket()
    {
        // After the free tickets come the plays shared with videos and coins, and only then the
        // tickets among the goods, which are kept from day to day.
        if (freeTickets.LeftOf(rules.FreeTickets) > 0) freeTickets.Use();
        else if (plays.LeftOf(rules.Plays) > 0) plays.Use();
        else if (!bill.Pay(Ticket, 1)) return NoTicket;
        return NetWorkErrorCode.OK;
    }

    private int UsePlay()
    {
        if (plays.LeftOf(rules.Plays) < 1) return NoTicket;
        plays.Use();
        return NetWorkErrorCode.OK;
    }

    private int BuyTicket()
    {
        if (TicketsForSale < 1) return NoTicket;
        // Counts from the end: with prices 10, 20, 30 and one ticket bought, 2 are left and ^2 is
        // 20. The price must be read before bought.Use() moves it on.
        if (!bill.Pay(Goods.Diamond, rules.DiamondPrices[^TicketsForSale])) return TooFewDiamonds;
        bought.Use();
        return NetWorkErrorCode.OK;
    }

    /// <summary>
    /// Negative when the player holds more than the remaining models need; MostLacking filters that
    /// out.
    /// </summary>
    private int LackOf(int kind) => models.Where(model => !model.IsOwned).SelectMany(model => model.Fragments)
        .Where(part => part.itemId == kind).Sum(part => part.itemNum) - player.Goods.Count(kind);

    /// <summary>
    /// Doesn't check for a negative result; Receive makes sure that a round is open before it takes
    /// one off.
    /// </summary>
    private void ChangeOpenRounds(int change) =>
        player.Keep(Name, new WorkShopState { OpenRounds = player.Note<WorkShopState>(Name).OpenRounds + change });
}
