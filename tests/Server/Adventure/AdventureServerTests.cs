/*
 * Plays the dice board against the test server and checks positions, costs, gifts and what carries
 * over between rounds. The constructor sets the clock to a time when activity 3 is open, and the
 * helpers at the end send that number with each request. Ask gives the reply to a message, while
 * Code gives only its error number. The server throws the dice, so tests roll until a state is
 * reached and assert rules that hold for any throw. Skipping 42 days leads to the next round.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class AdventureServerTests : DrawTest
{
    private const int Tokens = 114, Dice = 115, RedDice = 116;

    private static readonly AdventureConfigReqData ask = new(3);

    /// <summary>
    /// Adds 20 whole spans of 42 days, 840 in all, so the clock stands at the same point of a round
    /// as on the base date.
    /// </summary>
    public AdventureServerTests() => Clock.Now = new DateTimeOffset(2024, 1, 9, 10, 0, 0, TimeSpan.Zero).AddDays(42 * 20);

    [Fact]
    public async Task TheWholeWayGivesAModelOnEachFloor()
    {
        var player = await LogIn();
        await player.Add(Dice, 200);
        // The test keeps its own count of position, free dice and models, and compares each reply
        // with it.
        var (floor, position, free, models) = (1, 0, 3, 0);
        var before = await State(player);
        Assert.Equal((1, 0, 3, 0), (before.floor, before.coordinateId, before.freeDice, before.rollFinished));
        // The variable has the base type because the first reply is a state and the later ones are
        // rolls.
        for (AdventureReply last = before; last.rollFinished == 0;)
        {
            var owned = await player.Count(Dice);
            // The previous reply announces a roll given by an event. A state never does, so the
            // first roll is the player's own.
            var isGiven = last is AdventureRollData { autoRoll: 1 };
            var roll = await Roll(player);
            Assert.Equal(position, roll.fromId);
            Assert.Equal(isGiven, roll.costType == AdventureRollCost.Event);
            Assert.True(roll.number == Math.Abs(roll.toId - roll.fromId) && roll.number is >= 1 and <= 6 && roll.toId >= 0);
            // The announced step has a sign: -3 from cell 10 must end on cell 7 and show the
            // number 3.
            if (isGiven && last.backToId != 0) Assert.Equal(last.backToId, roll.toId - roll.fromId);
            // A given roll takes no dice, though the cell reached may add some, hence at least as
            // many as before. An own roll uses up the free ones first: 3, 2, 1, 0, and then stays
            // at 0.
            if (roll.costType == AdventureRollCost.Event) Assert.True(await player.Count(Dice) >= owned);
            else free = Math.Max(0, free - 1);

            Assert.Equal(free, roll.freeDice);
            position = roll.toId;
            if (roll.nextFloorId > 0 || roll.rollFinished == 1)
            {
                // The floors end on cells 39 and 59. A third finished floor would run past the
                // array and fail the test.
                Assert.Equal(new[] { 39, 59 }[models++], roll.toId);
                (floor, position) = (floor + 1, 0);
            }

            last = roll;
        }

        var after = await State(player);
        Assert.Equal((2, 2, 59, 1), (models, after.floor, after.coordinateId, after.rollFinished));
        // No gift was fetched during this test, yet each one reads as exchanged once the board is
        // finished.
        Assert.All(after.allGiftList, gift => Assert.Equal(AdventureGiftStatus.Exchanged, gift.state));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Code(player, ADVENTURE_ROLL, new AdventureRollReqData(3, 1, 0)));

        SkipDays(42);
        var next = await State(player);
        // The request still names activity 3, but the server answers with the one that is open,
        // and a finished board starts anew.
        Assert.Equal((4, 1, 0, 0), (next.activityId, next.floor, next.coordinateId, next.rollFinished));
    }

    [Fact]
    public async Task WhoHasTheModelsOfAllBoardsIsDone()
    {
        var player = await LogIn();
        int[] models = [8854, 8855, 4384, 4382, 4735, 4729, 8998, 9000, 7197, 7198];
        // Reports the models as unlocked, so that the board of the new round has nothing left to
        // give and counts as finished without a roll.
        var owned = new GoodsSynSendInitSubData { levelList = [.. models.Select(id => new LevelSynDataItem { id = id, lockState = 1 })] };
        await Ask<GoodsSynInitSubData>(player, PLAYER_GOODS_GOBAL, owned);

        SkipDays(42);
        var state = await State(player);
        Assert.Equal((1, 0), (state.rollFinished, state.redPoint));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Code(player, ADVENTURE_ROLL, new AdventureRollReqData(state.activityId, 1, 0)));
    }

    [Fact]
    public async Task ARollIsCountedOnceAndNeedsADice()
    {
        var player = await LogIn();
        Assert.Equal(NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN, await RedCode(player, 4));
        await player.Add(RedDice, 1);
        // A number above six is refused before payment, so the red dice is still there.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await RedCode(player, 7));
        Assert.Equal(1, await player.Count(RedDice));

        var first = await Ask<AdventureRollData>(player, ADVENTURE_ROLL, new AdventureRollReqData(3, 1, 0), "one");
        // The repeated key "one" returns the first result. One of three free dice is gone, not
        // two, and the piece has moved once.
        var again = await Ask<AdventureRollData>(player, ADVENTURE_ROLL, new AdventureRollReqData(3, 1, 0), "one");
        Assert.Equal((first.toId, 2), (again.toId, again.freeDice));
        Assert.Equal(first.toId, (await State(player)).coordinateId);
    }

    [Fact]
    public async Task RollsFillTheBoxesOfTheDay()
    {
        var player = await LogIn();
        await player.Add(Dice, 10);
        await player.Add(Coins, 1000 - await player.Count(Coins));
        Assert.Equal(NetWorkErrorCode.BUSINESS_ERROR, await GiftCode(player, 1, isForCoins: false));
        // Only the player's own rolls fill the boxes, so rolls given by events are left out of the
        // five.
        for (var own = 0; own < 5;) own += (await Roll(player)).costType == AdventureRollCost.Event ? 0 : 1;

        var (dice, coins) = (await player.Count(Dice), await player.Count(Coins));
        Assert.Equal(0, await GiftCode(player, 1, isForCoins: false));
        Assert.Equal(NetWorkErrorCode.BUSINESS_ERROR, await GiftCode(player, 1, isForCoins: true));
        Assert.Equal(0, await GiftCode(player, 2, isForCoins: true));
        // The two boxes bring 1 + 3 dice, and only the second takes the 1000 coins. The refused
        // second try on box 1 costs nothing.
        Assert.Equal((dice + 1 + 3, coins - 1000), (await player.Count(Dice), await player.Count(Coins)));

        SkipDays(1);
        Assert.All((await State(player)).allGiftList, gift => Assert.Equal((AdventureGiftStatus.UnExchange, 0), (gift.state, gift.curNum)));
    }

    [Fact]
    public async Task DiceCostLessForVipPlayersAndThePackMoreEachTime()
    {
        var player = await LogIn();
        // The balances are set to be used up exactly: 130 diamonds pay for packs at 60 and 70, and
        // 1080 coins for one dice without the card and one with it.
        await player.Add(Diamonds, 130 - await player.Count(Diamonds));
        await player.Add(Coins, 1080 - await player.Count(Coins));
        await Buy(player, 1);
        var asVip = new AdventureBuyDiceReqData(1, 3, 1);
        // Asking for the lower price does not grant it. Once the month card is bought, the same
        // purchase goes through without asking.
        Assert.Equal(NetWorkErrorCode.ADVENTURE_COIN_NOTENOUGH, await Code(player, ADVENTURE_BUY_DICE, asVip));
        await Purchase(player, MonthCard);
        await Buy(player, 1);
        Assert.Equal((0, 2, 5), (await player.Count(Coins), await player.Count(Dice), (await State(player)).freeDice));

        // The reply names the price of the next pack, so the first purchase at 60 already shows
        // 70. A new day brings back 60.
        Assert.Equal(70, (await Buy(player, 2)).riskTourismComeonPack.buyHcPrice);
        Assert.Equal(80, (await Buy(player, 2)).riskTourismComeonPack.buyHcPrice);
        Assert.Equal((0, 12, 2), (await player.Count(Diamonds), await player.Count(Dice), await player.Count(RedDice)));
        SkipDays(1);
        Assert.Equal(60, (await State(player)).riskTourismComeonPack.buyHcPrice);
    }

    [Fact]
    public async Task TheShopTradesTokensUpToItsLimit()
    {
        var player = await LogIn();
        var dice = (await Ask<AdventureShopData>(player, ADVENTURE_SHOP_QUERY, ask)).itemList[0];
        Assert.Equal((Dice, 150, 3), (dice.goodsId, dice.costItemList[0].itemNum, dice.surplusSum));
        Assert.Equal(NetWorkErrorCode.ADVENTURE_TOKEN_NOTENOUGH, await TradeCode(player, dice.id));
        await player.Add(Tokens, 1000);
        for (var i = 0; i < 3; i++) Assert.Equal(0, await TradeCode(player, dice.id));

        Assert.Equal(NetWorkErrorCode.REACH_MAX_LIMITED, await TradeCode(player, dice.id));
        // Three trades at 150 leave 550 of 1000 tokens; the refused fourth takes none.
        Assert.Equal((550, 3), (await player.Count(Tokens), await player.Count(Dice)));
        SkipDays(1);
        Assert.Equal(0, await TradeCode(player, dice.id));
    }

    [Fact]
    public async Task AWheelThatWasWonCanBeSpunAfterTheRound()
    {
        var player = await LogIn();
        await player.Add(Dice, 300);
        AdventureRollData roll;
        do roll = await Roll(player);
        while (roll.buttonType != TurntableButton.Free);

        var open = await State(player);
        Assert.Equal((1, DiceFloorEventType.TurnTable), (open.coordinateState, open.coordinateType));
        SkipDays(21);
        Assert.Equal(NetWorkErrorCode.ACTEND_ERROR, await Code(player, ADVENTURE_GLOBAL_CONFIG, ask));
        // The round is over and its configuration is refused, but the wheel won earlier still
        // turns. The free spin fills one slot, and the next has to be paid for.
        var spin = await Ask<TurntableDataReceive>(player, WORLD2_TURNTABLE_DATARECEIVE, new ReqTurntableDataReceive { turnTableType = 2 });
        Assert.Equal((TurntableButton.PaidOrVideo, 1), (spin.buttonType, spin.turntableData.Count(slot => slot.isReceive == 1)));

        SkipDays(21);
        // Twice 21 days reach the next round. An unfinished board goes on from the same cell, now
        // with its wheel closed.
        Assert.Equal((0, open.coordinateId), ((await State(player)).coordinateState, (await State(player)).coordinateId));
    }

    /// <summary>
    /// Cells are written as number_kind. The faulty floors lack the closing model cell, open with
    /// another kind than 1, jump to number 86, name the unknown kind 9, place the model before the
    /// end, or are empty.
    /// </summary>
    [Theory]
    [InlineData("1_1|2_2|3_3", true)]
    [InlineData("1_1|2_2", false)]
    [InlineData("1_2|2_1|3_3", false)]
    [InlineData("1_1|86_2|3_3", false)]
    [InlineData("1_1|2_9|3_3", false)]
    [InlineData("1_1|2_3|3_3", false)]
    [InlineData("", false)]
    public void ADamagedFloorClosesTheBoard(string cells, bool isSound)
    {
        List<AdventureConfig_AdventureEventVar> kinds =
        [
            new() { Id = 1, FloorType = 1, FloorVar = "" },
            new() { Id = 2, FloorType = 5, FloorVar = "115_1" },
            new() { Id = 3, FloorType = 7, FloorVar = "8854" },
        ];
        var floor = new AdventureConfig_AdventureMap { EventID = 3, FloorId = 1, FloorSet = cells };
        // Read gives null for a floor it cannot use, and one bad cell is enough for that.
        Assert.Equal(isSound, AdventureFloors.Read(3, [floor], kinds) is not null);
    }

    private static Task<AdventureConfigData> State(TestPlayer player) => Ask<AdventureConfigData>(player, ADVENTURE_GLOBAL_CONFIG, ask);

    private static Task<AdventureRollData> Roll(TestPlayer player) =>
        Ask<AdventureRollData>(player, ADVENTURE_ROLL, new AdventureRollReqData(3, 1, 0));

    /// <summary>
    /// The second value picks the dice: 1 in Roll is the ordinary one, whose number is left at 0,
    /// and 2 is the red one, whose number the player chooses.
    /// </summary>
    private static Task<int> RedCode(TestPlayer player, int number) => Code(player, ADVENTURE_ROLL, new AdventureRollReqData(3, 2, number));

    private static Task<int> GiftCode(TestPlayer player, int id, bool isForCoins) =>
        Code(player, ADVENTURE_GET_DAILY_GIFT, new AdventureDailyGiftReqData(isForCoins ? 2 : 1, 3, id));

    private static Task<int> TradeCode(TestPlayer player, int id) =>
        Code(player, ADVENTURE_SHOP_EXCHANGE, new AdventureShopExchangeReqData(3, id));

    /// <summary>
    /// Type 1 buys a single dice for coins and type 2 the pack for diamonds. The last value stays
    /// 0, so the lower price is never asked for here.
    /// </summary>
    private static Task<AdventureBuyDiceData> Buy(TestPlayer player, int type) =>
        Ask<AdventureBuyDiceData>(player, ADVENTURE_BUY_DICE, new AdventureBuyDiceReqData(type, 3, 0));
}
