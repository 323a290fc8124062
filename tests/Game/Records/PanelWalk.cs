using Brenvale.Desktop;

namespace Brenvale.Game.Tests.Records;

/// <summary>Opens panels, reads them, and presses each of their buttons on a freshly opened page.</summary>
/// <param name="prices">What buttons cost, by their names in the record.</param>
/// <param name="isThrifty">Has exactly the known price for each button, instead of finding out the prices.</param>
/// <param name="open">Opens a panel in another way than with the data that its feature gives it.</param>
internal sealed class PanelWalk(
    TestGame game, Dictionary<string, IReadOnlyDictionary<GoodsType, int>> prices, bool isThrifty, Action<GameState>? open = null)
    : IDisposable
{
    private const int Weeks = 7;

    /// <summary>They open behind a level that has to be played first, so they are only read.</summary>
    private static readonly GameState[] behindLevels =
    [
        GameState.CombosPopPreviewPanel, GameState.TowerResultPanel, GameState.TowerUsePropDialog, GameState.SecondWorldResultPanel,
        GameState.puzzleResultPanel, GameState.EntityModelResultPanel,
    ];

    /// <summary>They wait for an answer that comes only during a combo run.</summary>
    public static IReadOnlyList<GameState> OfComboRuns { get; } =
    [
        GameState.CombosPopSuppStarsDialog, GameState.CombosPopEndExchangePanel, GameState.CombosPopSuppPropsDialog,
        GameState.CombosPopExchangePanel,
    ];

    private readonly PageHand hand = new(game, open ?? PreparedPlayers.Open);

    /// <summary>The buttons of shared parts, with the panel on which they are pressed.</summary>
    private readonly Dictionary<string, GameState> parts = [];

    /// <summary>The panels to which buttons have led.</summary>
    private readonly List<GameState> opened = [];

    private int week;

    /// <summary>The buttons that sent something to the server.</summary>
    public List<Sending> Sendings { get; } = [];

    public void Dispose() => hand.Dispose();

    /// <summary>What was read and what each button did, by feature, panel and name.</summary>
    public Dictionary<string, IReadOnlyDictionary<string, string>> Visit(Dictionary<string, List<GameState>> features)
    {
        var seen = features.Keys.ToDictionary(name => name, _ => new SortedDictionary<string, string>(StringComparer.Ordinal));
        var left = features
            .SelectMany(feature => feature.Value.Except(OfComboRuns).Select(panel => (Panel: panel, Lines: seen[feature.Key]))).ToList();

        // Panels of events that don't run are tried again in the following weeks.
        for (week = 0; week < Weeks && left.Count > 0; week++)
        {
            if (week > 0) hand.SkipWeek();
            var open = left.FindAll(page => isThrifty ? TryReadAndPress(page.Panel, page.Lines) : TryRead(page.Panel, page.Lines));
            if (!isThrifty) open.ForEach(page => PressAll(page.Panel, page.Lines));
            left.RemoveAll(open.Contains);
        }

        foreach (var (panel, lines) in left) lines[$"{panel}"] = "does not open";
        return seen.ToDictionary(feature => feature.Key, IReadOnlyDictionary<string, string> (feature) => feature.Value);
    }

    /// <summary>The same for a screen and all panels to which buttons lead from there.</summary>
    public IReadOnlyDictionary<string, string> VisitFrom(params IEnumerable<GameState> screens)
    {
        var lines = new SortedDictionary<string, string>(StringComparer.Ordinal);
        opened.AddRange(screens);
        for (var next = 0; next < opened.Count; next++)
        {
            if (opened.IndexOf(opened[next]) == next && TryRead(opened[next], lines)) PressAll(opened[next], lines);
        }

        return lines;
    }

    /// <summary>The same for one panel.</summary>
    public IReadOnlyDictionary<string, string> VisitOnly(GameState panel)
    {
        var lines = new SortedDictionary<string, string>(StringComparer.Ordinal);
        if (TryRead(panel, lines)) PressAll(panel, lines);
        return lines;
    }

    public void SkipWeek()
    {
        hand.SkipWeek();
        week++;
    }

    public static string NameOf(GameState panel, IEnumerable<string> way) =>
        $"{panel} {string.Join(' ', way.Select(name => $"[{name}]"))}";

    /// <summary>Each panel finds the same goods, whatever the ones before have brought.</summary>
    private bool TryReadAndPress(GameState panel, SortedDictionary<string, string> lines)
    {
        Purse.GiveOneOfEach(game.App);
        if (!TryRead(panel, lines)) return false;
        PressAll(panel, lines);
        return true;
    }

    private bool TryRead(GameState panel, SortedDictionary<string, string> lines)
    {
        using var purse = FillPurse(prices.Keys.FirstOrDefault(way => way.StartsWith($"{panel} ", StringComparison.Ordinal)));
        if (!hand.TryOpen(panel)) return false;
        foreach (var (name, text) in PageView.Of(game, panel).Texts) lines[$"{panel} {name}"] = text;
        return true;
    }

    /// <summary>Buttons that only another one or a moved list brings up, such as those of a tab, are pressed after it.</summary>
    private void PressAll(GameState panel, SortedDictionary<string, string> lines)
    {
        if (behindLevels.Contains(panel) || (!isThrifty && !hand.TryOpen(panel))) return;
        var search = new ButtonSearch(game, panel, parts);
        string[]? here = [];
        search.LookAround(here);
        while (search.TryNext(out var target))
        {
            var (way, start) = (target.Way, target.Way[..^1]);
            if (lines.ContainsKey(NameOf(panel, way))) continue;
            using var purse = FillPurse(NameOf(panel, way));
            var isThere = (purse is null && here?.SequenceEqual(start) == true) || hand.TryFollow(panel, start);
            here = isThere ? start : null;
            if (!isThere) continue;
            if (ListStep.Parse(way[^1]) is not null)
            {
                if (hand.TryTake(panel, way[^1])) search.LookAround(here = way);
            }
            else if (PageView.Of(game, panel).FindButton(way[^1]) is { } button)
            {
                var press = hand.Press(panel, button);
                lines[NameOf(panel, way)] = $"{press}";
                search.Note(target, press);
                if (press.IsFresh) hand.ReturnTo(panel);
                else here = null;
                if (UIManager.Instance.GetCurrentStateWithoutNotices() == panel) search.LookAround(way);
                GoOnFrom(panel, way, press, lines);
            }
        }
    }

    private void GoOnFrom(GameState panel, string[] way, PagePress press, SortedDictionary<string, string> lines)
    {
        if (press.Sends) Sendings.Add(new(week, panel, way, press));
        opened.AddRange(press.Opened);
        if (isThrifty || !press.ChangesBelongings) return;
        if (press.Costs.Count > 0) prices[NameOf(panel, way)] = press.Costs;
        PressAgain(panel, way, press, lines);
    }

    private Purse? FillPurse(string? way) =>
        isThrifty && way is not null && prices.TryGetValue(way, out var price) ? new(game.App, price) : null;

    /// <summary>A claim or a purchase once more: first with exactly its price, then with nothing left.</summary>
    private void PressAgain(GameState panel, string[] way, PagePress first, SortedDictionary<string, string> lines)
    {
        using var purse = new Purse(game.App, first.Costs);
        if (Repeat("again") && first.Costs.Count > 0) Repeat("without money");

        bool Repeat(string state)
        {
            if (hand.TryFollow(panel, way[..^1]) && PageView.Of(game, panel).FindButton(way[^1]) is { } button)
            {
                var press = hand.Press(panel, button);
                if (press.DidTheSameAs(first)) return true;
                lines[$"{NameOf(panel, way)} {state}"] = press.Deeds;
            }
            else lines[$"{NameOf(panel, way)} {state}"] = "is gone";

            return false;
        }
    }
}
