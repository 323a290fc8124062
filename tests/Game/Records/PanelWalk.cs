using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>Opens panels, reads them, and presses each of their buttons on a freshly opened page.</summary>
internal sealed class PanelWalk(TestGame game)
{
    private const int MostOfAName = 2, Weeks = 7, LongestWay = 2;

    /// <summary>They open behind a level that has to be played first, so they are only read.</summary>
    private static readonly GameState[] behindLevels =
    [
        GameState.CombosPopPreviewPanel, GameState.TowerResultPanel, GameState.TowerUsePropDialog, GameState.SecondWorldResultPanel,
        GameState.puzzleResultPanel, GameState.EntityModelResultPanel,
    ];

    /// <summary>They wait for an answer that comes only during a combo run.</summary>
    private static readonly GameState[] ofComboRuns =
    [
        GameState.CombosPopSuppStarsDialog, GameState.CombosPopEndExchangePanel, GameState.CombosPopSuppPropsDialog,
        GameState.CombosPopExchangePanel,
    ];

    private readonly PageHand hand = new(game);

    /// <summary>The buttons of shared parts, with the panel on which they are pressed.</summary>
    private readonly Dictionary<string, GameState> parts = [];

    /// <summary>What was read and what each button did, by feature, panel and name.</summary>
    public Dictionary<string, IReadOnlyDictionary<string, string>> Visit(Dictionary<string, List<GameState>> features)
    {
        var seen = features.Keys.ToDictionary(name => name, _ => new SortedDictionary<string, string>(StringComparer.Ordinal));
        var left = features
            .SelectMany(feature => feature.Value.Except(ofComboRuns).Select(panel => (Panel: panel, Lines: seen[feature.Key]))).ToList();

        // Panels of events that don't run are tried again in the following weeks.
        for (var week = 0; week < Weeks && left.Count > 0; week++)
        {
            if (week > 0) hand.Skip(TimeSpan.FromDays(7));
            var open = left.FindAll(page => TryRead(page.Panel, page.Lines));
            foreach (var (panel, lines) in open.Where(page => !behindLevels.Contains(page.Panel))) PressAll(panel, lines);
            left.RemoveAll(open.Contains);
        }

        foreach (var (panel, lines) in left) lines[$"{panel}"] = "does not open";
        return seen.ToDictionary(feature => feature.Key, IReadOnlyDictionary<string, string> (feature) => feature.Value);
    }

    private static string NameOf(GameState panel, IEnumerable<string> way) =>
        $"{panel} {string.Join(' ', way.Select(name => $"[{name}]"))}";

    private bool TryRead(GameState panel, SortedDictionary<string, string> lines)
    {
        if (!hand.TryOpen(panel)) return false;
        foreach (var (name, text) in PageView.Of(game, panel).Texts) lines[$"{panel} {name}"] = text;
        return true;
    }

    /// <summary>Buttons that only another one brings up, such as those of a tab, are pressed after it.</summary>
    private void PressAll(GameState panel, SortedDictionary<string, string> lines)
    {
        if (!hand.TryOpen(panel)) return;
        var known = new HashSet<string>();
        var ways = new Queue<string[]>(FindNew(panel, known).Select(name => new[] { name }));
        var here = Array.Empty<string>();
        while (ways.TryDequeue(out var way))
        {
            if (!here.SequenceEqual(way[..^1]) && !hand.TryFollow(panel, way[..^1])) continue;
            if (PageView.Of(game, panel).FindButton(way[^1]) is not { } button) continue;
            var press = hand.Press(panel, button);
            lines[NameOf(panel, way)] = $"{press}";
            here = press.IsFresh ? way[..^1] : ["?"];
            if (press.IsFresh) hand.ReturnTo(panel);
            if (way.Length < LongestWay && UIManager.Instance.GetCurrentStateWithoutNotices() == panel)
                foreach (var name in FindNew(panel, known)) ways.Enqueue([.. way, name]);
            if (press.ChangesBelongings) PressAgain(panel, way, press, lines);
        }
    }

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
            if (at.Components.FirstOrDefault(part => part.GetType().Assembly == typeof(UIManager).Assembly) is not { } part) continue;
            if (at == UIManager.Instance.GetObjByGameState(panel)) return false;
            var key = $"{part.GetType().Name} {button.Name}";
            if (parts.TryAdd(key, panel)) return false;
            return parts[key] != panel;
        }

        return false;
    }

    /// <summary>The buttons whose names were not there before: "Tab", "BuyBtn", and of many equal ones a second, "BuyBtn 2".</summary>
    private List<string> FindNew(GameState panel, HashSet<string> known) =>
    [
        .. PageView.Of(game, panel).Buttons.Where(button => !IsKnownPart(panel, button)).GroupBy(button => PageView.NameOf(button.Name))
            .SelectMany(buttons => buttons.Take(MostOfAName).Select((_, index) => index == 0 ? buttons.Key : $"{buttons.Key} {index + 1}"))
            .Where(known.Add),
    ];
}
