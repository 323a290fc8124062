/*
 * Moves the server's clock to the edges of rounds, days and terms and checks on which side of an
 * edge a purchase, a claim or a draw falls. A test typically places the clock, acts as a player,
 * moves the clock by days or by a single second and acts again. The journeys share BuyAndTravel,
 * which buys in one time zone and leaves the clock a day later in another. A reply code of 0 means
 * success, and the tests compare other codes as refusals.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>The first and the last moments of rounds, days and terms.</summary>
public sealed class TimeBoundaryTests : DrawTest
{
    /// <summary>
    /// These are product numbers, except GachaTicket, which is a goods number; the fund's product
    /// 109 further down is unrelated to it.
    /// </summary>
    private const int Extension = 118, FestivalCard = 127, GachaTicket = 109, Diamonds60 = 1;

    /// <summary>Days after which all rounds of these tests begin together again.</summary>
    private const int Cycle = 56;

    /// <param name="start">The day of 2024 on which the first round began, from 0.</param>
    /// <param name="days">After which the product is sold anew.</param>
    /// <param name="limit">How often it is sold until then.</param>
    [Theory]
    [InlineData("festival offer", 199, 5, 56, 1)]
    [InlineData("star cards", 221, 10, 14, 3)]
    [InlineData("championship pack", 188, 3, 3, 1)]
    [InlineData("gacha offer", 88, 0, 28, 3)]
    [InlineData("gacha's daily offer", 87, 0, 1, 1)]
    [InlineData("daily gacha offer", 102, 0, 28, 3)]
    public async Task APurchaseInTheFirstMomentCountsForTheTimeThatBegins(string name, int product, int start, int days, int limit)
    {
        // Fifty cycles are 2800 days, so a start of 3 becomes day 2803, which has the same place
        // in rounds of 7, 14, 28 or 56 days.
        Clock.Now = new DateTimeOffset(2024, 1, 1, 0, 0, 0, TimeSpan.Zero).AddDays(start + 50 * Cycle);
        var player = await LogIn();
        // SkipDays runs after each pass, so the second pass stands exactly on the first moment of
        // the next period and succeeds if that moment has renewed the whole limit.
        for (var time = 1; time <= 2; time++, SkipDays(days))
        {
            // The name stands on both sides so that a failure tells which case it was.
            for (var bought = 0; bought < limit; bought++) Assert.Equal((name, 0), (name, await Purchase(player, product)));
            Assert.NotEqual(0, await Purchase(player, product));
        }
    }

    [Fact]
    public async Task TheCelebrationSellsAnExtensionFromItsEndOnForThreeDaysAndItRunsForAWeek()
    {
        Clock.Now = FestivalDay(1);
        var (early, late) = (await LogIn(), await LogIn("the device of a late player"));
        foreach (var player in (TestPlayer[])[early, late]) await MessageWalk.Visit(player);

        Clock.Now = FestivalDay(14);
        // The tuple is evaluated from left to right: the first purchase succeeds and the second
        // one is refused with 250.
        Assert.Equal((0, 250), (await Purchase(early, Extension), await Purchase(early, Extension)));
        Clock.Now = FestivalDay(17);
        // This player has bought no extension yet, so the refusal comes from the date, three days
        // after day 14, and not from an earlier purchase.
        Assert.NotEqual(0, await Purchase(late, Extension));
        // Bought on day 14, the extension ends at midnight of day 21. The one second that is left
        // is told as 1000, so the field counts milliseconds.
        Clock.Now = FestivalDay(21).AddSeconds(-1);
        Assert.Equal(1000, (await Read()).actDelayLeftSec);
        Assert.NotEmpty((await Read()).kitIds);
        Clock.Now += TimeSpan.FromSeconds(1);
        Assert.Empty((await Read()).kitIds);

        Task<AnniversaryConfigData> Read() => Ask<AnniversaryConfigData>(early, ANNIVER2_GLOBAL_CONFIG);
    }

    [Fact]
    public async Task TheFestivalSellsItsCardsUntilTheFirstPageCloses()
    {
        Clock.Now = FestivalDay(14).AddSeconds(-1);
        // Two players are needed, as a refusal of the punctual one's second purchase would prove
        // nothing about the date.
        var (punctual, late) = (await LogIn(), await LogIn("the device of a late player"));
        Assert.Equal(0, await Purchase(punctual, FestivalCard));
        Clock.Now = FestivalDay(14);
        Assert.NotEqual(0, await Purchase(late, FestivalCard));
    }

    [Fact]
    public async Task APurchaseBringsTokensFromTheFirstMomentOfTheFestivalToItsEnd()
    {
        Clock.Now = FestivalDay(0);
        var player = await LogIn();
        await Purchase(player, Diamonds60);
        Clock.Now = FestivalDay(24);
        await Purchase(player, Diamonds60);
        // Two equal purchases leave one token: midnight of day 0 lies inside the festival,
        // midnight of day 24 outside.
        Assert.Equal(1, await CountTokens(player));
    }

    /// <summary>On the first night, and on the last evening, of a round that the journey takes to another date.</summary>
    [Theory]
    [InlineData("Asia/Tokyo", "America/Los_Angeles", 0, 1)]
    [InlineData("America/Los_Angeles", "Asia/Tokyo", 23, 23)]
    public async Task APurchaseStaysInItsRoundOnAJourney(string from, string to, int day, int hour)
    {
        // One o'clock of day 0 in Tokyo is 08:00 of the day before in Los Angeles, ahead of the
        // festival; 23:00 of day 23 in Los Angeles is 16:00 of day 24 in Tokyo, after its end. A
        // date worked out again in the new zone would lose the token.
        var player = await BuyAndTravel(from, to, FestivalDay(day).AddHours(hour));
        Assert.Equal(1, await CountTokens(player));
    }

    [Fact]
    public async Task ATopUpStaysInItsRoundOnAJourney()
    {
        // Twenty rounds of 90 days put this 1800 days after the first start. An hour later in
        // Tokyo it is still the previous day in Los Angeles.
        var start = new DateTimeOffset(2024, 1, 1, 0, 0, 0, TimeSpan.Zero).AddDays(90 * 20);
        var player = await BuyAndTravel("Asia/Tokyo", "America/Los_Angeles", start.AddHours(1));
        var topUps = await Ask<CumulateRechargeGlobalData>(player, CUML_RECHARGE_GLOBLE_CONFIG, new CumulateRechargeQueryReqData(1));
        // The purchase for a dollar counts as 100.
        Assert.Equal(100, topUps.rechargeTaskMap[0].progress);
    }

    /// <summary>Between these time zones the day before the purchase is not over a day later.</summary>
    [Fact]
    public async Task AFundPaysNoDayBeforeItsPurchaseOnAJourney()
    {
        const int fund = 1, fundProduct = 109;
        // These zones are 25 hours apart. 00:30 of day 0 in Kiritimati is 23:30 two dates earlier
        // in Pago Pago, so a day later the local date is still the one before the purchase, and
        // the claim must be refused.
        var player = await BuyAndTravel("Pacific/Kiritimati", "Pacific/Pago_Pago", FestivalDay(0).AddMinutes(30), fundProduct);
        Assert.NotEqual(0, await Code(player, BUY_SHOPGIFT, new BuyShopGiftReqData { id = fund }));
        // Two more days lead to 23:30 of day 1, which is past the date of the purchase.
        SkipDays(2);
        Assert.Equal(0, await Code(player, BUY_SHOPGIFT, new BuyShopGiftReqData { id = fund }));
    }

    [Fact]
    public async Task TheTimeWithoutAdsKeepsItsEndOnAJourney()
    {
        const int withoutAds = 131;
        var player = await BuyAndTravel("America/Los_Angeles", "Asia/Tokyo", FestivalDay(0).AddHours(20), withoutAds);
        // The term is counted from the moment of purchase, and BuyAndTravel has already used up
        // one day of it, hence the 1 taken off. As a Unix time the end doesn't depend on the zone.
        var end = Clock.Now.AddDays(StoreTerms.AdFreeDays - 1).ToUnixTimeMilliseconds();
        Assert.Equal(end, (await Ask<StoreRemoveAdsData>(player, REMOVEADS_QUERYDATA)).adsExpireTime);
    }

    [Fact]
    public async Task APickOfTheTimeGachaEndsAtTheSeventhMidnight()
    {
        var player = await LogIn();
        // One ticket for each draw, so that the second can't fail for want of one.
        await player.Add(GachaTicket, 2);
        await Ask<object>(player, DAILY_TIME_GACHA_DATA_CONFIG);
        Assert.Equal(0, await Code(player, DAILY_TIME_GACHA_PICK_ID, new DailyTimePickIdReqData(2)));
        // Counted from the midnight before the pick: a pick at any hour of the 3rd ends at the
        // midnight that begins the 10th, and this is the second before it.
        Clock.Now = new DateTimeOffset(Clock.Now.Date, TimeSpan.Zero).AddDays(7).AddSeconds(-1);
        Assert.Equal(0, await Draw());
        Clock.Now += TimeSpan.FromSeconds(1);
        Assert.Equal(NetWorkErrorCode.TIME_UP_CLOSURE_ERROR, await Draw());

        Task<int> Draw() => Code(player, DAILY_TIME_GACHA_HUNCH_ITEM, new HunchItemReqData(DrawType.One));
    }

    /// <summary>Summer time ends on the seventh.</summary>
    [Fact]
    public async Task AMonthCardRunsForThirtyWholeDays()
    {
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("America/Los_Angeles");
        // Thirty times 24 hours from here end at 23:30 on 30 November, since the clocks go back an
        // hour in between. The card must still pay at 23:59:59, so it has to count dates and not
        // hours.
        Clock.Now = new(2027, 11, 1, 0, 30, 0, TimeSpan.FromHours(-7));
        var player = await LogIn();
        await Purchase(player, MonthCard);
        Clock.Now = new(2027, 11, 30, 23, 59, 59, TimeSpan.FromHours(-8));
        Assert.Equal(0, await TakeCard(player));
        Clock.Now += TimeSpan.FromSeconds(1);
        Assert.Equal(NetWorkErrorCode.BUSINESS_ERROR, await TakeCard(player));
    }

    [Fact]
    public async Task AClockThatGoesBackAndForthBringsNoMoreThanTheCardsDays()
    {
        var player = await LogIn();
        await Purchase(player, MonthCard);
        // The day is raised before SkipDays reads it, so the clock goes forth, back, forth and so
        // on between two dates. Each change of date pays again, but the thirty payments use up the
        // card.
        for (var day = 0; day < 30; day++, SkipDays(day % 2 == 0 ? -1 : 1)) Assert.Equal(0, await TakeCard(player));
        Assert.Equal(NetWorkErrorCode.VIP_REWARD_FAIL, await TakeCard(player));
        Assert.Equal(30 * MonthCardTerms.DailyDiamonds, await player.Count(Diamonds));
    }

    /// <summary>Buys something at a local time, for a dollar if not told otherwise, and is elsewhere a day later.</summary>
    private async Task<TestPlayer> BuyAndTravel(string from, string to, DateTimeOffset localTime, int product = Diamonds60)
    {
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(from);
        // The argument carries local wall time with an offset of zero; taking off the zone's
        // offset gives the real moment, so 23:00 in Los Angeles becomes 07:00 UTC of the next day.
        Clock.Now = localTime - Clock.Zone.GetUtcOffset(localTime);
        var player = await LogIn();
        Assert.Equal(0, await Purchase(player, product));
        // The zone changes after the purchase, so that the server has stored it under the old
        // zone's date.
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(to);
        SkipDays(1);
        return player;
    }

    /// <summary>Midnight of a day of the festival and the celebration, which begin together; 0 is their first.</summary>
    private static DateTimeOffset FestivalDay(int day) => new DateTimeOffset(2024, 1, 6, 0, 0, 0, TimeSpan.Zero).AddDays(40 * Cycle + day);

    private static async Task<int> CountTokens(TestPlayer player)
    {
        // One activity is asked for, so its state is the first entry of the reply.
        var request = new OverAllActivityOpenStateReqData { actList = [new(14, (int)ActivityOpenStateType.Festival)] };
        var states = await Ask<List<OverAllActivityOpenStateRetDataConfig>>(player, ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, request);
        return states[0].festival!.totalToken;
    }

    private static async Task<int> TakeCard(TestPlayer player) =>
        (await player.Post("checkorder/resource/operation?operation=10003")).code;
}
