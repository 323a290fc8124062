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
        var runs = Runs.Select(run => Play(PlayerStage.Veteran, run, DeclineAll)).ToList();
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

    /// <param name="walk">Opens the pages.</param>
    /// <param name="record">Tells what their buttons ask and offer.</param>
    /// <param name="lines">Gets what comes of a no.</param>
    /// <param name="kind">The event whose page the record tells of.</param>
    private static void Decline(DeclineWalk walk, RecordFile record, SortedDictionary<string, string> lines, string kind = "")
    {
        var asked = new HashSet<string>();
        foreach (var (page, way, outcome) in RecordedWays.In(record, Question()))
        {
            var (name, panel) = kind == "" ? (page, Enum.Parse<GameState>(page)) : (kind, GameState.OverallActivtyBar);
            if (outcome.Contains($"closes {panel}", StringComparison.Ordinal)) continue;
            if (!asked.Add($"{page} {Question().Match(outcome)}")) continue;
            var deeds = walk.Decline(name, panel, way, RecordedWays.IsDeal(outcome));
            if (deeds != "") lines[$"{name} {string.Join(' ', way.Select(step => $"[{step}]"))}"] = deeds;
        }
    }

    /// <summary>A dialog with two answers, a payment, or a panel that is neither a notice nor a flight of goods.</summary>
    [GeneratedRegex(@"asks to pay|asks ""[^""|]*(\|[^""|]*){2,}""|opens (?!ToastPrefab|CommonAnimationDialog|BroadCastPanel|BattleUI)\w+")]
    private static partial Regex Question();
}
