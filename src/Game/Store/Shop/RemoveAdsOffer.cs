/*
 * Decides whether to offer ad removal, and whether as the lasting or the limited offer. TryShow
 * first rules out players who do not see ads, then picks the rule that applies today from two
 * configurations, compares the ads watched today with that rule's count, and shows a panel.
 * StoreManager holds the counts, what has been shown, and the hours for which the limited offer
 * runs. The result tells whether something was shown.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Decides when a player who sees many ads is offered to be rid of them, for ever or for a time.</summary>
internal static class RemoveAdsOffer
{
    /// <summary>
    /// Condition types 5, 6 and 7 say what the value paired with them means: the parity of the day,
    /// or the ads needed before the first or a further offer of the day.
    /// </summary>
    private const int DayParity = 5;
    private const int AdsBeforeFirstOffer = 6;
    private const int AdsBeforeFurtherOffer = 7;
    private const int OddDays = 1;
    private const int EvenDays = 2;
    private const int AdsWithoutRule = 6;

    private static StoreManager Store => StoreManager.Instance;

    private static bool SeesAds => !Channel.IsHardCodeChannel()
        && AdUserManager.Instance.GetAdUserType() == AdUserType.IAA
        && !PlayerData.IsShieldInterstitial();

    /// <summary>
    /// Before its first showing the limited offer counts as open; after that it stays open for
    /// OfferHours.
    /// </summary>
    private static bool IsLimitedOfferOpen => !Store.IsLimitedRemoveAdPanelHadShown() || Store.IsLimitedRemoveAdValid(Store.OfferHours);

    public static bool TryShow()
    {
        if (!SeesAds) return false;

        var limited = AdUserManager.Instance.GetIaaConfigByType(IaaConfigType.EffectiveTimeAdPop);
        var open = OpenRules(limited, AdUserManager.Instance.GetIaaConfigByType(IaaConfigType.RemoveAd));
        // Without a rule for today, the total of ads watched decides instead of today's count, and
        // the lasting offer is shown.
        if (RuleOfToday(open, limited) is not { } today) return Store.GetIaaTotalWatchInterAdCount() >= AdsWithoutRule && ShowLasting();

        var (first, further) = (Values(today, AdsBeforeFirstOffer).LastOrDefault(), Values(today, AdsBeforeFurtherOffer).LastOrDefault());
        // A missing count reads as 0, which any number of ads would reach, so the offer is refused
        // instead.
        if (first == 0 || further == 0)
        {
            Log.Error("A rule for the remove-ads offer lacks its counts of ads.");
            return false;
        }

        // Takes the hours from today's rule, or else from the odd or even one. This must come
        // before IsLimitedOfferOpen is read below, since that uses OfferHours.
        if (new[] { today, For(open, OddDays), For(open, EvenDays) }.FirstOrDefault(rule => rule?.EffectiveTime > 0) is { } timed)
            Store.OfferHours = timed.EffectiveTime;

        var isFirst = !Store.IsDailyFirstRemoveAdPanelHadShown();
        if (Store.GetDailyWatchInterAdCount() < (isFirst ? first : further)) return false;
        // The day's first offer follows the rule that was picked. Further ones are limited as long
        // as that offer is open, and lasting after that.
        return (isFirst ? today == limited : IsLimitedOfferOpen) ? ShowLimited() : ShowLasting();
    }

    /// <summary>
    /// The limited rule comes first and the lasting one last; RuleOfToday relies on this order when
    /// it takes the last. If either configuration is missing, neither is used.
    /// </summary>
    private static List<IaaConfigData> OpenRules(IaaConfigData? limited, IaaConfigData? lasting) =>
        limited is null || lasting is null ? [] : [.. new[] { limited, lasting }.Where(rule => rule.IsOpen == 1)];

    /// <summary>The rule for today's parity; else the limited rule if it names none, or the last rule if none names one.</summary>
    private static IaaConfigData? RuleOfToday(List<IaaConfigData> open, IaaConfigData? limited)
    {
        // Parity is that of the day of the month, so the 31st and the following 1st are both odd.
        if (For(open, TimeManager.Now.Day % 2 == 1 ? OddDays : EvenDays) is { } rule) return rule;
        var everyDay = open.FindAll(rule => ParityOf(rule) is not (OddDays or EvenDays));
        // If the limited rule names odd days and the lasting one names none, an even day finds no
        // rule and gives null.
        return everyDay.Count == open.Count ? open.LastOrDefault() : everyDay.Find(rule => rule == limited);
    }

    private static IaaConfigData? For(List<IaaConfigData> open, int parity) => open.FindLast(rule => ParityOf(rule) == parity);

    private static int ParityOf(IaaConfigData rule) => Values(rule, DayParity).FirstOrDefault();

    /// <summary>
    /// Types and values are two lists matched by position; a type without a value at its position
    /// is dropped.
    /// </summary>
    private static IEnumerable<int> Values(IaaConfigData rule, int conditionType) =>
        rule.ConditionType.Zip(rule.ConditionVal).Where(pair => pair.First == conditionType).Select(pair => pair.Second);

    private static bool ShowLimited() => StoreServices.TryShow(GameState.LimitedRemoveAdPanel) != null;

    private static bool ShowLasting()
    {
        Store.ShowRemoveAdDialog();
        return true;
    }
}
