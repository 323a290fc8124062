/*
 * Checks the numbers behind the gifts for accumulated payments: cents, bar filling, progress
 * notices and the dot on the icon. The rules are called directly with amounts, and each test case
 * gets a PanelStage of its own that is disposed after it.
 */
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

public sealed class RechargeRuleTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The result is the first even number above the price in cents, so 499 becomes 500 but 500
    /// moves on to 502.
    /// </summary>
    [Theory]
    [InlineData(0.99f, 100)]
    [InlineData(4.99f, 500)]
    [InlineData(5f, 502)]
    public void APriceCountsAsTheNextEvenCents(float dollars, int cents) => Assert.Equal(cents, RechargeCents.Of(dollars));

    /// <summary>
    /// Each of the two tiers has half of the bar. A total of 500 reaches the middle of the first
    /// half, 1000 lies midway between the thresholds, and the last threshold fills the bar instead
    /// of stopping at 0.75.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(500, 0.25f)]
    [InlineData(1000, 0.5f)]
    [InlineData(1500, 1)]
    public void TheBarReachesATiersMiddleWithItsThreshold(int total, float filled) =>
        Assert.Equal(filled, RechargeLevelExchange.ProgressOf([500, 1500], total), 3);

    /// <param name="before">The cents that were paid before a purchase.</param>
    /// <param name="after">The cents that are paid then.</param>
    /// <param name="expected">The bars that move.</param>
    [Theory]
    [InlineData(0, 400, "$5.00 from 0 to 80 %")]
    [InlineData(0, 500, "$5.00 from 0 to 100 %")]
    [InlineData(0, 800, "$5.00 from 0 to 100 %, $20.00 from 25 to 40 %")]
    [InlineData(800, 2000, "$20.00 from 40 to 100 %")]
    [InlineData(2000, 2500, "")]
    public void APurchaseIsFollowedByTheProgressThatItMade(int before, int after, string expected)
    {
        // Progress is the total divided by the tier's threshold: 800 cents are 40 % of $20.00,
        // whose bar starts at 25 % because the $5.00 tier ends there.
        var notices = RechargeNotices.For(CumulateRechargeManager.Instance.GetModelDataList(), before, after);
        Assert.Equal(expected, string.Join(", ", notices.Select(notice =>
            $"{notice.Title.Split(' ')[^1]} from {notice.CurrentProgress * 100:0} to {notice.TargetProgress * 100:0} %")));
    }

    [Theory]
    [InlineData(499, false)]
    [InlineData(500, true)]
    public void ADotTellsOfAGiftFromItsThresholdOn(int total, bool hasDot)
    {
        var gifts = CumulateRechargeManager.Instance;
        gifts.ClickCumulateRechargeIcon();
        UserDataManager.Instance.SetInt("CumlRechargeLocalPayNumKey_1", total, KeyStore.Account);
        Assert.Equal(hasDot, gifts.CanShowIconRedPoint());
    }
}
