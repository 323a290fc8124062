using System.Text.RegularExpressions;
using Brenvale.Desktop;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Pages;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>Opens what the buttons of the recorded panels ask and offer, and leaves it again. The record has what comes of that.</summary>
public sealed partial class DeclineRecordTests : PanelRecordTest
{
    private const int Weeks = 6;

    [Fact]
    public void QuestionsCanBeDeclined()
    {
        var file = new RecordFile("Game/Records/Declined.txt", NumberedTexts.Explain);
        var runs = Runs.Select(run => Play(PlayerStage.Veteran, run, DeclineAll)
            .Concat(Play(PlayerStage.Veteran, run, game => DeclineOffersOfMoney(game, saysYesFirst: false)))
            .Concat(Play(PlayerStage.Veteran, run, game => DeclineOffersOfMoney(game, saysYesFirst: true))).ToDictionary()).ToList();
        if (RecordFile.IsWriting) file.Write([.. runs]);
        else RecordFile.Compare((file, runs[0]));
    }

    private static IReadOnlyDictionary<string, string> DeclineAll(TestGame game)
    {
        var lines = new SortedDictionary<string, string>(StringComparer.Ordinal);
        using (var panels = new DeclineWalk(game, PreparedPlayers.Open))
        {
            foreach (var record in RecordedWays.Panels) Decline(panels, record, lines);
        }

        var kind = OverallActivityType.None;
        var visited = new HashSet<OverallActivityType>();
        using var events = new DeclineWalk(game, bar => EventPageRecordTests.Open(game, kind, bar));
        for (var week = 0; week < Weeks; week++)
        {
            if (week > 0) events.SkipWeek();
            foreach (var activity in OverallActivityManager.Instance.RunningActivities(ofTieIns: false))
            {
                kind = activity.Kind;
                if (visited.Add(kind)) Decline(events, new($"Game/Records/EventPages/{kind}.txt"), lines, $"{kind}");
            }
        }

        return lines;
    }

    /// <summary>Presses what costs something, without any money.</summary>
    private static Dictionary<string, string> DeclineOffersOfMoney(TestGame game, bool saysYesFirst)
    {
        foreach (var goods in GoodItemsManager.Instance.GetAllNeedsSynGoodsList()) Purse.Set(goods, 0);
        using var walk = new DeclineWalk(game, PreparedPlayers.Open, saysYesFirst);
        var lines = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var record in RecordedWays.Panels) Decline(walk, record, lines, hasMoney: false);
        return lines.ToDictionary(line => $"{line.Key} without money{(saysYesFirst ? ", after a yes" : "")}", line => line.Value);
    }

    /// <param name="walk">Opens the pages.</param>
    /// <param name="record">Tells what their buttons do.</param>
    /// <param name="lines">Gets what comes of a no.</param>
    /// <param name="kind">The event whose page the record tells of.</param>
    /// <param name="hasMoney">Whether the player is asked anything, or told what is missing for a price.</param>
    private static void Decline(
        DeclineWalk walk, RecordFile record, SortedDictionary<string, string> lines, string kind = "", bool hasMoney = true)
    {
        var asked = new HashSet<string>();
        var wanted = hasMoney ? Question() : Price();
        foreach (var (page, way, outcome) in RecordedWays.In(record, wanted))
        {
            var (name, panel) = kind == "" ? (page, Enum.Parse<GameState>(page)) : (kind, GameState.OverallActivtyBar);
            if (outcome.Contains($"closes {panel}", StringComparison.Ordinal)) continue;
            if (!asked.Add($"{page} {wanted.Match(outcome)}")) continue;
            var deeds = walk.Decline(name, panel, way, hasMoney && RecordedWays.IsDeal(outcome));
            if (deeds != "") lines[$"{name} {string.Join(' ', way.Select(step => $"[{step}]"))}"] = deeds;
        }
    }

    /// <summary>A dialog with two answers, a payment, or a panel that is neither a notice nor a flight of goods.</summary>
    [GeneratedRegex(@"asks to pay|asks ""[^""|]*(\|[^""|]*){2,}""|opens (?!ToastPrefab|CommonAnimationDialog|BroadCastPanel|BattleUI)\w+")]
    private static partial Regex Question();

    [GeneratedRegex(@"(^|; )-\d+ \w+")]
    private static partial Regex Price();
}
