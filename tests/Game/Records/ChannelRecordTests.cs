/*
 * Plays a veteran and a newcomer with an ad campaign and gathers what they see into one record.
 * For the veteran, VisitAll walks the panels of the listed features and keeps just the lines that
 * don't fit the usual records of those features. The newcomer walks the ad panels, then plays
 * again with faults in what the first walk sent, and keeps the lines without such a comparison.
 */
using Brenvale.Game.Tests.Ads;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What the panels that sell, give and show ads say and do on another channel, where that differs from the usual one.</summary>
public sealed class ChannelRecordTests : PanelRecordTest
{
    private const string Ads = "Ad";

    /// <summary>By the names of their records.</summary>
    private static readonly string[] features =
    [
        Ads, "CumulateRecharge", "GiftPackage", "IAP", "KeepAccount", "LimitedPurchase", "SearchLevelPanel", "Setting",
        "Store", "Subscription", "VIP",
    ];

    /// <summary>
    /// Sorting by state before grouping gives the panels of a feature a fixed order.
    /// </summary>
    private static IEnumerable<IGrouping<string, GameState>> Features =>
        PanelTable.All.OrderBy(panel => panel.State).GroupBy(FeatureOf, panel => panel.State);

    [Fact]
    public void TheyDoWhatTheRecordSays()
    {
        var file = new RecordFile("Game/Records/Panels/OtherChannel.txt", NumberedTexts.Explain);
        var runs = Runs.Select(PlayAll).ToList();
        // Writing takes in all the runs, while a comparison looks at the first one only.
        if (RecordFile.IsWriting) file.Write([.. runs]);
        else RecordFile.Compare((file, runs[0]));
    }

    /// <summary>
    /// ToDictionary throws on a name that comes twice; the ending that PlayAsNewcomer adds keeps
    /// the lines of the two players apart.
    /// </summary>
    private static Dictionary<string, string> PlayAll(int run) =>
        Play(PlayerStage.Veteran, run, VisitAll, AdCampaign.Begin).Concat(PlayAsNewcomer(run)).ToDictionary();

    private static Dictionary<string, string> VisitAll(TestGame game)
    {
        using var walk = new PanelWalk(game, [], isThrifty: false);
        var panels = Features.Where(feature => features.Contains(feature.Key))
            .ToDictionary(feature => feature.Key, feature => feature.ToList());
        // ToDictionary reads the lazy differences to the end while the walk is still open.
        return walk.Visit(panels).SelectMany(feature => DifferencesOf(feature.Value, FileOf(feature.Key).Read())).ToDictionary();
    }

    /// <summary>What the offers around ads bring somebody who sees them and has never paid, also when something goes wrong.</summary>
    private static IEnumerable<KeyValuePair<string, string>> PlayAsNewcomer(int run)
    {
        List<Sending> sendings = [];
        var seen = Play(
            PlayerStage.FirstCity,
            run,
            game =>
            {
                using var walk = new PanelWalk(game, [], isThrifty: true);
                var lines = walk.Visit(new() { [Ads] = [.. Features.First(feature => feature.Key == Ads)] })[Ads];
                // Handed out of the game for PlayWithFaults, which therefore has to come after
                // this play.
                sendings = walk.Sendings;
                return lines;
            },
            AdCampaign.Begin);
        return seen.Concat(PlayWithFaults(PlayerStage.FirstCity, run, sendings, AdCampaign.Begin).SelectMany(panel => panel))
            .Select(line => KeyValuePair.Create($"{line.Key} (newcomer)", line.Value));
    }

    /// <summary>
    /// A line stays if the usual record lacks its name or has a text that it doesn't fit. Names
    /// that only the usual record has are not looked at.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, string>> DifferencesOf(
        IReadOnlyDictionary<string, string> seen, Dictionary<string, string> usual) =>
        seen.Where(line => usual.GetValueOrDefault(line.Key) is not { } text || !Steadiness.Fits(text, line.Value));
}
