/*
 * Builds the month card's prices, captions and purchase question on each read, so a panel that
 * refreshes picks up the current language, store prices and card state.
 */
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The prices and captions of the month card, which its card in the store and its panels share.</summary>
internal static class MonthCardOffer
{
    private const int PercentOff = 80;

    public static string Price => PayMgr.Instance.GetPrice(PayProductEnum.MonthCard_Id);

    public static string FullPrice => PayMgr.Instance.GetPrice(PayProductEnum.MonthCardSource_Id);

    public static string RenewalPrice => $"{Price} {Texts.Get(TextId.VipRenew)}";

    /// <summary>
    /// Chinese gets a fixed phrase without a number; other languages join the percentage and the
    /// "today" text.
    /// </summary>
    public static string Discount =>
        IsChinese ? Texts.Get(TextId.VipGreatValue) : Texts.Get(TextId.VipPercentOff, PercentOff) + Texts.Get(TextId.VipToday);

    /// <summary>Null unless the card ends soon.</summary>
    public static string? Reminder => Card.IsReminderBuyMonthCard() ? DaysLeft(TextId.VipEndsSoon) : null;

    private static VipDataManager Card => VipDataManager.Instance;

    /// <summary>
    /// Only whole days count: 2 days and 5 hours give 2, while 23 hours give 0 and so the "ends
    /// today" text, as does an end that has passed.
    /// </summary>
    public static string DaysLeft(int text) =>
        Card.MonthCardLeftDays() is > 0 and var days ? Texts.Get(text, days) : Texts.Get(TextId.VipEndsToday);

    /// <summary>
    /// The purchase starts only on yes; the entry is kept until then, so that it is reported with
    /// the right origin.
    /// </summary>
    public static void AskToBuy(MonthCardEnterType entry) => Panels.ShowDialog(new(Texts.Get(TextId.VipBuyQuestion))
    {
        IsQuestion = true,
        YesText = Texts.Get(TextId.VipGetIt),
        NoText = Texts.Get(TextId.VipNotYet),
        OnYes = () => Card.BuyMonthCard(entry),
    });
}
