/*
 * Finds out what each sale costs by buying it, so no price is written down here. A player with
 * plenty of goods sends the request, and whatever drops is taken as the price. Fresh players who
 * own just that price, one piece less of it, or a full stock of what is sold then send the same
 * request. A sale that took nothing is tried again a week later, so the clock moves on inside the
 * test. A second test uses up one limited offer.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>The sales of all features, with the game's own tables. A new one is a line here.</summary>
public sealed class SaleTests : DrawTest
{
    private const int Plenty = 100_000, Heart = 13, PetPass = 10, Stadium = 7855, Bridge = 926, Photos = 11;

    /// <summary>
    /// One sample request for each message, as a record or as raw JSON, sent unchanged for rich and
    /// poor players alike. A key written twice would silently replace the earlier request, which
    /// would then go untested.
    /// </summary>
    private static readonly Dictionary<int, object> sales = new()
    {
        [GACHA_BUY_TICKET] = new BuyTicketReqData(1),
        [GACHA_HUNCH_BUY] = """{"id":2}""",
        [DAILY_GACHA_BUY_TICKET] = new BuyTicketReqData(1),
        [DAILY_GACHA_HUNCH_BUY] = """{"id":1}""",
        [DAILY_GACHA_HUNCH_ITEM] = """{"type":1}""",
        [DAILY_TIME_GACHA_PICK_ID] = """{"id":1}""",
        [BUY_SHOP_MESSAGE] = """{"id":1}""",
        [SALE_GIFT_REWARD_DATA] = """{"id":3}""",
        [FESTIVAL_BUY_SALE_GIFT] = """{"id":3}""",
        [BUY_ADS_ITEM] = """{"num":1}""",
        [SHOP_BUY_ITEM] = new BuyItemReq { itemId = 822, itemNum = 1 },
        [ARENA_REQUEST_BYBATTLETICKET_MESSAGE] = "{}",
        [ARENA_NEW_SHOP_EXCHANGE_MESSAGE] = new ArenaRequestShopExchangeReq(Photos, 0),
        [TOWER_BUY_TICKETS] = """{"towerTypeId":7}""",
        [WEEKLYTASK_EXCHANGE_ITEM] = """{"id":1}""",
        [PETHOME_BUY_GIFT] = """{"id":1,"giftId":1,"num":1}""",
        [PETHOME_BATTLE_BUY_HEART] = new HomeBattleBuyHeartReq(PetPass),
        [TRAVEL_BUY_TRAVEL] = new TraveDiaryReqBuyTravel(601, 70),
        [COMBOSPOP_BUYCOMONONPACK_CONFIG] = new CombosPopReqData(25),
        [ADVENTURE_SHOP_EXCHANGE] = new AdventureShopExchangeReqData(3, 1),
        [TREASURE_HUNT_BUY_CASEPROP] = new TreasureHuntBuyCasePropReqData(24, 20401, 2),
        [GRAFFITICHAMBER_BUYBRUSH_DATA] = new GraffitiChamberBuyBrushReqData(67, 0, 1, 0),
        [CHAMPSHIP_PIECE_EXCHANGE] = new ChampionshipsLevelReq(15, Stadium),
        [WORKSHOP_EXCHANGE_MODEL] = new WorkShopExchangeModelReqData(0, Bridge, WorkShopExchangeModelReqData.Plain, 0),
    };

    private int players;

    [Fact]
    public async Task EverySaleTakesExactlyItsPriceAndNothingFromWhoCouldNotKeepTheGoods()
    {
        var left = sales.Keys.ToHashSet();
        var faults = new List<string>();
        await LogIn();
        using var walk = new MessageWalk(Folder);

        // By then every event has run.
        for (var week = 0; week < 8 && left.Count > 0; week++, SkipDays(7))
        {
            foreach (var message in left.ToList())
            {
                var rich = await NewPlayer();
                walk.Fill(rich, Plenty, except: Heart);
                var changes = await walk.Send(rich, message, sales[message]);
                var price = changes.Where(goods => goods.Value < 0).ToDictionary(goods => goods.Key, goods => -goods.Value);
                // Nothing was taken, so the price is still unknown. The message stays in the set
                // for the next week, and one that is never paid within eight weeks fails the test
                // at the end.
                if (price.Count == 0) continue;

                left.Remove(message);
                if (!await IsPaid(message, price)) faults.Add($"{message} refuses its price");
                foreach (var (goods, count) in price)
                {
                    // Lowers one goods at a time in a copy of the price: 5 and 2 is tried as 4 and
                    // 2, then as 5 and 1.
                    if (await IsPaid(message, new(price) { [goods] = count - 1 })) faults.Add($"{message} takes less of {goods}");
                }

                // What a draw brings is no choice of the player's.
                if (message == DAILY_GACHA_HUNCH_ITEM) continue;

                var full = changes.Where(goods => goods.Value > 0).ToDictionary(goods => goods.Key, _ => GoodsLedger.Most);
                // Price and gains share no key, as a change is either negative or positive, so
                // joining them cannot throw. This player can pay but already owns the most of what
                // is sold, so a payment here would buy nothing.
                if (full.Count > 0 && await IsPaid(message, price.Concat(full).ToDictionary())) faults.Add($"{message} gives nothing");
            }
        }

        Assert.Empty(left);
        Assert.Empty(faults);

        async Task<bool> IsPaid(int message, Dictionary<int, int> owned)
        {
            var player = await NewPlayer();
            walk.Own(player, owned);
            // Payment is told by goods that fell, not by the code of the reply.
            return (await walk.Send(player, message, sales[message])).Values.Any(change => change < 0);
        }
    }

    [Fact]
    public async Task AnOfferThatIsSoldThreeTimesInAllIsGoneForGood()
    {
        const int Offer = 13, Crystals = 901;
        var player = await LogIn();
        await player.Add(Crystals, 400);
        int[] totals = [await Buy(), await Buy(), await Buy()];
        Assert.Equal([-1, -1, 0], totals);
        SkipDays(30);
        // Three sales at 100 leave 100 of the 400 crystals, enough for a fourth, so this refusal
        // comes from the limit and not from an empty purse.
        Assert.Equal(NetWorkErrorCode.REACH_MAX_LIMITED, await Code(player, BUY_SHOP_MESSAGE, new BuyShopReqData { id = Offer }));
        Assert.Equal(100, await player.Count(Crystals));

        async Task<int> Buy() =>
            (await Ask<SelectShopData>(player, BUY_SHOP_MESSAGE, new BuyShopReqData { id = Offer })).itemList[0].totalSum;
    }

    private async Task<TestPlayer> NewPlayer()
    {
        // The counter gives every player a device name of its own, so none inherits the goods of
        // another.
        var player = await LogIn($"the device of player {players++}");
        await MessageWalk.Visit(player);
        return player;
    }
}
