/*
 * Checks which counts are written to the event log as milestones. The log has to be opened before
 * anything is reported; Milestones then runs the application until the log is written and joins
 * the values, without the names in front, in the order of the lines.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Kits;

public sealed class MilestoneTests : KitsTest
{
    private static OstrelMgr Reporter => OstrelMgr.Instance;

    /// <summary>
    /// The reports are delegates, so they run within the test, after the application exists, and
    /// not when the table is built. Three interstitials are a milestone but nine are not, though
    /// both count as ads. Day 2 is reported and day 8 is not, and an empty text means that nothing
    /// was written.
    /// </summary>
    public static TheoryData<Action, string> Counts => new()
    {
        { () => Reporter.SendAFData(-1, 3), "interstitial_ad_3=3 af_ads=1 af_ads=1" },
        { () => Reporter.SendAFData(-1, 9), "af_ads=1 af_ads=1" },
        { () => Reporter.SendAFData(4, -1, 2, 1, 30, 48, 1), "purchase_number=1 purchase_value=30 48_level_finished=48 purchase_failed=1" },
        { () => Reporter.SendFinishPuzzleCount(2, 30, 21), "af_date2_1_complete30=30 af_date3_1_complete30=30" },
        { () => Reporter.SendFinishPuzzleCount(8, 30, 1), "" },
        { () => Reporter.SendCurrentDayRewardAd(7, 9), "af_date7_reward9=9" },
        { () => Reporter.SendAfRewardCoin(1, 10), "af_reward_coins_1_10=1 af_reward_coins=1" },
        { () => Reporter.SendDataByType(AfReportType.AfReport_Reward), "reward_video=1 af_rv_show=1 af_ads=1 af_ad_show=1 price=0" },
        { () => Reporter.SendDataByType(AfReportType.AfReport_Theme_dinasour), "" },
    };

    [Theory]
    [MemberData(nameof(Counts))]
    public void OnlyCertainCountsAreMilestones(Action report, string expected)
    {
        App.Get<EventLog>().Open();
        report();
        Assert.Equal(expected, Milestones());
    }

    /// <summary>
    /// The second call brings a new count of 6 as well, yet not even the general ad values are
    /// written, because the repeated day ends the report before them.
    /// </summary>
    [Fact]
    public void ADayIsReportedOnceAndEndsTheReportWhenItComesAgain()
    {
        App.Get<EventLog>().Open();
        Reporter.SendAFData(3);
        Reporter.SendAFData(3, 6);
        Assert.Equal("Day3=3", Milestones());
    }

    /// <summary>The values of all milestones; their names are mostly the same.</summary>
    private string Milestones() => string.Join(' ', EventsOf(App).Select(line => line[line.IndexOf(' ', "milestone   ".Length)..].Trim()));
}
