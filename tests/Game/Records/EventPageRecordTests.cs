/*
 * Records the events of the activity bar, one file for each event, with the events shared out
 * among the test cases by part. For each run, Visit goes through the weeks, presses what it finds
 * and collects the sendings of each event. Two more games then repeat those sendings with faults,
 * once failed and once late, and Play joins the three sets of lines. All events show on the same
 * panel, so each walk opens it through a callback that reads the local variable visited, which
 * must be set before the walk goes on.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What the page of each event in the activity bar says, and what its buttons do.</summary>
public sealed class EventPageRecordTests : PanelRecordTest
{
    private const int Weeks = 6;
    private const string Answer = "CommonDialog/YesBtnObj";

    /// <summary>So long it takes until the offer of a gift covers a page.</summary>
    private const float Greeting = 0.5f;

    /// <summary>So long takes the unfinished move with which the veteran's adventure board goes on.</summary>
    private const float Moving = 5;

    /// <summary>What earlier pages have brought must not show on the next one.</summary>
    private static readonly Dictionary<GoodsType, int> money = new() { [GoodsType.Coin] = 500_000, [GoodsType.Diamond] = 50_000 };

    [Theory]
    [MemberData(nameof(Parts))]
    public void TheyDoWhatTheRecordSays(int part)
    {
        var runs = Runs.Select(run => Play(run, part)).ToList();
        if (!RecordFile.IsWriting) RecordFile.Compare([.. runs[0].Select(page => (FileOf(page.Key), page.Value))]);
        else foreach (var kind in runs[0].Keys) FileOf(kind).Write([.. runs.Select(run => run[kind])]);
    }

    private static RecordFile FileOf(OverallActivityType kind) => new($"Game/Records/EventPages/{kind}.txt", NumberedTexts.Explain);

    /// <summary>
    /// The first game has to come first, as it fills the sendings that the other two go through.
    /// They give an entry for each event in there, so the lookups by page find one even if nothing
    /// was sent. Names must differ among the three sets, since ToDictionary throws on a duplicate.
    /// </summary>
    private static Dictionary<OverallActivityType, IReadOnlyDictionary<string, string>> Play(int run, int part)
    {
        var sendings = new Dictionary<OverallActivityType, List<Sending>>();
        var pages = Play(PlayerStage.Veteran, run, game => Visit(game, part, sendings));
        var failed = Play(PlayerStage.Veteran, run, game => VisitWithFaults(game, sendings, isLate: false));
        var late = Play(PlayerStage.Veteran, run, game => VisitWithFaults(game, sendings, isLate: true));
        return pages.ToDictionary(
            page => page.Key,
            IReadOnlyDictionary<string, string> (page) => page.Value.Concat(failed[page.Key]).Concat(late[page.Key]).ToDictionary());
    }

    private static Dictionary<OverallActivityType, Dictionary<string, string>> VisitWithFaults(
        TestGame game, Dictionary<OverallActivityType, List<Sending>> sendings, bool isLate)
    {
        var visited = OverallActivityType.None;
        using var walk = new FaultWalk(game, bar => Open(game, visited, bar));
        var lines = new Dictionary<OverallActivityType, Dictionary<string, string>>();
        foreach (var (kind, sent) in sendings)
        {
            visited = kind;
            // Made anew for each event and disposed at the end of its turn, so it has to stand
            // before the visit.
            using var purse = new Purse(game.App, money);
            lines[kind] = (isLate ? walk.VisitLate(sent) : walk.Visit(sent)).ToDictionary(line => WithoutBar(line.Name), line => line.Text);
        }

        return lines;
    }

    /// <summary>
    /// Cuts by length without a look at the text, so the name must begin with the bar:
    /// "OverallActivtyBar Help" becomes "Help". DeclineRecordTests relies on this and takes an
    /// empty page name for the bar.
    /// </summary>
    private static string WithoutBar(string name) => name[$"{GameState.OverallActivtyBar} ".Length..];

    /// <summary>
    /// Leaves the event's page in front with nothing above the bar. The waits come before the
    /// hiding, because an offer that appeared later would cover the page again.
    /// </summary>
    internal static void Open(TestGame game, OverallActivityType kind, GameState bar)
    {
        OverallActivityManager.Instance.OpenOverallActivityUI(kind);
        game.App.Run(Greeting);
        game.App.RunUntilIdle();
        // Only this event may ask whether to go on with a move. The yes is pressed just when it
        // can be touched, and the move gets its time to end before the page is read.
        if (kind == OverallActivityType.Adventure && game.Hand.Sight.CanTouch(Answer))
        {
            game.Hand.Click(Answer);
            game.App.Run(Moving);
        }

        UIManager.Instance.HideAbove(bar);
    }

    /// <summary>Visits each event in the first week in which it runs.</summary>
    /// <param name="sendings">Gets the buttons that send something to the server.</param>
    private static Dictionary<OverallActivityType, IReadOnlyDictionary<string, string>> Visit(
        TestGame game, int part, Dictionary<OverallActivityType, List<Sending>> sendings)
    {
        var hub = OverallActivityManager.Instance;
        var visited = OverallActivityType.None;
        using var walk = new PanelWalk(game, [], isThrifty: false, bar => Open(game, visited, bar));
        var pages = new Dictionary<OverallActivityType, IReadOnlyDictionary<string, string>>();
        for (var week = 0; week < Weeks; week++)
        {
            if (week > 0) walk.SkipWeek();
            foreach (var kind in hub.RunningActivities(ofTieIns: false).Select(activity => activity.Kind))
            {
                // An event belongs to the part that is the remainder of its number: with 4 games,
                // number 6 would fall to part 2. One that has its page already is passed over, so
                // the first week in which it runs counts.
                if ((int)kind % Games != part || pages.ContainsKey(kind)) continue;
                visited = kind;
                using var purse = new Purse(game.App, money);
                pages[kind] = walk.VisitOnly(GameState.OverallActivtyBar)
                    .ToDictionary(line => WithoutBar(line.Key), line => line.Value);
                // Copied, because the walk's own list is emptied right after for the next event.
                sendings[kind] = [.. walk.Sendings];
                walk.Sendings.Clear();
            }
        }

        // An event that ran in none of the weeks has no entry, and so no file is compared or
        // written for it.
        return pages;
    }
}
