using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Who sees ads, and when. The file Rules/Ads.json can change any of it.</summary>
internal sealed class AdRules
{
    /// <summary>Players see ads when the campaign that brought them has one of these words, joined by a vertical bar, in its name.</summary>
    public string Campaigns { get; set; } = "ads";

    /// <summary>
    /// Condition kinds: 1 levels completed, 2 seconds, 3 new levels today, 4 gifts a day, 5 odd or even days, 6 and 7 interstitials
    /// before the first and the later offers, 8 most tips owned. The rule of the character promotion follows from its own offer.
    /// </summary>
    public List<IaaConfigConfig> Rules { get; set; } =
    [
        Rule(1, "1_2", "5_120"), // an interstitial when a level starts
        Rule(2, "1_2", "5_120"), // when it ends
        Rule(3, "1_2", "5_120"), // when the tray changes its label
        Rule(4, "1", "5"), // the banner in levels
        Rule(5, "1", "5"), // the banner in the store
        Rule(6, "1_2_8", "3_20_99"), // the tip button's nudge
        Rule(7, "1_3_4", "5_2_3", gift: "2_300"), // coins for a video
        Rule(9, "6_7", "3_3", hours: 2), // the offer to remove ads for some days
        Rule(10, "6_7", "3_3", isOpen: false), // the offer to remove them for ever
    ];

    public IaaConfigConfig? Find(int id) => Rules.FindLast(rule => rule.id == id);

    public static IaaConfigConfig Rule(
        int id, string kinds, string values, int hours = 0, string gift = "", string price = "", bool isOpen = true) => new()
        {
            id = id,
            isOpen = isOpen ? 1 : 0,
            conditionType = kinds,
            conditionVal = values,
            effectiveTime = hours,
            getContent = gift,
            payContent = price,
        };
}
