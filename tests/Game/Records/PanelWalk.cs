using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tests.Records;

/// <summary>Opens panels, reads them, and presses each of their buttons on a freshly opened page.</summary>
/// <param name="prices">What buttons cost, by their names in the record.</param>
/// <param name="isThrifty">Has exactly the known price for each button, instead of finding out the prices.</param>
/// <param name="open">Opens a panel in another way than with the data that its feature gives it.</param>
internal sealed class PanelWalk(
    TestGame game, Dictionary<string, IReadOnlyDictionary<GoodsType, int>> prices, bool isThrifty, Action<GameState>? open = null)
{
    private const int MostOfAName = 12, Weeks = 7, LongestWay = 2;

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

    /// <summary>Buttons that only another one brings up, such as those of a tab, are pressed after it.</summary>
    private void PressAll(GameState panel, SortedDictionary<string, string> lines)
    {
        if (behindLevels.Contains(panel) || (!isThrifty && !hand.TryOpen(panel))) return;
        var known = new HashSet<string>();
        var ways = new Queue<string[]>(FindNew(panel, known).Select(name => new[] { name }));
        var seen = new HashSet<string>();
        var here = Array.Empty<string>();
        while (ways.TryDequeue(out var way))
        {
            if (lines.ContainsKey(NameOf(panel, way))) continue;
            using var purse = FillPurse(NameOf(panel, way));
            if (purse is not null) here = ["?"];
            if (!here.SequenceEqual(way[..^1]) && !hand.TryFollow(panel, way[..^1])) continue;
            if (PageView.Of(game, panel).FindButton(way[^1]) is not { } button) continue;
            var press = hand.Press(panel, button);
            lines[NameOf(panel, way)] = $"{press}";
            if (press.Sends) Sendings.Add(new(week, panel, way, press));
            opened.AddRange(press.Opened);
            here = press.IsFresh ? way[..^1] : ["?"];
            if (press.IsFresh) hand.ReturnTo(panel);
            if (way.Length < LongestWay && UIManager.Instance.GetCurrentStateWithoutNotices() == panel)
                foreach (var name in FindNew(panel, known)) ways.Enqueue([.. way, name]);
            if (NextRow(way, press, seen) is { } next) ways.Enqueue(next);
            if (isThrifty || !press.ChangesBelongings) continue;
            if (press.Costs.Count > 0) prices[NameOf(panel, way)] = press.Costs;
            PressAgain(panel, way, press, lines);
        }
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

    /// <summary>The bars of the main screens and other shared parts do the same everywhere, so the first panel stands for all.</summary>
    private bool IsKnownPart(GameState panel, SceneObject button)
    {
        for (var at = button; at is not null && at.Name != "UIManager"; at = at.Parent)
        {
            if (PartOf(at) is not { } part) continue;
            if (at == UIManager.Instance.GetObjByGameState(panel)) return false;
            var key = $"{part.GetType().Name} {button.Name}";
            if (parts.TryAdd(key, panel)) return false;
            return parts[key] != panel;
        }

        return false;
    }

    /// <summary>
    /// The buttons that were not there before, of many equal ones the first two and the last. Rows of another kind may have buttons of
    /// the same name.
    /// </summary>
    private List<string> FindNew(GameState panel, HashSet<string> known) =>
    [
        .. PageView.Of(game, panel).Buttons.Where(button => button.Get<ActivityTab>() is null && !IsKnownPart(panel, button))
            .GroupBy(button => PageView.NameOf(button.Name))
            .SelectMany(buttons => buttons.Index().Where(button => button.Index < 2 || button.Index == buttons.Count() - 1)
                .Select(button => (Name: button.Index == 0 ? buttons.Key : $"{buttons.Key} {button.Index + 1}", Row: RowOf(button.Item))))
            .Where(button => known.Add($"{button.Row} {button.Name}")).Select(button => button.Name),
    ];

    /// <summary>The component of this game that an object has.</summary>
    private static Component? PartOf(SceneObject item) =>
        item.Components.FirstOrDefault(part => part.GetType().Assembly == typeof(UIManager).Assembly);

    private static Type? RowOf(SceneObject button)
    {
        for (var at = button; at is not null; at = at.Parent)
            if (PartOf(at) is { } part) return part.GetType();
        return null;
    }

    /// <summary>The button of the next row, as long as each row leads elsewhere.</summary>
    private static string[]? NextRow(string[] way, PagePress press, HashSet<string> seen)
    {
        var (name, place) = PageView.PlaceIn(way[^1]);
        var isNew = seen.Add($"{string.Join('/', way[..^1])} {name} {press.Way}");
        return isNew && place is > 1 and < MostOfAName ? [.. way[..^1], $"{name} {place + 1}"] : null;
    }
}
