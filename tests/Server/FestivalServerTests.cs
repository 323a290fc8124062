/*
 * Takes a player through a festival and checks its gifts, bags, cards, offers and tasks by the
 * codes and stocks that follow. The constructor puts the clock on the first morning, and the tests
 * move it on: after 25 days the festival is over, and after 56 the next one runs. Small helpers
 * wrap one message each. Most tests share the pattern of adding goods, sending a claim and
 * counting what is left, and tuples rely on being evaluated from left to right.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class FestivalServerTests : DrawTest
{
    private const int Id = 14, Tips = 3, HomeTokens = 12, Tickets = 109, Box = 1010, Plan = 3143, Pieces = 304, Notes = 701;
    /// <summary>
    /// Products for Purchase, unlike the goods above, which are counted in the player's stock.
    /// </summary>
    private const int SmallBox = 156, GreatCard = 127, Offer = 199;
    private const int Dragon = 4192, RiverBoat = 4193;

    /// <summary>The first morning of a festival.</summary>
    public FestivalServerTests() => Clock.Now = new DateTimeOffset(2024, 1, 6, 10, 0, 0, TimeSpan.Zero).AddDays(56 * 40);

    [Fact]
    public async Task DailyGiftsCountTheDaysOnWhichThePlayerCame()
    {
        var player = await LogIn();
        Assert.Equal([1], Reached((await Read(player)).totalLoginTaskList));
        SkipDays(3);
        // Four days have begun but the player came on two of them, so only two gifts are reached.
        Assert.Equal([1, 2], Reached((await Read(player)).totalLoginTaskList));

        var claim = await Claim(player, FestivalTaskKind.Login);
        Assert.Equal([(Coins, 300), (Tips, 1)], claim.data!.taskRewardList.Select(reward => (reward.typeId, reward.typeValue)));
        // The second claim is refused, and the coins stay at 300.
        Assert.Equal((309, 300), ((await Claim(player, FestivalTaskKind.Login)).code, await player.Count(Coins)));
    }

    [Fact]
    public async Task BagsOpenInTurnAndTakeTheirPriceOnce()
    {
        var player = await LogIn();
        // The second bag is refused before the first is open; the first is free but opens only
        // once; then the second is refused for lack of coins.
        Assert.Equal((73, 0, 266, 347), (await Open(player, 2), await Open(player, 1), await Open(player, 1), await Open(player, 2)));
        await player.Add(Coins, 5000);
        await player.Add(Diamonds, 59);
        for (var bag = 2; bag <= 7; bag++) Assert.Equal(0, await Open(player, bag));
        // The first bag gave 200 coins, which makes 5200 with the 5000 added. Bags 2 to 7 take
        // 3500 of them, and the eighth is refused because one diamond is missing.
        Assert.Equal((348, 5200 - 3500), (await Open(player, 8), await player.Count(Coins)));

        await player.Add(Diamonds, 1);
        await player.Add(Plan, 1);
        // The plan owned beforehand stays a single one, and the tokens stand at 500.
        Assert.Equal((0, 1, 500), (await Open(player, 8), await player.Count(Plan), await player.Count(HomeTokens)));
    }

    [Fact]
    public async Task WhoCouldNotKeepTheGoodsKeepsThePrice()
    {
        var player = await LogIn();
        await Open(player, 1);
        await player.Add(Coins, 500);
        // A full stock of notes leaves no room for the second bag's contents, just as the full
        // stock of pieces blocks the choice from the box below.
        await player.Add(Notes, GoodsLedger.Most);
        await player.Add(Box, 1);
        await player.Add(Pieces, GoodsLedger.Most);
        await Open(player, 2);
        await Choose(player, 12);
        // The coins are the 200 from the first bag and the 500 added, so neither the bag's price
        // nor the box was taken.
        Assert.Equal((700, 1), (await player.Count(Coins), await player.Count(Box)));
    }

    [Fact]
    public async Task APaidBagIsClaimedWithoutPayingAgainAlsoByTheEndOfTheFestival()
    {
        var player = await LogIn();
        // The product can't be bought before its bag is next in turn.
        Assert.NotEqual(0, await Purchase(player, SmallBox));
        await player.Add(Coins, 5000);
        await player.Add(Diamonds, 60);
        for (var bag = 1; bag <= 9; bag++) Assert.Equal(0, await Open(player, bag));

        Assert.Equal((73, 0), (await Open(player, 10), await Purchase(player, SmallBox)));
        Assert.NotEqual(0, await Purchase(player, SmallBox));
        // The list starts at zero, so this is bag 10: paid for, but not yet opened.
        Assert.Equal(SpringGiftState.CanGet, (await Read(player)).springGifts[9].state);

        SkipDays(25);
        // Asking for the event's state after its end hands out what was paid for and not claimed.
        Assert.Contains((await Describe(player)).changeItemList, item => (item.itemId, item.itemNum) == (Box, 1));
        Assert.Equal(1, await player.Count(Box));
    }

    [Fact]
    public async Task SpentDiamondsWinBothModelsAndAnOwnedOneBecomesACrystal()
    {
        var player = await LogIn();
        await player.Add(Diamonds, 500);
        await Read(player);
        await Spend(player, 70);
        var first = await Claim(player, FestivalTaskKind.Diamond);
        // A second number of 0 means that the model was given as it is and not exchanged for
        // something else.
        Assert.Equal([(2, 0), (RiverBoat, 0)], first.data!.taskRewardList.Select(reward => (reward.typeId, reward.typeIdToId)));

        await Spend(player, 100);
        await Claim(player, FestivalTaskKind.Diamond);
        SkipDays(56);
        await Read(player);
        await Spend(player, 60);
        var next = (await Claim(player, FestivalTaskKind.Diamond)).data!;
        // The next festival offers a model already owned, so a replacement is named here. The won
        // models are remembered across festivals, while the spent diamonds start again at zero and
        // show only the last 60.
        Assert.True(next.taskRewardList[1].typeIdToId > 800);
        Assert.Equal([RiverBoat, Dragon], next.wonRewards.Select(reward => reward.typeId));
        Assert.Equal(60, next.diamondCostTotal);
    }

    [Fact]
    public async Task AGainThatIsTakenBackWasNeverSpent()
    {
        var player = await LogIn();
        await Read(player);
        await player.Add(Diamonds, 500, uuid: "unheard");
        // Reporting the gain as unanswered takes it back. The stock falls by 500, but that must
        // not count as spending.
        await player.Send<object>(PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData { unansweredList = [new("unheard")] });
        Assert.Equal((0, 0), (await player.Count(Diamonds), (await Read(player)).diamondCostTotal));
    }

    [Fact]
    public async Task ACardPaysAtOnceAndThenEveryDayAlsoAfterTheFestival()
    {
        var player = await LogIn();
        Assert.Equal((0, 300), (await Purchase(player, GreatCard), await player.Count(Diamonds)));
        Assert.Equal(300, (await Read(player)).giftType[0].accumulativeDiamond);
        Assert.NotEqual(0, await Purchase(player, GreatCard));
        // The purchase already included today's share, and card 1 was never bought.
        Assert.Equal((228, 251), (await ClaimCard(player, 4), await ClaimCard(player, 1)));

        SkipDays(20);
        // The days without a claim are not lost: the card still pays six times, although the
        // festival ends meanwhile.
        for (var day = 0; day < 6; day++, SkipDays(1)) Assert.Equal(0, await ClaimCard(player, 4));
        // The 300 diamonds of the purchase and six times 60.
        Assert.Equal((228, 660), (await ClaimCard(player, 4), await player.Count(Diamonds)));
        var state = await player.Send<FestivalConfigData>(FESTIVAL_GLOBAL_CONFIG, new RequestGlobalCfgReq(Id, []));
        Assert.Equal((136, GiftPackList.AllReceived), (state.code, state.data!.giftType[0].type));

        Assert.NotEqual(0, await Purchase(player, GreatCard));
        // 26 days have passed, so this reaches the start of the next festival, where the card is
        // sold again.
        SkipDays(56 - 26);
        Assert.Equal(0, await Purchase(player, GreatCard));
    }

    [Fact]
    public async Task MoneyGivesTokensForEachDollarBegun()
    {
        var player = await LogIn();
        await Purchase(player, Offer);
        var state = await Read(player);
        Assert.Equal((5, 0), (state.totalToken, state.surplusSumList.Find(offer => offer.id == 2)!.surplusSum));
        // The offer's remaining number is 0, so it can't be bought a second time.
        Assert.NotEqual(0, await Purchase(player, Offer));

        var claim = await Claim(player, FestivalTaskKind.Token);
        Assert.Equal([FestivalRewardType.Goods, FestivalRewardType.Head], claim.data!.taskRewardList.Select(reward => reward.rewardType));
    }

    [Fact]
    public async Task TheEndTellsNothingThatThePlayerHadBefore()
    {
        var player = await LogIn();
        await Purchase(player, Offer);
        await Claim(player, FestivalTaskKind.Token);
        SkipDays(25);
        // The head was already claimed with the tokens, so the payout at the end must not name it
        // again.
        Assert.DoesNotContain((await Describe(player)).payout, reward => reward.rewardType == FestivalRewardType.Head);
    }

    [Fact]
    public async Task AnOfferForDiamondsIsSoldTwiceADay()
    {
        var player = await LogIn();
        await player.Add(Diamonds, 70);
        Task<int> Buy() => Code(player, FESTIVAL_BUY_SALE_GIFT, new BuySpringSaleGiftReq(3));
        Assert.Equal((0, 0, 228), (await Buy(), await Buy(), await Buy()));
        SkipDays(1);
        // The new day lifts the limit of two, but at 30 diamonds each only 10 of the 70 are left.
        Assert.Equal((18, 10), (await Buy(), await player.Count(Diamonds)));
        SkipDays(30);
        Assert.Equal(257, await Buy());
    }

    [Fact]
    public async Task ABoxGivesOneOfItsChoices()
    {
        var player = await LogIn();
        Assert.Equal(228, await Choose(player, 12));
        await player.Add(Box, 1);
        // No choice, two choices and an unknown one are refused alike. The box must survive them,
        // since the next line still opens it.
        Assert.Equal((301, 301, 301), (await Choose(player), await Choose(player, 11, 12), await Choose(player, 1)));
        Assert.Equal((0, 5, 0), (await Choose(player, 12), await player.Count(Pieces), await player.Count(Box)));
    }

    [Fact]
    public async Task ATaskIsJudgedByWhatTheServerKnowsOfTheCharacter()
    {
        var player = await LogIn();
        var tasks = (await Read(player)).springTaskList;
        Assert.Equal(5, tasks.Count);
        Task<int> ClaimTask(int id) => Code(player, FESTIVAL_COLLECT_TASK_REWARD, new SpringCollectTaskRewardReqData(Id, id));
        Assert.All(tasks, task => Assert.Equal(FestivalTaskStatus.UnExchange, task.status));
        // A new player has not fulfilled the task, so claiming it is refused although the request
        // names a valid id.
        Assert.Equal(309, await ClaimTask(tasks[0].taskId));
    }

    /// <summary>
    /// Only targets that can be claimed now are listed, so one already claimed would be missing.
    /// </summary>
    private static List<int> Reached(List<SpringTaskData> targets) =>
        [.. targets.Where(target => target.taskStatus == FestivalTaskStatus.CanExchange).Select(target => target.id)];

    private static Task<FestivalConfigData> Read(TestPlayer player) =>
        Ask<FestivalConfigData>(player, FESTIVAL_GLOBAL_CONFIG, new RequestGlobalCfgReq(Id, []));

    /// <summary>Buys ad tickets, which cost ten diamonds each.</summary>
    private static Task Spend(TestPlayer player, int diamonds) =>
        Ask<object>(player, BUY_ADS_ITEM, new BuyAdTicketReqData { num = diamonds / 10 });

    private static Task<int> Choose(TestPlayer player, params List<int> choices) =>
        Code(player, FESTIVAL_GET_OPEN_BOX, new ReceiveAutoBoxReq(Id, choices, Box));

    private static Task<int> Open(TestPlayer player, int bag) => Code(player, FESTIVAL_UNLOCK_GIFT, new ReqUnlockGift(Id, bag));

    private static Task<int> ClaimCard(TestPlayer player, int card) => Code(player, FESTIVAL_RECEIVE_GIFT, new ReceiveGiftReq([card], Id));

    /// <summary>
    /// Asks for all reached rewards of a kind at once. The whole answer is returned, so that tests
    /// can also read the code of a refusal.
    /// </summary>
    private static Task<MessageDataTemplate<ReceiveTaskRewardData>> Claim(TestPlayer player, FestivalTaskKind kind) =>
        player.Send<ReceiveTaskRewardData>(FESTIVAL_GET_TASK_REWARD, new ReceiveTaskRewardReq(0, Id, ReceiveTaskRewardReq.All, kind));

    /// <summary>
    /// Past the end of the festival this question also triggers the payout, so stocks should be
    /// counted after it.
    /// </summary>
    private static async Task<OverAllActivityOpenStateRetDataConfig> Describe(TestPlayer player) =>
        (await Ask<List<OverAllActivityOpenStateRetDataConfig>>(player, ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG,
            new OverAllActivityOpenStateReqData { actList = [new(Id, (int)ActivityOpenStateType.Festival)] }))[0];
}
