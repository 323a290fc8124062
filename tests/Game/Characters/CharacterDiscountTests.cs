/*
 * Checks how CharacterPromotionBuyPanel.DiscountOf turns a price and a full price into tenths paid
 * or percent saved.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterDiscountTests
{
    /// <summary>
    /// Fractions are cut off: 499 of 1200 is 41.6 percent, so 4 tenths paid and 58 percent saved. A
    /// full price of 0 must not throw.
    /// </summary>
    [Theory]
    [InlineData(800, 1000, 8, 20)]
    [InlineData(499, 1200, 4, 58)]
    [InlineData(1500, 1000, 15, 50)]
    [InlineData(100, 0, 0, 100)]
    public void ChineseNamesTheTenthsPaidAndOthersThePercentSaved(int price, int fullPrice, int tenths, int percent) =>
        Assert.Equal(
        (tenths, percent),
        (CharacterPromotionBuyPanel.DiscountOf(price, fullPrice, true), CharacterPromotionBuyPanel.DiscountOf(price, fullPrice, false)));
}
