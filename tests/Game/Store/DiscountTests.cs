/*
 * Checks that discounts are worded in the way of the chosen language, both on the general badge
 * and on the month card.
 */
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Store;

public sealed class DiscountTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// English names what is taken off: 100 - 20 gives 80%. Chinese names the tenths still paid: 20
    /// percent is 2 and 45 percent is 4.5.
    /// </summary>
    [Theory]
    [InlineData(LanguageType.English, 20, "80% off")]
    [InlineData(LanguageType.ChineseSimplified, 20, "2折")]
    [InlineData(LanguageType.ChineseTraditional, 20, "2折")]
    [InlineData(LanguageType.ChineseTraditional, 45, "4.5折")]
    public void ChineseCountsTheTenthsThatAreStillPaid(LanguageType language, int percentPaid, string badge)
    {
        // Chosen first, because Badge is given only the percentage and takes the language from the
        // manager.
        LanguageManager.Instance.ChooseLanguage(language);
        Assert.Equal(badge, Discounts.Badge(percentPaid));
    }

    [Theory]
    [InlineData(LanguageType.English, "80% off today")]
    [InlineData(LanguageType.ChineseSimplified, "超值特惠")]
    public void TheMonthCardPraisesItsPriceInTheWayOfTheLanguage(LanguageType language, string badge)
    {
        LanguageManager.Instance.ChooseLanguage(language);
        Assert.Equal(badge, MonthCardOffer.Discount);
    }
}
