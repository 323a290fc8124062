/*
 * Plays the combo event through its messages and checks stocks, prices and error codes after each
 * step. A run has a fixed order: one message draws the models, the next enters with a ticket, the
 * third hands in the result and is paid in likes, hearts and stars, and the last takes or declines
 * the gift. Play goes through these steps, while tests about a single step send the messages
 * themselves. Own sets a stock to an exact number in between, and Short cuts the event's answer
 * down to the five numbers that are compared. After four runs the collected items can be exchanged
 * for a model.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class ComboServerTests : DrawTest
{
    /// <summary>
    /// The first three are goods in the player's stock, whereas WholeKit is a product for Purchase.
    /// </summary>
    private const int Stars = 2000, Hearts = 2001, Likes = 2002, WholeKit = 246;
    private const int FirstModel = 8319, FinishModel = 1;

    private static readonly CombosPopReqData ask = new(25);

    /// <summary>
    /// Whole periods of 42 days keep the clock inside an open round. The tests below rely on the
    /// round being over 21 days later and the next one being open after 42.
    /// </summary>
    public ComboServerTests() => Clock.Now = new DateTimeOffset(2024, 2, 6, 10, 0, 0, TimeSpan.Zero).AddDays(42 * 20);

    [Fact]
    public async Task FourRunsAndTheirItemsGiveAModel()
    {
        var player = await LogIn();
        Assert.Equal((FirstModel, 1, 2, 2, 1), Short(await State(player)));
        // Two runs use up the free tickets. The other two are paid from the diamonds that Play
        // provides, so one purchase of a ticket is left afterwards.
        for (var run = 0; run < 4; run++) await Play(player, new() { excellentNum = 15, stirUpExcellentNum = 15 });

        var ready = await State(player);
        Assert.Equal((CombosExchangeStatus.Ready, 0, 1), (ready.levelExchangeStatus, ready.freeTicketTimes, ready.diamondBuyLeftTimes));
        // Each run has 30 placements and brings 60 likes, 15 hearts and 7 stars; this is four
        // times as much.
        Assert.Equal((240, 60, 28), (ready.curLike, ready.curHeart, ready.curStar));
        // A model that is ready has to be exchanged before another run can be entered.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await EnterCode(player));

        var next = await Ask<CombosPopGlobalData>(player, COMBOSPOP_EXCHANGELEVEL_CONFIG, ask);
        Assert.Equal((FirstModel + 1, 2, 2, 0, 1), Short(next));
        // The exchange takes 100 likes, 16 hearts and 16 stars and leaves the rest for the second
        // model. The prices in the tests below follow from these three numbers.
        Assert.Equal((140, 44, 12), (next.curLike, next.curHeart, next.curStar));
    }

    [Fact]
    public async Task EachRunBringsOtherModelsThanTheLastOnes()
    {
        var player = await LogIn();
        await Own(player, Diamonds, 500);
        var built = new List<int>();
        for (var run = 0; run < 4; run++)
        {
            var drawn = await Ask<CombosPopChallengesData>(player, COMBOSPOP_CHALLENGES_CONFIG, ask);
            Assert.Equal(0, await Code(player, COMBOSPOP_CHANGETICKET_CONFIG, ask));
            await Ask<CombosPopResultsSyncData>(player, COMBOSPOP_RESULTSSYNC_CONFIG, new CombosPopResultsReqData());
            await TakeGift(player, CombosGiftType.None);
            // Collected over the runs, because the report below leaves out each model drawn so
            // far. These are then the only ones up to 200 not reported as finished, and still the
            // next run must not draw them again.
            built.AddRange(drawn.challengesLevelList!);

            // Everything else is built elsewhere meanwhile.
            await Ask<object>(player, TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(
                0, FinishModel, 0, 1, 0, 0, [.. Enumerable.Range(1, 200).Except(built)]));
        }

        // Four runs with three models each, none of them twice.
        Assert.Equal(12, built.Distinct().Count());
    }

    [Fact]
    public async Task AnEntryTakesOneResultWithNoMorePlacementsThanPieces()
    {
        var player = await LogIn();
        var cheat = new CombosPopResultsReqData { excellentNum = 9999, stirUpSuperNum = -5 };
        // A result is refused as long as no run has been entered.
        Assert.Equal(NetWorkErrorCode.COMBOS_NOTCHALLENGETIMES, await Code(player, COMBOSPOP_RESULTSSYNC_CONFIG, cheat));

        await Ask<CombosPopChallengesData>(player, COMBOSPOP_CHALLENGES_CONFIG, ask);
        await Ask<CombosPopChangeTicketData>(player, COMBOSPOP_CHANGETICKET_CONFIG, ask);
        var first = await Ask<CombosPopResultsSyncData>(player, COMBOSPOP_RESULTSSYNC_CONFIG, cheat);
        var likes = await player.Count(Likes);
        // A piece is worth two likes, so the 9999 claimed placements are cut to the pieces of the
        // drawn models, which are between 36 and 60.
        Assert.InRange(likes, 2 * 36, 2 * 60);

        // Sending the result again repeats the first answer, and the likes stay as they were.
        var again = await Ask<CombosPopResultsSyncData>(player, COMBOSPOP_RESULTSSYNC_CONFIG, cheat);
        Assert.Equal((first.score, likes), (again.score, await player.Count(Likes)));
    }

    [Fact]
    public async Task AnEntryWithoutAResultIsStillGood()
    {
        var player = await LogIn();
        // The tuple is evaluated from left to right, so the state is read after the entry. Two
        // entries leave both free tickets untouched, since only the result below spends one.
        Assert.Equal((0, 2), (await EnterCode(player), (await State(player)).freeTicketTimes));
        Assert.Equal((0, 2), (await EnterCode(player), (await State(player)).freeTicketTimes));
        await Ask<CombosPopResultsSyncData>(player, COMBOSPOP_RESULTSSYNC_CONFIG, new CombosPopResultsReqData());
        Assert.Equal(1, (await State(player)).freeTicketTimes);
    }

    /// <summary>
    /// The month card makes the gift half as large again, rounded down: 15 hearts become 22, and 7
    /// stars become 10.
    /// </summary>
    [Theory]
    [InlineData(false, 30, 15, 7)]
    [InlineData(true, 45, 22, 10)]
    public async Task AGiftAddsHalfAsManyForItsPriceOnce(bool hasCard, int likes, int hearts, int stars)
    {
        var player = await LogIn();
        if (hasCard) await Purchase(player, MonthCard);
        var result = await Play(player, new() { superNum = 20, stirUpGreatNum = 10 }, isGiftOpen: true);
        Assert.Equal((5500, CombosGiftType.Coins, 800), (result.score, result.giftData.giftType, result.giftData.giftPriceVal));
        // One coin less than the price. The refusal must not use up the gift, which is bought
        // right after with 900 coins.
        await Own(player, Coins, 799);
        Assert.Equal(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, (await TakeGift(player, CombosGiftType.Coins)).code);

        await Own(player, Coins, 900);
        var gift = await TakeGift(player, CombosGiftType.Coins);
        Assert.Equal((0, 100, likes, hearts, stars), (gift.code, gift.coin, gift.like, gift.heart, gift.star));
        Assert.Equal(NetWorkErrorCode.COMBOS_QIRIGIFT_ERROR, (await TakeGift(player, CombosGiftType.Coins)).code);
    }

    /// <summary>
    /// A model costs 100 likes, 16 hearts and 16 stars. Four missing hearts cost 20, or nothing if
    /// 30 likes are to spare. Two spare hearts make up for seven missing likes, but with only one
    /// the full 7 is asked. Three missing stars alone cost 900; if hearts are missing as well, the
    /// spare likes don't help, and both together cost 35.
    /// </summary>
    [Theory]
    [InlineData(100, 12, 16, CombosExchangeStatus.LacksItems, 20)]
    [InlineData(130, 12, 16, CombosExchangeStatus.Ready, 0)]
    [InlineData(93, 18, 16, CombosExchangeStatus.Ready, 0)]
    [InlineData(93, 17, 16, CombosExchangeStatus.LacksItems, 7)]
    [InlineData(100, 16, 13, CombosExchangeStatus.LacksStars, 900)]
    [InlineData(130, 12, 13, CombosExchangeStatus.LacksItems, 35)]
    public async Task WhatIsMissingIsTradedOrSold(int likes, int hearts, int stars, CombosExchangeStatus status, int price)
    {
        var player = await LogIn();
        // The runs only make the model due. What they earned is overwritten by the exact stocks
        // below.
        for (var run = 0; run < 4; run++) await Play(player, new());
        await Own(player, Likes, likes);
        await Own(player, Hearts, hearts);
        await Own(player, Stars, stars);
        await Own(player, Coins, 1000);

        var state = await State(player);
        Assert.Equal((status, price), (state.levelExchangeStatus, state.moneyBuyPropsList.Sum(part => part.rewardNum)));
        if (price > 0)
        {
            // The status decides the currency, so it is taken from the offer instead of being
            // fixed here.
            var currency = state.moneyBuyPropsList[0].rewardType;
            await Ask<CombosPopGlobalData>(player, COMBOSPOP_BUYPOPITEMS_CONFIG, new CombosPopBuyPopsReqData(25, currency, []));
        }

        var next = await Ask<CombosPopGlobalData>(player, COMBOSPOP_EXCHANGELEVEL_CONFIG, ask);
        Assert.Equal([FirstModel], next.unlockLevelId);
        // Trading spare items must not push any stock below zero.
        Assert.True(next is { curLike: >= 0, curHeart: >= 0, curStar: >= 0 });
    }

    [Fact]
    public async Task WhatIsMissingIsSoldOnlyForItsWholePrice()
    {
        var player = await LogIn();
        // A ticket can't be used before models have been drawn.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Code(player, COMBOSPOP_CHANGETICKET_CONFIG, ask));
        Assert.Equal((NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, 0), (
            await Code(player, COMBOSPOP_AD_GETSTAR, new CombosPopAdGetStarReqData(25, 1)), await player.Count(Stars)));
        for (var run = 0; run < 4; run++) await Play(player, new());
        // Three stars are missing, which cost 900 coins as above, so the player is one coin short
        // and must still have 13 stars.
        foreach (var (goods, count) in new[] { (Likes, 100), (Hearts, 16), (Stars, 13), (Coins, 899) }) await Own(player, goods, count);
        Assert.Equal((NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, 13), (await Code(player, COMBOSPOP_BUYPOPITEMS_CONFIG,
            new CombosPopBuyPopsReqData(25, 2, [])), await player.Count(Stars)));
    }

    [Fact]
    public async Task ARunOutlastsItsRoundButNothingElseDoes()
    {
        var player = await LogIn();
        await Ask<CombosPopChallengesData>(player, COMBOSPOP_CHALLENGES_CONFIG, ask);
        await Ask<CombosPopChangeTicketData>(player, COMBOSPOP_CHANGETICKET_CONFIG, ask);
        SkipDays(21);
        Assert.Equal(NetWorkErrorCode.ACTEND_ERROR, await Code(player, COMBOSPOP_GLOBAL_CONFIG, ask));
        // The round has ended and its state is refused, yet the run entered in time still takes
        // its result and its gift.
        await Ask<CombosPopResultsSyncData>(player, COMBOSPOP_RESULTSSYNC_CONFIG, new CombosPopResultsReqData { superNum = 8 });
        Assert.Equal(8, (await TakeGift(player, CombosGiftType.None)).like);

        SkipDays(21);
        // The new round starts with the first model and both free tickets, but the late run
        // counts: the last number is 2 instead of 1.
        Assert.Equal((FirstModel, 1, 2, 2, 2), Short(await State(player)));
    }

    [Fact]
    public async Task TheBoughtKitTurnsWhatIsLeftIntoCoins()
    {
        var player = await LogIn();
        await Own(player, Likes, 10);
        await Own(player, Stars, 2);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Code(player, COMBOSPOP_EXCHANGECOIN_CONFIG, ask));

        await Purchase(player, WholeKit);
        // Counted after the purchase, so that the 150 coins can only come from the 10 likes and 2
        // stars left over.
        var coins = await player.Count(Coins);
        var state = await Ask<CombosPopGlobalData>(player, COMBOSPOP_EXCHANGECOIN_CONFIG, ask);
        Assert.Equal((2, 0, coins + 150), (state.unlockLevelId.Count, state.curLike + state.curStar, state.coin));
    }

    [Fact]
    public async Task TheNextKitIsSoldByAProductOfItsOwn()
    {
        const int NextKit = 233, NextModel = 7917;
        var player = await LogIn();
        await Purchase(player, WholeKit);
        foreach (var model in new[] { "GameHall", "ClawMachine" }) await player.Store($"NeonArcade{model}unlockBase", "1");
        SkipDays(42);
        // With the first kit owned, the next round offers another one and starts at its first
        // model.
        Assert.Equal((NextModel, 1, 2, 2, 1), Short(await State(player)));

        await Purchase(player, NextKit);
        Assert.Equal(2, (await State(player)).unlockLevelId.Count);
    }

    private static (int Level, int Number, int Of, int Free, int Run) Short(CombosPopGlobalData state) =>
        (state.levelId, state.levelNo, state.maxLevelNo, state.freeTicketTimes, state.challengesProgres);

    private static Task<CombosPopGlobalData> State(TestPlayer player) => Ask<CombosPopGlobalData>(player, COMBOSPOP_GLOBAL_CONFIG, ask);

    /// <summary>
    /// Adds the difference to the present stock, which is negative when the player has more than
    /// wanted.
    /// </summary>
    private static async Task Own(TestPlayer player, int goods, int count) =>
        await player.Add(goods, count - await player.Count(goods));

    /// <summary>
    /// Answers the ticket's code only. The draw has to come first, but its own code is ignored, so
    /// a refusal shows up in the second message.
    /// </summary>
    private static async Task<int> EnterCode(TestPlayer player)
    {
        await Code(player, COMBOSPOP_CHALLENGES_CONFIG, ask);
        return await Code(player, COMBOSPOP_CHANGETICKET_CONFIG, ask);
    }

    private static Task<CombosPopGetGiftBagData> TakeGift(TestPlayer player, CombosGiftType type) =>
        Ask<CombosPopGetGiftBagData>(player, COMBOSPOP_GETGIFTBAG_CONFIG, new CombosPopGetGiftBagReqData(25, type));

    /// <summary>
    /// The stock of diamonds is set to 100 before each entry, so that runs beyond the free tickets
    /// can be paid. With isGiftOpen the gift is left for the caller to take.
    /// </summary>
    private static async Task<CombosPopResultsSyncData> Play(TestPlayer player, CombosPopResultsReqData placed, bool isGiftOpen = false)
    {
        await Own(player, Diamonds, 100);
        Assert.Equal(0, await EnterCode(player));
        var result = await Ask<CombosPopResultsSyncData>(player, COMBOSPOP_RESULTSSYNC_CONFIG, placed);
        if (!isGiftOpen) await TakeGift(player, CombosGiftType.None);
        return result;
    }
}
