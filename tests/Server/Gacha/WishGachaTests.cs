/*
 * Runs the wish gacha through the server: draws, free draws, details, gifts, ticket exchange and
 * shop offers. Wisher prepares a player with tickets and a chosen kit, and Draw sends a draw that
 * must succeed. Tests of refusals use Code or Send instead, since Ask stops at any code but zero.
 * After a request the tests usually compare the reply with the bag, which shows whether something
 * was taken or given twice or wrongly.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class WishGachaTests : DrawTest
{
    private const int Tickets = 108, SecondKit = 304;

    [Fact]
    public async Task ARepeatedTenDrawTakesTheTicketsOnceAndGivesTheSamePrizes()
    {
        var player = await Wisher(tickets: 25);
        var first = await Draw(player, DrawType.Ten, "lost");
        Restart();
        // The same request id is sent again after a restart, so the first answer must have been
        // stored and not just kept in memory.
        var again = await Draw(player, DrawType.Ten, "lost");

        // The replies are separate objects, so their JSON is compared instead of their references.
        Assert.Equal(WireJson.Write(first), WireJson.Write(again));
        // From 25 tickets ten are gone; a second payment would leave 5.
        Assert.Equal((15, 10), (await player.Count(Tickets), first.hunchItemList.Count));
        // The last of the first ten draws is the sure one, which brings something new.
        Assert.Equal(1, first.hunchItemList[^1].isNew);
        // The change list carries the new totals in the bag, not the differences.
        foreach (var item in first.changeItemList) Assert.Equal(item.itemNum, await player.Count(item.itemId));
    }

    [Fact]
    public async Task FreeDrawsAreCountedByTheDayAndShortagesTellTheTrueCounts()
    {
        var player = await Wisher(tickets: 9);
        var shortage = await player.Send<List<GoodsSynInitItem>>(GACHA_HUNCH_ITEM, new HunchItemReqData(DrawType.Ten));
        // Nine tickets are one short of a ten-draw, and the shortage names the item and the number
        // really held.
        Assert.Equal((70, Tickets, 9), (shortage.code, shortage.data![0].type, shortage.data[0].values));
        // This draw is refused for want of an ad ticket and uses up no free draw: two more still
        // succeed below.
        Assert.Equal(70, await Code(player, GACHA_HUNCH_ITEM, new HunchItemReqData(DrawType.Free, costAds: 1)));

        await player.Add(AdTickets, 1);
        await Ask<object>(player, GACHA_HUNCH_ITEM, new HunchItemReqData(DrawType.Free, costAds: 1));
        Assert.Equal((0, 0), ((await Draw(player, DrawType.Free)).freeTimes, await player.Count(AdTickets)));
        Assert.Equal(134, await Code(player, GACHA_HUNCH_ITEM, new HunchItemReqData(DrawType.Free)));

        // From 10:00 this is 14.4 hours, to 00:24 of the next day. Free draws return with the date
        // and not after a full 24 hours.
        SkipDays(0.6);
        Assert.Equal(1, (await Draw(player, DrawType.Free)).freeTimes);
    }

    /// <summary>
    /// Each case must be refused whatever the request claims, such as a price of 0 or a VIP flag.
    /// Six tickets already cost more than the 100 diamonds, so the price of 214748365 would pass
    /// the range of an int; the refusal shows that it does not wrap into something affordable.
    /// </summary>
    [Theory]
    [InlineData(GACHA_HUNCH_ITEM, """{"type":3}""", 301)]
    [InlineData(GACHA_HUNCH_ITEM, """{"type":-1}""", 301)]
    [InlineData(GACHA_BUY_TICKET, """{"buyNum":-5}""", 301)]
    [InlineData(GACHA_BUY_TICKET, """{"buyNum":214748365}""", 301)]
    [InlineData(GACHA_BUY_TICKET, """{"buyNum":6,"price":0}""", 70)]
    [InlineData(GACHA_HUNCH_BUY, """{"id":4,"isVip":1}""", 137)]
    [InlineData(GACHA_HUNCH_BUY, """{"id":1}""", 301)]
    [InlineData(GACHA_HUNCH_BUY, """{"id":3}""", 70)]
    [InlineData(GACHA_GET_GIFT_REWARD, """{"giftId":1,"rewardItemList":[]}""", 301)]
    [InlineData(GACHA_TICKET_EXCHANGE_COIN, "{}", 301)]
    public async Task NothingIsBelievedOfARequest(int message, string request, int code)
    {
        var player = await Wisher(tickets: 3);
        await player.Add(Diamonds, 100 - await player.Count(Diamonds));

        // Raw JSON lets a case leave fields out or give them values that the request classes would
        // not produce.
        Assert.Equal(code, await Code(player, message, System.Text.Encoding.UTF8.GetBytes(request)));
        Assert.Equal((3, 100), (await player.Count(Tickets), await player.Count(Diamonds)));
    }

    [Fact]
    public async Task TheDetailsCountWhatWasDrawnAndNotWhatThePlayerOwns()
    {
        var player = await Wisher(tickets: 10);
        // These 50 are owned without being drawn, so a detail count taken from the bag would be
        // too high.
        await player.Add(701, 50);
        // A lookup gives an empty group for an unknown key, so goods that were not drawn sum to
        // zero.
        var drawn = (await Draw(player, DrawType.Ten)).hunchItemList.ToLookup(item => item.typeId, item => item.typeValue);

        var goods = (await Ask<GachaDetailsData>(player, GACHA_HUNCH_DETAILS)).hunchDescList.FindAll(entry => entry.kitId == 0);
        Assert.All(goods, entry => Assert.Equal(drawn[entry.typeId].Sum(), entry.getNum));
    }

    [Fact]
    public async Task GiftsAreClaimedOnceAndAChoiceMustAddUp()
    {
        var player = await Wisher(tickets: 40);
        for (var i = 0; i < 4; i++) await Draw(player, DrawType.Ten);

        // Counted after the draws, which can bring this flower too, so that the gift alone
        // accounts for the ten more.
        var flowers = await player.Count(2005);
        var gift = await Ask<GiftRewardData>(player, GACHA_GET_GIFT_REWARD, new GiftRewardReqData(2, []));
        Assert.Equal(flowers + 10, gift.changeItemList.Single(item => item.itemId == 2005).itemNum);
        Assert.Equal(132, await Code(player, GACHA_GET_GIFT_REWARD, new GiftRewardReqData(2, [])));
        Assert.Equal(1, (await Ask<GiftRewardData>(player, GACHA_GET_GIFT_REWARD, new GiftRewardReqData(3, []))).hunchItem!.isNew);

        // The codes are awaited in order, and a refused choice must leave the gift open for the
        // last one. The accepted choice adds up to two. Three refused ones reach two as well, but
        // with a negative count, with item 827 or with a zero count; the third stops at one.
        int[] codes =
        [
            await Choose((1, 3), (2, -1)), await Choose((827, 2)), await Choose((1, 1)), await Choose((1, 2), (6, 0)),
            await Choose((1, 1), (6, 1)),
        ];
        Assert.Equal([301, 301, 301, 301, 0], codes);
        Assert.Equal(1, await player.Count(832));

        Task<int> Choose(params (int Goods, int Count)[] items) => Code(player, GACHA_GET_GIFT_REWARD,
            new GiftRewardReqData(4, [.. items.Select(item => new CBagItem { itemId = item.Goods, itemNum = item.Count })]));
    }

    [Fact]
    public async Task ACompleteCollectionOutlastsTheRoundAndTurnsTicketsIntoCoins()
    {
        var player = await Wisher(tickets: 700);
        var prizes = new List<HunchItem>();
        // Uses 640 of the 700 tickets. The other 60 become 60,000 coins below, 1,000 for each.
        for (var i = 0; i < 64; i++) prizes.AddRange((await Draw(player, DrawType.Ten)).hunchItemList);

        var models = prizes.FindAll(prize => (GachaRewardType)prize.type is GachaRewardType.Level1 or GachaRewardType.Level2);
        // Every model is new exactly once, so later copies must be marked as repeats.
        Assert.Equal([745, 746, 7650, 7651], models.Where(model => model.isNew == 1).Select(model => model.typeId).Order());
        // Each copy beyond the four new models has become one item of the kind named in
        // typeIdToId.
        Assert.Equal(models.Count - 4, await player.Count(models.First(model => model.isNew == 0).typeIdToId));
        var coins = await player.Count(Coins);
        Assert.Equal(coins + 60_000, (await Ask<ExChangeCoinData>(player, GACHA_TICKET_EXCHANGE_COIN)).coin);
        // With this collection the wish for 27 still answers with the kit chosen before.
        Assert.Equal(SecondKit, (await Ask<MakeWishData>(player, GACHA_MAKE_WISH, new MakeWishReqData(27))).selectId);

        SkipDays(28);
        var state = await Ask<GachaConfigData>(player, GACHA_DATA_CONFIG);
        // The chosen kit and the tickets are gone with the round, while the collection is still
        // complete: 64 of 64, with nothing missing.
        Assert.Equal((0, 0, 64, 64, 0), (state.selectId, state.itemNum, state.getNum, state.totalNum, state.gachaLess.Count));
        Assert.Equal(0, (await Ask<GiftsData>(player, GACHA_GET_GIFT_LIST)).hunchTimes);
        // Refused although a free draw is due, because no kit has been wished for in the new
        // round.
        Assert.Equal(136, await Code(player, GACHA_HUNCH_ITEM, new HunchItemReqData(DrawType.Free)));
    }

    [Fact]
    public async Task OffersSellOutUntilTheNextDayOrRound()
    {
        var player = await Wisher(tickets: 1);
        await player.Add(Diamonds, 100 - await player.Count(Diamonds));
        // Offer 4 is refused with 137 without the month card, so the card must be bought first.
        await Purchase(player, MonthCard);
        await Ask<GachaBuyData>(player, GACHA_HUNCH_BUY, new GachaBuyReqData(4));
        var last = await Ask<GachaBuyData>(player, GACHA_HUNCH_BUY, new GachaBuyReqData(4));
        Assert.Equal([(Diamonds, 0), (Tickets, 11)], last.changeItemList.Select(item => (item.itemId, item.itemNum)));
        Assert.Equal(135, await Code(player, GACHA_HUNCH_BUY, new GachaBuyReqData(4)));
        Assert.Equal((0, NetWorkErrorCode.REACH_MAX_LIMITED), (await Purchase(player, 87), await Purchase(player, 87)));
        Assert.Equal("1 0 0 2 0", await Bought());

        SkipDays(1);
        // The count of the first offer ends with the day, and that of the fourth lasts until the
        // round ends 27 days later.
        Assert.Equal("0 0 0 2 0", await Bought());
        SkipDays(27);
        Assert.Equal("0 0 0 0 0", await Bought());

        async Task<string> Bought() =>
            string.Join(' ', (await Ask<GachaShopData>(player, GACHA_HUNCH_SHOPLIST)).shopList.Select(offer => offer.buyTimes));
    }

    /// <summary>
    /// langId carries a percentage here, and it has to stay below 100 for the offer to be a
    /// reduction.
    /// </summary>
    [Theory]
    [InlineData(GACHA_HUNCH_SHOPLIST)]
    [InlineData(DAILY_GACHA_HUNCH_SHOPLIST)]
    public async Task EveryOfferHoldsTicketsBelowTheFullPrice(int message) =>
        Assert.All((await Ask<GachaShopData>(await LogIn(), message)).shopList,
            offer => Assert.True(offer is { ticketNum: > 0, langId: >= 20 and < 100 }, $"offer {offer.id}: {offer.langId} %"));

    [Fact]
    public async Task TheDailyOfferIsReducedFromThePriceOfTheSmallestDiamondPack()
    {
        var shop = await Ask<GachaShopData>(await LogIn(), GACHA_HUNCH_SHOPLIST);
        // Single also fails the test if there is no offer of this type or more than one.
        Assert.InRange(shop.shopList.Single(offer => offer.flashType == 1).langId, 49, 50);
    }

    private static Task<GachaConfigData> Draw(TestPlayer player, DrawType type, string uuid = "") =>
        Ask<GachaConfigData>(player, GACHA_HUNCH_ITEM, new HunchItemReqData(type), uuid);

    /// <summary>
    /// The wish is part of the setup because the server refuses draws, even free ones, until a kit
    /// is chosen.
    /// </summary>
    private async Task<TestPlayer> Wisher(int tickets)
    {
        var player = await LogIn();
        await player.Add(Tickets, tickets);
        await Ask<MakeWishData>(player, GACHA_MAKE_WISH, new MakeWishReqData(SecondKit));
        return player;
    }
}
