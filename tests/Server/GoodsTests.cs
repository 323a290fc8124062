/*
 * Checks how the server books a player's goods: what a login starts with, what gains, spending and
 * purchases do to a balance, and how requests whose reply was lost are settled. A test logs in,
 * books a starting balance with player.Add, sends the request in question through Send or Post and
 * then usually reads the balance with player.Count, because a reply alone would not show that a
 * refusal left the goods untouched. Design tables are set up before the login. Entries in
 * unansweredList refer to earlier requests by uuid, so the uuids given to Add, Post and Claim must
 * match the ones named there.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class GoodsTests : ServerTest
{
    /// <summary>
    /// Goods ids for the purchase theory. Each has to be what the message in the same InlineData
    /// row adds, otherwise the count would not rise by one.
    /// </summary>
    private const int GachaTicket = 108, TowerProp = 822;
    /// <summary>
    /// The operation number is appended to this path; the spending tests append 10002 and post a
    /// GoodsSynCostData.
    /// </summary>
    private const string Operation = "checkorder/resource/operation?operation=";

    [Fact]
    public async Task TheFirstLoginStartsTheLedgerAndLaterTheLedgerWins()
    {
        var player = await LogIn();
        // On the first sync the ledger has nothing to go by, so it accepts the 30 diamonds and the
        // open level 7 that the game reports.
        var first = await Sync(diamonds: 30, level: 7);
        Assert.Equal((player.Login.UserId, 6, 6), (first.userId, first.treeLevelList.Count, first.treeRateList.Count));

        await player.Add(Goods.Diamond, 5);
        var later = await Sync(diamonds: 9999, level: 8);
        var owned = later.initResourceBodyList.Where(item => item.type is Goods.Diamond or Goods.Tip or Goods.Photo);
        // 35 is the 30 of the first sync plus the 5 added since, so the reported 9999 is ignored.
        // The -4 tips and int.MaxValue photos were not accepted either: the player has 1 and 20.
        Assert.Equal([(Goods.Diamond, 35), (Goods.Tip, 1), (Goods.Photo, 20)], owned.Select(item => (item.type, item.values)));
        // Level 7 was sent twice, next to a locked 99 and an id of 0, and only one entry survives.
        // Level 8 of the second sync is not added.
        Assert.Equal(7, Assert.Single(later.levelList).id);

        // Both calls use one uuid on purpose: a sync must answer with the current state, while a
        // replay of the first reply would still show 30 diamonds.
        async Task<GoodsSynInitSubData> Sync(int diamonds, int level)
        {
            var sent = new GoodsSynSendInitSubData
            {
                initResourceBodyList =
                [
                    new() { type = Goods.Diamond, values = diamonds }, new() { type = Goods.Tip, values = -4 },
                    new() { type = Goods.Photo, values = int.MaxValue },
                ],
                levelList =
                [
                    new() { id = level, lockState = 1 }, new() { id = level, lockState = 1 }, new() { id = 99, lockState = 0 },
                    new() { id = 0, lockState = 1 },
                ],
            };
            return (await player.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_GOBAL, sent, "the same uuid")).data!;
        }
    }

    [Fact]
    public async Task NobodyOwnsMoreThanTheLimit()
    {
        var player = await LogIn();
        await player.Add(Goods.Coin, GoodsLedger.Most);
        // The balance is already full, so these 5 coins are dropped and the sum does not pass
        // Most.
        await player.Add(Goods.Coin, 5);
        Assert.Equal(GoodsLedger.Most, await player.Count(Goods.Coin));
    }

    [Fact]
    public async Task AnAdTicketPaysForAReward()
    {
        var player = await LogIn();
        Assert.Equal(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, (await player.Add(Goods.Coin, 5, costAds: 1)).code);

        await player.Add(Goods.AdTicket, 2);
        var reply = await player.Add(Goods.Coin, 5, costAds: 1);
        // The coins stand at 5 and not 10, which shows that the refused attempt paid nothing. One
        // of the two tickets is gone.
        Assert.Equal([(Goods.Coin, 5), (Goods.AdTicket, 1)], reply.data!.initResourceBodyList.Select(item => (item.type, item.values)));
    }

    /// <summary>The ledger would drop what is above its cap, and the price would be lost.</summary>
    [Theory]
    [InlineData(NetMessageId.GACHA_BUY_TICKET, GachaTicket)]
    [InlineData(NetMessageId.SHOP_BUY_ITEM, TowerProp)]
    [InlineData(NetMessageId.BUY_ADS_ITEM, Goods.AdTicket)]
    public async Task NothingIsSoldThatThePlayerCouldNotKeep(int message, int goods)
    {
        UseGameTables();
        var player = await LogIn();
        // Both currencies are filled because the three purchases need not share one, and Money
        // compares both for the same reason.
        foreach (var type in new[] { Goods.Diamond, Goods.Coin }) await player.Add(type, 5000);
        object request = message switch
        {
            NetMessageId.GACHA_BUY_TICKET => new BuyTicketReqData(1),
            NetMessageId.SHOP_BUY_ITEM => new BuyItemReq { itemId = goods, itemNum = 1 },
            _ => new BuyAdTicketReqData { num = 1 },
        };
        var (before, owned) = (await Money(), await player.Count(goods));
        // Tuple elements are evaluated from left to right, so the purchase is sent before the
        // goods are counted. Swapping them would count the old balance.
        Assert.Equal((NetWorkErrorCode.OK, owned + 1), ((await player.Send<object>(message, request)).code, await player.Count(goods)));
        Assert.NotEqual(before, await Money());

        // Leaves room for exactly one more. The next purchase succeeds and reaches Most; the one
        // after it must be refused with both currencies unchanged.
        await player.Add(goods, GoodsLedger.Most - 1 - await player.Count(goods));
        Assert.Equal(NetWorkErrorCode.OK, (await player.Send<object>(message, request)).code);
        Assert.Equal(GoodsLedger.Most, await player.Count(goods));
        before = await Money();
        Assert.Equal((NetWorkErrorCode.INVALID_PARAM, before), ((await player.Send<object>(message, request)).code, await Money()));

        async Task<(int, int)> Money() => (await player.Count(Goods.Diamond), await player.Count(Goods.Coin));
    }

    /// <summary>
    /// Out of 100 diamonds, 30 leaves 70 and 101 is refused for a short balance. Zero, a negative
    /// number and int.MaxValue get the code for a bad amount instead, although the last one also
    /// exceeds the balance.
    /// </summary>
    [Theory]
    [InlineData(Goods.Diamond, 30, 0, 70)]
    [InlineData(Goods.Diamond, 101, NetWorkErrorCode.USER_DIAMOND_NOTENOUGH, 100)]
    [InlineData(Goods.Diamond, 0, NetWorkErrorCode.USER_DIAMOND_COSTNUMERR, 100)]
    [InlineData(Goods.Diamond, -5, NetWorkErrorCode.USER_DIAMOND_COSTNUMERR, 100)]
    [InlineData(Goods.Diamond, int.MaxValue, NetWorkErrorCode.USER_DIAMOND_COSTNUMERR, 100)]
    public async Task SpendingAnswersWhatIsLeft(int type, int amount, int code, int left)
    {
        var player = await LogIn();
        await player.Add(type, 100);
        var cost = new GoodsSynCostData { costType = type, costNum = amount };
        var reply = await player.Post<GoodsCostResult>(Operation + "10002", cost);

        // A refusal carries data too: finalNum then holds the unchanged balance.
        Assert.Equal((code, type, left), (reply.code, reply.data!.costType, reply.data.finalNum));
        Assert.Equal(left, await player.Count(type));
    }

    /// <summary>
    /// The rows sit on both sides of a limit: 29 diamonds buy two tips and 28 do not, 5 diamonds
    /// buy 1000 coins but not 1001. The others are refused whatever the balance: diamonds for
    /// coins, an ad ticket for one diamond, and a negative count.
    /// </summary>
    [Theory]
    [InlineData(Goods.Diamond, 29, Goods.Tip, 2, true)]
    [InlineData(Goods.Diamond, 5, Goods.Coin, 1000, true)]
    [InlineData(Goods.Diamond, 5, Goods.Coin, 1001, false)]
    [InlineData(Goods.Diamond, 28, Goods.Tip, 2, false)]
    [InlineData(Goods.Coin, 1, Goods.Diamond, 100_000, false)]
    [InlineData(Goods.Diamond, 1, Goods.AdTicket, 1, false)]
    [InlineData(Goods.Diamond, 1, Goods.Coin, -5, false)]
    public async Task TheServerKnowsWhatDiamondsBuy(int currency, int price, int goods, int count, bool isSold)
    {
        var player = await LogIn();
        await player.Add(currency, 100);
        // A new player may already own some of these goods, so the expected count builds on what
        // is there and not on zero.
        var owned = await player.Count(goods);
        var cost = new GoodsSynCostData
        {
            costType = currency,
            costNum = price,
            addResourceBodyList = [new() { type = goods, values = count }],
        };
        var reply = await player.Post<GoodsCostResult>(Operation + "10002", cost);

        Assert.Equal(isSold, reply.code == 0);
        // A refused exchange has to leave both sides alone; checking only the goods would miss a
        // price that was taken for nothing.
        Assert.Equal(isSold ? (100 - price, owned + count) : (100, owned), (await player.Count(currency), await player.Count(goods)));
    }

    [Fact]
    public async Task TooFewOfOtherGoodsAnswersTheirCount()
    {
        var player = await LogIn();
        await player.Add(Goods.Coin, 8);
        // For goods other than diamonds, a short balance is answered with a list of items instead
        // of a GoodsCostResult, hence the different type argument. Its single entry holds the 8
        // coins owned, one less than the cost.
        var reply = await player.Post<List<GoodsSynInitItem>>(Operation + "10002",
            new GoodsSynCostData { costType = Goods.Coin, costNum = 9 });
        Assert.Equal((NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, 8), (reply.code, Assert.Single(reply.data!).values));
    }

    /// <param name="before">By how many days the clock moves before the gain.</param>
    /// <param name="after">And between it and the next start.</param>
    [Theory]
    [InlineData(0, 90)]
    [InlineData(-31, 31)]
    public async Task AGainWhoseReplyWasNeverHeardIsNotPaidAgainWhenTheClockHasMovedFar(int before, int after)
    {
        var player = await LogIn();
        await player.Add(Goods.Diamond, 1, uuid: "heard");
        // With -31 the gain is booked under a date a month older than the diamond's, and the clock
        // then returns to where it was. With 0 and 90 the gain is simply 90 days old at the
        // restart.
        Clock.Now += TimeSpan.FromDays(before);
        await player.Add(Goods.Coin, 8, uuid: "unheard");
        Clock.Now += TimeSpan.FromDays(after);
        Restart();

        player = await LogIn();
        var add = new GoodsSynAddSubData { addResourceBodyList = [new() { type = Goods.Coin, addValues = 8 }] };
        // The entry says that the gain is still owed. The server has to recognise the uuid as
        // booked and settle it without paying: a forgotten record would make 16 coins out of 8.
        var sent = new GoodsSynSendInitSubData { unansweredList = [new UnansweredRequest("unheard", add: add, isOwed: true)] };
        var reply = await player.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_GOBAL, sent);
        Assert.Equal(("unheard", 8), (Assert.Single(reply.data!.settledList), await player.Count(Goods.Coin)));
    }

    [Fact]
    public async Task ListsThatNoGameSendsAreRefusedOrSettledInParts()
    {
        var player = await LogIn();
        var states = new OverAllActivityOpenStateReqData();
        // A list of 1000 activities is refused as a whole, unlike the unanswered requests below.
        states.actList.AddRange(Enumerable.Repeat(new OverAllActivityOpenStateReqDataConfig(1, 1), 1000));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM,
            (await player.Send<object>(NetMessageId.ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, states, "states")).code);

        var unanswered = Enumerable.Range(0, 1000).Select(i => new UnansweredRequest($"{i}"));
        var sent = new GoodsSynSendInitSubData { unansweredList = [.. unanswered] };
        var reply = await player.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_GOBAL, sent);
        // One sync settles 100 of the 1000 entries, and settledList leaves out the other 900.
        Assert.Equal(100, reply.data!.settledList.Count);
    }

    [Fact]
    public async Task WhatIsTakenBackAfterItWasSpentLeavesNoDebtAndWhatComesBackKeepsTheLimit()
    {
        var player = await LogIn();
        await player.Add(Goods.Coin, 8, uuid: "gain");
        var cost = new GoodsSynCostData { costType = Goods.Coin, costNum = 5 };
        await player.Post<object>(Operation + "10002", cost, "spend");
        // After the spending 3 coins are left. Taking back the gain of 8 would give -5, so the
        // balance stops at 0.
        var sent = new GoodsSynSendInitSubData { unansweredList = [new("gain")] };
        await player.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_GOBAL, sent);
        Assert.Equal(0, await player.Count(Goods.Coin));

        await player.Add(Goods.Coin, GoodsLedger.Most);
        // Undoing the spending returns 5 coins to a balance that is already full, which must stay
        // at Most.
        sent = new() { unansweredList = [new("spend", spend: new() { type = Goods.Coin, values = 5 })] };
        await player.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_GOBAL, sent);
        Assert.Equal(GoodsLedger.Most, await player.Count(Goods.Coin));
    }

    [Fact]
    public async Task ALevelPaysOnceUnlessItsPaymentWasUndone()
    {
        var player = await LogIn();
        // Claim sends this same object each time, so changing its id or amount further down
        // changes what later claims ask for. Type and id name the level, and a second claim with a
        // new uuid still leaves 8 coins.
        var add = new GoodsSynAddSubData { type = 2, id = 7, addResourceBodyList = [new() { type = Goods.Coin, addValues = 8 }] };
        Assert.Equal((8, 8), (await Claim("first"), await Claim("second")));

        add.id = 8;
        await Claim("unheard");
        var sent = new GoodsSynSendInitSubData { unansweredList = [new UnansweredRequest("unheard", add: add)] };
        await player.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_GOBAL, sent);
        // Level 8 had raised the coins to 16 and undoing it brought back 8. The count is read
        // before the new claim runs, which may pay again because the first payment no longer
        // stands.
        Assert.Equal((8, 16), (await player.Count(Goods.Coin), await Claim("again")));

        // An entry that names more than was booked takes back no more, and what was not paid stays unpaid.
        await Claim("unpaid");
        add.addResourceBodyList[0].addValues = 1000;
        // The claim "unpaid" booked nothing, as level 8 was paid by "again", so its 1000 takes
        // nothing. "again" was a gain of 8, and that is what is reversed, not the 99 spent that
        // the entry names: 16 - 8 = 8.
        sent = new() { unansweredList = [new("unpaid", add: add), new("again", spend: new() { type = Goods.Coin, values = 99 })] };
        await player.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_GOBAL, sent);
        Assert.Equal(8, await player.Count(Goods.Coin));

        async Task<int> Claim(string uuid)
        {
            await player.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_SYNGOODS, add, uuid);
            return await player.Count(Goods.Coin);
        }
    }

    [Fact]
    public async Task AnItemCostsWhatTheDesignTablesSay()
    {
        // The first column is the id that Buy asks for and the third is the price in diamonds.
        WriteTable("DiamondItemPrice_DiamondItemPrice", [5, "a kit", 60, 0], [6, "another", 70, 0]);
        var player = await LogIn();
        await player.Add(Goods.Diamond, 100);

        Assert.Equal((0, 30), await Buy(6));
        // Only 30 diamonds are left, too few for the price of 60. Id 7 has no row and gets another
        // code, and neither refusal carries data.
        Assert.Equal((NetWorkErrorCode.USER_DIAMOND_NOTENOUGH, null), await Buy(5));
        Assert.Equal((NetWorkErrorCode.RECHANGE_NoConfigDATA, null), await Buy(7));
        Assert.Equal(30, await player.Count(Goods.Diamond));

        async Task<(int, int?)> Buy(int id)
        {
            var reply = await player.Post<GoodsBuyItemResult>("checkorder/resource/diamondBuyItem", new GoodsBuyItemData { id = id });
            return (reply.code, reply.data?.diamond);
        }
    }

    /// <summary>
    /// City 3 is listed in the first table only, 50 in both and 51 in neither. World 1 refuses 50
    /// even though LevelCity has it, because the second table places it in world 2. The normal-city
    /// message opens cities of world 1 alone.
    /// </summary>
    [Theory]
    [InlineData(1, 3, NetWorkErrorCode.OK, 0)]
    [InlineData(2, 50, NetWorkErrorCode.OK, 20)]
    [InlineData(2, 3, NetWorkErrorCode.INVALID_PARAM, 20)]
    [InlineData(1, 50, NetWorkErrorCode.INVALID_PARAM, 20)]
    [InlineData(2, 51, NetWorkErrorCode.INVALID_PARAM, 20)]
    [InlineData(1, 3, NetWorkErrorCode.OK, 0, NetMessageId.WORLD2_UNLOCK_NORMAL_CITY)]
    [InlineData(2, 50, NetWorkErrorCode.INVALID_PARAM, 20, NetMessageId.WORLD2_UNLOCK_NORMAL_CITY)]
    public async Task ACityOpensInItsOwnWorldAndOnlyTheFirstWorldTakesPhotos(
        int world, int city, int code, int photosLeft, int message = NetMessageId.WORLD2_UNLOCK_CITY)
    {
        WriteTable("LevelConfig_LevelCity", [3, "", 0, "", "", 0, ""], [50, "", 0, "", "", 0, ""]);
        WriteTable("WorldTwoLevelConfig_WorldTwoCity", [1, 50, "", "", "", "", ""]);
        var player = await LogIn();
        // Brings the photos to exactly 20 whatever the login gave, so that 0 left means a city of
        // world 1 was paid for and 20 means nothing was taken.
        await player.Add(Goods.Photo, 20 - await player.Count(Goods.Photo));

        // A changed game may say that cities cost it nothing.
        await player.Send<object>(NetMessageId.PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData { photoNewUser = 1 });
        var reply = await player.Send<UnlockSecondCityData>(message, new ReqUnlockSecondCity { type = world, cityId = city });
        Assert.Equal((code, photosLeft), (reply.code, await player.Count(Goods.Photo)));
    }

    [Fact]
    public async Task ADamagedTableIsNamedAndSellsNothing()
    {
        Write("tables/DiamondItemPrice_DiamondItemPrice.bytes", "no table at all");
        var player = await LogIn();
        var reply = await player.Post<GoodsBuyItemResult>("checkorder/resource/diamondBuyItem", new GoodsBuyItemData { id = 5 });
        Assert.Equal(NetWorkErrorCode.RECHANGE_NoConfigDATA, reply.code);
        // Takes the oldest log line, so the complaint about the table has to be the first thing
        // logged.
        Assert.True(Log.TryDequeue(out var line));
        Assert.Contains("DiamondItemPrice", line);
    }
}
