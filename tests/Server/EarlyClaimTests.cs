/*
 * Checks that claims are refused two seconds before their time and granted when it has come. Each
 * entry of the table holds the wait, the steps that make everything else ready, and the claim,
 * which answers 0 when granted. The theory runs each entry with two players, and a separate test
 * follows one player through several absences.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>What has to wait for its day or hour, although all else is done. A new one is a line here.</summary>
public sealed class EarlyClaimTests : DrawTest
{
    private const int DrawTicket = 109, DrawsOfSecondDay = 6, Fund = 1, FundProduct = 109, DailyOffer = 87;
    /// <summary>
    /// The wait from the start of a test to the next day, which fits a clock that starts at ten in
    /// the morning.
    /// </summary>
    private static readonly TimeSpan midnight = TimeSpan.FromHours(14);

    /// <summary>
    /// A preparation may be the claim itself, as with the island's box, whose first opening starts
    /// the wait for the second.
    /// </summary>
    private static readonly Dictionary<string, (TimeSpan, Func<TestPlayer, Task> Prepare, Func<TestPlayer, Task<int>> Claim)> claims = new()
    {
        ["second day's task"] = (midnight, DrawFiveTimes, player => Code(
            player, SEVEN_SIGN_TASK_REWARD, new SevenSignTaskRewardReqData { taskId = DrawsOfSecondDay })),
        ["month card"] = (midnight, BuyCard, TakeCard),
        ["fund"] = (midnight, player => Purchase(player, FundProduct), player => Code(
            player, BUY_SHOPGIFT, new BuyShopGiftReqData { id = Fund })),
        ["gacha's daily offer"] = (midnight, player => Purchase(player, DailyOffer), TimesBought),
        ["return pack"] = (TimeSpan.FromDays(14), _ => Task.CompletedTask, player => Code(player, SYSTEM_RETURN_GIFT)),
        ["island's box"] = (TimeSpan.FromMinutes(30), OpenBox, OpenBox),
        ["flowers"] = (
            TimeSpan.FromSeconds(8),
            player => Code(player, CIVILIZATIONTREE_OPENONHOOK_CONFIG, new CivilizationTreeReqData(1, 0)),
            player => Code(
                player, CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG, new CivilizationTreeReceiveFruitReqData(1, CTreeReceiveType.Finished, 0, 0))),
    };

    /// <summary>
    /// Only the names are handed to the theory, which looks up the functions itself.
    /// </summary>
    public static TheoryData<string> Claims => [.. claims.Keys];

    [Theory]
    [MemberData(nameof(Claims))]
    public async Task AClaimIsRefusedUntilItsTimeHasCome(string name)
    {
        var (wait, prepare, claim) = claims[name];
        // Two players are prepared at the same moment, so that the refused attempt of one can't
        // affect the claim of the other. For the flowers, one asks after 6 seconds and the other
        // after 8.
        var (early, punctual) = (await Prepare("the device of an early player"), await Prepare("the device of a punctual player"));
        Clock.Now += wait - TimeSpan.FromSeconds(2);
        Assert.NotEqual(0, await Claim(early));
        Clock.Now += TimeSpan.FromSeconds(2);
        Assert.Equal(0, await Claim(punctual));

        async Task<TestPlayer> Prepare(string device)
        {
            var player = await LogIn(device);
            await player.Count(Coins);
            await prepare(player);
            return player;
        }

        async Task<int> Claim(TestPlayer player)
        {
            // Contact before the claim, as a returning player would have.
            await player.Count(Coins);
            return await claim(player);
        }
    }

    [Fact]
    public async Task OneAbsenceBringsOneReturnPack()
    {
        var player = await LogIn();
        // The absence counts from the last contact, not from the last pack. The fourth visit is 14
        // days after the paid one, but only 13 after the third, so it brings nothing.
        foreach (var (days, isPaid) in new[] { (0, false), (20, true), (1, false), (13, false), (14, true) })
        {
            SkipDays(days);
            await player.Count(Coins);
            Assert.Equal(isPaid, await Code(player, SYSTEM_RETURN_GIFT) == 0);
        }
    }

    private static Task<int> OpenBox(TestPlayer player) =>
        Code(player, PETHOME_GET_RANDOM_BOX, new GetPetHomeRadBoxReq(10, GetPetHomeRadBoxReq.Video));

    /// <summary>Its limit is one a day.</summary>
    private static async Task<int> TimesBought(TestPlayer player) =>
        (await Ask<GachaShopData>(player, GACHA_HUNCH_SHOPLIST)).shopList.Single(offer => offer.price == DailyOffer).buyTimes;

    /// <summary>
    /// Today's share is taken at once, so the next one is due only after midnight.
    /// </summary>
    private static async Task BuyCard(TestPlayer player) =>
        Assert.Equal((0, 0), (await Purchase(player, MonthCard), await TakeCard(player)));

    private static async Task<int> TakeCard(TestPlayer player) =>
        (await player.Post("checkorder/resource/operation?operation=10003")).code;

    private static async Task DrawFiveTimes(TestPlayer player)
    {
        await player.Add(DrawTicket, 5);
        for (var draw = 0; draw < 5; draw++)
            Assert.Equal(0, await Code(player, DAILY_GACHA_HUNCH_ITEM, new HunchItemReqData(DrawType.One)));
    }
}
