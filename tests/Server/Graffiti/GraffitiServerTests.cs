/*
 * Plays the wall-painting activity through its messages: painting fields with brushes, taking
 * gifts, buying brushes and selling what is left. A round offers two walls of nine fields, painted
 * in order, each giving one model. The tests depend on the clock set in the constructor, since
 * rounds follow each other every 42 days and SkipDays moves between them. Small helpers wrap the
 * requests; those returning data serve accepted requests, and those returning a code serve
 * refusals.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class GraffitiServerTests : DrawTest
{
    private const int Brushes = 2111, FirstModel = 8442, Pack = 4;

    /// <summary>
    /// Tests share this request because it only names the activity, 67, which the other requests
    /// here carry as well.
    /// </summary>
    private static readonly GraffitiChamberGlobalConfigReqData ask = new(67);

    /// <summary>
    /// xUnit builds a new instance for each test, so each starts from this date. Twenty full
    /// periods of 42 days are added, which keeps the same position within a round.
    /// </summary>
    public GraffitiServerTests() => Clock.Now = new DateTimeOffset(2024, 1, 23, 10, 0, 0, TimeSpan.Zero).AddDays(42 * 20);

    [Fact]
    public async Task AWallIsPaintedFieldByFieldAndGivesItsModel()
    {
        var player = await LogIn();
        // Zero brushes asks for the free draw. There is one, so the same request fails right after
        // it, and drawing with one brush fails while none is owned.
        var free = await Draw(player, 1, 0);
        Assert.Equal((1, 0, 1), (Count(free, OpenGridState.CanReceive), free.brushFreeTimes, free.giftProgress));
        Assert.Equal(NetWorkErrorCode.GRAFFITI_NO_FREETIMES, await DrawCode(player, 1, 0));
        Assert.Equal(NetWorkErrorCode.GRAFFITI_BRUSHNUM_NOENOUGH, await DrawCode(player, 1, 1));

        await player.Add(Brushes, 20);
        // Five is refused although 20 brushes are owned, and wall 2 stays closed until wall 1 is
        // finished. Neither refusal uses up a brush.
        Assert.Equal(NetWorkErrorCode.GRAFFITI_BRUSHNUM_ERROR, await DrawCode(player, 1, 5));
        Assert.Equal(NetWorkErrorCode.GRAFFITI_BRUSH_FLOORERROR, await DrawCode(player, 2, 1));
        var second = await Draw(player, 1, 1);
        // The newest field is CanReceive, and the one from the free draw has moved on to
        // HaveReceive.
        Assert.Equal((1, 1), (Count(second, OpenGridState.HaveReceive), Count(second, OpenGridState.CanReceive)));

        // Two fields are painted, so seven brushes finish the wall. The reply still shows the
        // finished wall's fields but already names wall 2 and its model.
        var done = await Draw(player, 1, 7);
        Assert.Equal((0, 2, FirstModel, FirstModel + 1),
            (Count(done, OpenGridState.NotOpen), done.floorsNum, done.prefloorsLevelId, done.floorsLevelId));
        // Asking again shows the nine unpainted fields of wall 2. The brushes are 20 - 1 - 7 = 12,
        // as the free draw cost none.
        Assert.Equal((9, 12), (Count(await State(player), OpenGridState.NotOpen), await player.Count(Brushes)));
    }

    [Fact]
    public async Task WhatIsLeftAfterTheLastWallBecomesCoins()
    {
        var player = await LogIn();
        await player.Add(Brushes, 20);
        // Selling is refused as long as a wall is unfinished.
        Assert.Equal(NetWorkErrorCode.GRAFFITI_GIFT_STATUSERROR, await Code(player, GRAFFITICHAMBER_ENDACTRECEIVE_CONFIG, ask));
        await Draw(player, 1, 9);
        Assert.Equal(1, (await TakeGift(player, 1)).getBrushReward);
        var last = await Draw(player, 2, 9);
        // There is no third wall, so both model ids and the wall number stay at the second one.
        Assert.Equal((FirstModel + 1, FirstModel + 1, 2), (last.prefloorsLevelId, last.floorsLevelId, last.floorsNum));
        Assert.Equal(NetWorkErrorCode.GRAFFITI_BRUSH_FLOORERROR, await DrawCode(player, 2, 1));

        var coins = await player.Count(Coins);
        var sold = await Ask<GraffitiChamberGlobalData>(player, GRAFFITICHAMBER_ENDACTRECEIVE_CONFIG, ask);
        // Three brushes are in hand: 20 - 18 plus 1 from the gift taken. The untaken gifts hold 1
        // + 2 + 2, and each brush brings 200 coins, 1600 in all.
        Assert.Equal((0, coins + (3 + 1 + 2 + 2) * 200), (sold.brushNum, sold.coin));
        Assert.All(sold.giftData, gift => Assert.Equal(OpenGiftState.HaveReceive, gift.openGiftState));
    }

    [Fact]
    public async Task FullGiftsAreSoldAfterTheLastWallAlsoWithoutABrushInHand()
    {
        var player = await LogIn();
        await player.Add(Brushes, 18);
        await Draw(player, 1, 9);
        await Draw(player, 2, 9);
        var coins = await player.Count(Coins);
        var sold = await Ask<GraffitiChamberGlobalData>(player, GRAFFITICHAMBER_ENDACTRECEIVE_CONFIG, ask);
        // All 18 brushes were used, so the 1200 coins come from the four untaken gifts alone. A
        // second sale finds nothing and is refused.
        Assert.Equal((0, coins + (1 + 1 + 2 + 2) * 200), (sold.brushNum, sold.coin));
        Assert.Equal(NetWorkErrorCode.GRAFFITI_GIFT_STATUSERROR, await Code(player, GRAFFITICHAMBER_ENDACTRECEIVE_CONFIG, ask));
    }

    [Fact]
    public async Task BrushesAndPacksCostMoreEachTimeAndStartAgainDaily()
    {
        var player = await LogIn();
        // Exact balances make the prices visible: the first brush costs 800 and the second 1000,
        // which uses up the 1800 coins. The reply names the price of the next brush, not of the
        // one bought.
        await player.Add(Coins, 1800 - await player.Count(Coins));
        await player.Add(Diamonds, 90 - await player.Count(Diamonds));
        Assert.Equal(1000, (await BuyBrush(player)).brushBuyPrice);
        Assert.Equal((1200, 0), ((await BuyBrush(player)).brushBuyPrice, await player.Count(Coins)));
        var refusal = await player.Send<List<GoodsSynInitItem>>(
            GRAFFITICHAMBER_BUYBRUSH_DATA, new GraffitiChamberBuyBrushReqData(67, 0, 1, 0));
        Assert.Equal((NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, 0), (refusal.code, Assert.Single(refusal.data!).values));

        var pack = await player.Post<GoodsBuyItemResult>("checkorder/resource/diamondBuyItem", new GoodsBuyItemData { id = Pack });
        // The pack cost 40 of the 90 diamonds, and the next one would cost 50. Both prices are
        // back at 800 and 40 a day later.
        Assert.Equal((5, 50, 500, 50), (pack.data!.brushNum, pack.data.diamond, pack.data.coin, pack.data.comeOnGiftDiamond));
        SkipDays(1);
        var state = await State(player);
        Assert.Equal((800, 40), (state.brushBuyPrice, state.comeOnGiftDiamond));

        // The clock is now 22 days past the start and the activity is over. The pack must be
        // refused too, with the 50 diamonds kept.
        SkipDays(21);
        Assert.Equal(NetWorkErrorCode.ACTEND_ERROR, await Code(player, GRAFFITICHAMBER_GLOBAL_CONFIG, ask));
        pack = await player.Post<GoodsBuyItemResult>("checkorder/resource/diamondBuyItem", new GoodsBuyItemData { id = Pack });
        Assert.Equal((NetWorkErrorCode.ACTEND_ERROR, 50), (pack.code, await player.Count(Diamonds)));
    }

    [Fact]
    public async Task EachRoundOffersTheFirstKitThatThePlayerLacks()
    {
        // Each pair holds the model of wall 1 and then of wall 2. The ids are written out because
        // the second is not always the first plus one.
        int[] secondKit = [6854, 6852], thirdKit = [6139, 6144], fourthKit = [4572, 4573];
        var player = await LogIn();
        await player.Add(Brushes, 100);
        await Draw(player, 1, 9);
        // Wall 2 is unfinished, so the next round goes on with it instead of starting a new kit.
        // Once it is finished, the kit still stays in place until the round changes.
        SkipDays(42);
        Assert.Equal((2, FirstModel + 1), Place(await State(player)));
        await Draw(player, 2, 9);
        Assert.Equal((2, FirstModel + 1), Place(await State(player)));

        foreach (var kit in (int[][])[secondKit, thirdKit, fourthKit])
        {
            SkipDays(42);
            var state = await State(player);
            // A finished kit is replaced only with the new round, which begins at wall 1 with nine
            // unpainted fields and no progress towards gifts.
            Assert.Equal(((1, kit[0]), 9, 0), (Place(state), Count(state, OpenGridState.NotOpen), state.giftProgress));
            await Draw(player, 1, 9);
            Assert.Equal((2, kit[1]), Place(await Draw(player, 2, 9)));
        }

        // With the four kits painted and the brushes removed, the following round must not show a
        // red point.
        await player.Add(Brushes, -await player.Count(Brushes));
        SkipDays(42);
        Assert.Equal(0, (await State(player)).redPoint);

        static (int, int) Place(GraffitiChamberGlobalData state) => (state.floorsNum, state.floorsLevelId);
    }

    /// <summary>
    /// Counts the fields in one state, which lets the tests check progress without relying on which
    /// field was painted.
    /// </summary>
    private static int Count(GraffitiChamberGlobalData state, OpenGridState cells) =>
        state.gridData.Count(cell => cell.openGridState == cells);

    private static Task<GraffitiChamberGlobalData> State(TestPlayer player) =>
        Ask<GraffitiChamberGlobalData>(player, GRAFFITICHAMBER_GLOBAL_CONFIG, ask);

    private static Task<GraffitiChamberGlobalData> Draw(TestPlayer player, int floor, int brushes) =>
        Ask<GraffitiChamberGlobalData>(player, GRAFFITICHAMBER_BRUSH_CONFIG, new GraffitiChamberBrushReqData(67, floor, brushes));

    private static Task<int> DrawCode(TestPlayer player, int floor, int brushes) =>
        Code(player, GRAFFITICHAMBER_BRUSH_CONFIG, new GraffitiChamberBrushReqData(67, floor, brushes));

    private static Task<GraffitiChamberBuyBrushData> BuyBrush(TestPlayer player) =>
        Ask<GraffitiChamberBuyBrushData>(player, GRAFFITICHAMBER_BUYBRUSH_DATA, new GraffitiChamberBuyBrushReqData(67, 0, 1, 0));

    private static async Task<GraffitiChamberGiftData> TakeGift(TestPlayer player, int id) =>
        (await Ask<GraffitiChamberReceiveGiftData>(
            player, GRAFFITICHAMBER_GIFTREWARD_DATA, new GraffitiChamberGiftReqData(67, id, 0))).giftData;
}
