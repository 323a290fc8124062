/*
 * Checks products that run for days by letting two players buy the same one, one of them twice,
 * and comparing how many days it ran for each. The clock moves day by day for 80 days, and after
 * each step the product's own check asks the server whether it still runs.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>What runs for some days after its purchase. A new one is a line here.</summary>
public sealed class BoughtTimeTests : DrawTest
{
    private const int RemoveAds = 131, Fund = 1, FundProduct = 109;

    private static readonly Dictionary<int, Func<TestPlayer, DateTimeOffset, Task<bool>>> products = new()
    {
        [MonthCard] = async (player, _) => (await player.Post("checkorder/resource/operation?operation=10003")).code == 0,
        [RemoveAds] = async (player, now) =>
            (await Ask<StoreRemoveAdsData>(player, REMOVEADS_QUERYDATA)).adsExpireTime > now.ToUnixTimeMilliseconds(),
        [FundProduct] = async (player, _) => await Code(player, BUY_SHOPGIFT, new BuyShopGiftReqData { id = Fund }) == 0,
    };

    /// <param name="pause">The days between the purchases.</param>
    [Theory]
    [InlineData(MonthCard, 1)]
    [InlineData(MonthCard, 40)]
    [InlineData(RemoveAds, 1)]
    [InlineData(RemoveAds, 40)]
    [InlineData(FundProduct, 40)]
    public async Task WhoBuysItTwiceHasTwiceAsManyDays(int product, int pause)
    {
        var (once, twice) = (await LogIn("the device of who buys once"), await LogIn("the device of who buys twice"));
        foreach (var player in new[] { once, twice }) Assert.Equal(0, await Purchase(player, product));
        var (daysOfOne, daysOfTwo) = (0, 0);
        for (var day = 1; day <= 80; day++)
        {
            SkipDays(1);
            if (await products[product](once, Clock.Now)) daysOfOne++;
            if (await products[product](twice, Clock.Now)) daysOfTwo++;
            // The second purchase follows the day's checks, so it first counts on the next day.
            if (day == pause) Assert.Equal(0, await Purchase(twice, product));
        }

        // Without this, a product that never ran would pass, since 0 lies between 0 and 1.
        Assert.NotEqual(0, daysOfOne);
        Assert.InRange(daysOfTwo, 2 * daysOfOne, (2 * daysOfOne) + 1);
    }
}
