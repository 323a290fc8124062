using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>What runs for some days after its purchase. A new one is a line here.</summary>
public sealed class BoughtTimeTests : DrawTest
{
    private const int RemoveAds = 131;

    private static readonly Dictionary<int, (int Days, Func<TestPlayer, DateTimeOffset, Task<bool>> IsRunning)> products = new()
    {
        [MonthCard] = (30, async (player, _) => (await player.Post("checkorder/resource/operation?operation=10003")).code == 0),
        [RemoveAds] = (3, async (player, now) =>
            (await Ask<StoreRemoveAdsData>(player, REMOVEADS_QUERYDATA)).adsExpireTime > now.ToUnixTimeMilliseconds()),
    };

    public static TheoryData<int> Products => [.. products.Keys];

    [Theory]
    [MemberData(nameof(Products))]
    public async Task WhoBuysItAgainBeforeItsEndLosesNoDay(int product)
    {
        var (days, isRunning) = products[product];
        var player = await LogIn();
        await Purchase(player, product);
        SkipDays(1);
        Assert.Equal(0, await Purchase(player, product));

        // Some end with the day and not with its hour.
        SkipDays((2 * days) - 1.5);
        Assert.True(await isRunning(player, Clock.Now));
        SkipDays(1);
        Assert.False(await isRunning(player, Clock.Now));
    }
}
