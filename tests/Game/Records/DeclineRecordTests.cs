using System.Text.RegularExpressions;
using Brenvale.Desktop;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Pages;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>Opens what buttons of the recorded panels ask and offer, and leaves it again. The records have what comes of that.</summary>
public sealed partial class DeclineRecordTests : PanelRecordTest
{
    private const int Weeks = 6;

    private static readonly Dictionary<string, Func<TestGame, IEnumerable<(string Button, string Deeds)>>> walks = new()
    {
        ["Panels"] = DeclineOnPanels,
        ["EventPages"] = DeclineOnEventPages,
        ["WithoutMoney"] = DeclineWithoutMoney,
    };

    public static TheoryData<string> Walks => [.. walks.Keys];

    [Theory]
    [MemberData(nameof(Walks))]
    public void QuestionsCanBeDeclined(string walk)
    {
        var file = new RecordFile($"Game/Records/Declined/{walk}.txt", NumberedTexts.Explain);
        var runs = Runs.Select(run => Play(PlayerStage.Veteran, run, game =>
            walks[walk](game).Where(line => line.Deeds != "").ToDictionary(line => line.Button, line => line.Deeds))).ToList();
        if (RecordFile.IsWriting) file.Write([.. runs]);
        else RecordFile.Compare((file, runs[0]));
    }

    private static IEnumerable<(string Button, string Deeds)> DeclineOnPanels(TestGame game)
    {
        using var walk = new DeclineWalk(game, PreparedPlayers.Open);
        foreach (var button in ButtonsWith(Question(), RecordedButton.OfPanels.SelectMany(page => page)))
        {
            var (page, way, _) = button;
            yield return (NameOf(page, way), walk.Decline(page, Enum.Parse<GameState>(page), way, button.IsDeal));
        }
    }

    private static IEnumerable<(string Button, string Deeds)> DeclineOnEventPages(TestGame game)
    {
        var kind = OverallActivityType.None;
        var visited = new HashSet<OverallActivityType>();
        using var walk = new DeclineWalk(game, bar => EventPageRecordTests.Open(game, kind, bar));
        for (var week = 0; week < Weeks; week++)
        {
            if (week > 0) walk.SkipWeek();
            foreach (var activity in OverallActivityManager.Instance.RunningActivities(ofTieIns: false))
            {
                kind = activity.Kind;
                if (!visited.Add(kind)) continue;
                foreach (var button in ButtonsWith(Question(), RecordedButton.OfEvent(kind)))
                {
                    var deeds = walk.Decline($"{kind}", GameState.OverallActivtyBar, button.Way, button.IsDeal);
                    yield return (NameOf($"{kind}", button.Way), deeds);
                }
            }
        }
    }

    /// <summary>Presses what costs something. The offer of money may come at once or after a yes.</summary>
    private static IEnumerable<(string Button, string Deeds)> DeclineWithoutMoney(TestGame game)
    {
        foreach (var goods in GoodItemsManager.Instance.GetAllNeedsSynGoodsList()) Purse.Set(goods, 0);
        using var walk = new DeclineWalk(game, PreparedPlayers.Open);
        foreach (var (page, way, _) in ButtonsWith(Price(), RecordedButton.OfPanels.SelectMany(page => page)))
        {
            var panel = Enum.Parse<GameState>(page);
            yield return (NameOf(page, way), walk.Decline(page, panel, way));
            yield return ($"{NameOf(page, way)} after a yes", walk.Decline(page, panel, way, saysYesFirst: true));
        }
    }

    private static string NameOf(string page, string[] way) => $"{page} {string.Join(' ', way.Select(step => $"[{step}]"))}";

    /// <summary>The buttons with some kind of outcome that leave their page open; of those that do the same there, the first.</summary>
    private static IEnumerable<RecordedButton> ButtonsWith(Regex outcome, IEnumerable<RecordedButton> buttons) => buttons
        .Where(button => outcome.IsMatch(button.Outcome) && !button.Closes(PanelOf(button.Page)))
        .DistinctBy(button => (button.Page, outcome.Match(button.Outcome).Value));

    /// <summary>The records of event pages don't name it.</summary>
    private static GameState PanelOf(string page) => page == "" ? GameState.OverallActivtyBar : Enum.Parse<GameState>(page);

    /// <summary>A dialog with two answers, a payment, or a panel that is neither a notice nor a flight of goods.</summary>
    [GeneratedRegex(@"asks to pay|asks ""[^""|]*(\|[^""|]*){2,}""|opens (?!ToastPrefab|CommonAnimationDialog|BroadCastPanel|BattleUI)\w+")]
    private static partial Regex Question();

    [GeneratedRegex(@"(^|; )-\d+ \w+")]
    private static partial Regex Price();
}
