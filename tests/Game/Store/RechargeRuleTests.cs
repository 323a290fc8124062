using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

public sealed class RechargeRuleTests
{
    [Theory]
    [InlineData(0.99f, 100)]
    [InlineData(4.99f, 500)]
    [InlineData(5f, 502)]
    public void APriceCountsAsTheNextEvenCents(float dollars, int cents) => Assert.Equal(cents, RechargeCents.Of(dollars));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(500, 0.25f)]
    [InlineData(1000, 0.5f)]
    [InlineData(1500, 1)]
    public void TheBarReachesATiersMiddleWithItsThreshold(int total, float filled) =>
        Assert.Equal(filled, RechargeLevelExchange.ProgressOf([500, 1500], total), 3);
}
