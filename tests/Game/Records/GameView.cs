using System.Globalization;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>What the player owns and sees at one moment, so that two moments can be compared.</summary>
internal sealed class GameView(TestGame game, GameState page)
{
    private readonly HashSet<string> belongings = [.. Belongings.List()];
    private readonly List<GameState> panels = [.. UIManager.Instance.OpenStates];
    private readonly List<Uri> webPages = [.. ((HeadlessDesktop)game.App.Get<Device>().Desktop).Opened];
    private readonly PageView view = PageView.Of(game, page);

    /// <summary>The goods and other possessions that came or went, in words.</summary>
    public IEnumerable<string> BelongingsSince(GameView before)
    {
        var (lost, gained) = (before.belongings.Except(belongings).ToList(), belongings.Except(before.belongings).ToList());
        foreach (var name in lost.Concat(gained).Select(NameOf).Distinct().Order(StringComparer.Ordinal))
        {
            var (then, now) = (lost.Find(word => NameOf(word) == name), gained.Find(word => NameOf(word) == name));
            yield return CountOf(then) is { } old && CountOf(now) is { } count && old + count > 0
                ? string.Create(CultureInfo.InvariantCulture, $"{count - old:+0;-0} {name}")
                : now is null ? $"loses {then}" : $"has {now}";
        }
    }

    /// <summary>The goods of which there are fewer now, with the difference.</summary>
    public IReadOnlyDictionary<GoodsType, int> LossesSince(GameView before)
    {
        var changed = before.belongings.Except(belongings).Select(NameOf).ToHashSet();
        return Enum.GetValues<GoodsType>().Where(goods => changed.Contains($"{goods}"))
            .Select(goods => (Goods: goods, Loss: before.Count(goods) - Count(goods))).Where(goods => goods.Loss > 0)
            .ToDictionary(goods => goods.Goods, goods => goods.Loss);
    }

    public IReadOnlyList<GameState> NewPanelsSince(GameView before) => [.. panels.Except(before.panels)];

    /// <summary>The panels that opened, with what they are about now, and those that closed.</summary>
    /// <param name="before">The earlier moment.</param>
    /// <param name="describe">Tells what an open panel is about.</param>
    public IEnumerable<string> PanelsSince(GameView before, Func<GameState, string> describe) =>
    [
        .. NewPanelsSince(before).Select(panel => $"opens {panel}{CoverOf(panel, before)}{SubjectOf(panel, describe)}"),
        .. before.panels.Except(panels).Where(panel => panel != GameState.MyWorld).Select(panel => $"closes {panel}"),
        .. webPages.Skip(before.webPages.Count).Select(site => $"opens {site.Host}{site.AbsolutePath}"),
    ];

    /// <summary>What the page says and shows otherwise.</summary>
    public IEnumerable<string> PageSince(GameView before) =>
        panels.Contains(page) && before.panels.Contains(page) ? view.ChangesSince(before.view) : [];

    /// <summary>Whether the page may have become another one for good.</summary>
    public bool IsSamePageAs(GameView before) => belongings.SetEquals(before.belongings)
        && before.panels.All(panels.Contains)
        && view.Texts.Count == before.view.Texts.Count && !view.Texts.Except(before.view.Texts).Any()
        && view.Buttons.Count >= before.view.Buttons.Count;

    /// <summary>The column of entrances is about all features, and has its own lines.</summary>
    private static string SubjectOf(GameState panel, Func<GameState, string> describe) =>
        panel == GameState.FunctionEnterPanel ? "" : $" ({describe(panel)})";

    /// <summary>An earlier panel that lies over a new one.</summary>
    private string CoverOf(GameState panel, GameView before)
    {
        var shown = game.App.Get<ScreenOrder>().Items.ToArray();
        var top = TopOf(panel);
        var cover = before.panels.Intersect(panels).FirstOrDefault(other => other != GameState.MyWorld && top >= 0 && TopOf(other) > top);
        return cover == GameState.NONE ? "" : $" behind {cover}";

        int TopOf(GameState state) => UIManager.Instance.GetObjByGameState(state).OrNone() is { } item
            ? Array.FindLastIndex(shown, part => part.Source.Owner.IsBelow(item))
            : -1;
    }

    private static string NameOf(string word) => word.Split('=')[0];

    private static int? CountOf(string? word) => word is null ? 0
        : int.TryParse(word.Split('=').ElementAtOrDefault(1), CultureInfo.InvariantCulture, out var count) ? count
        : null;

    private int Count(GoodsType goods) => CountOf(belongings.FirstOrDefault(word => NameOf(word) == $"{goods}")) ?? 0;
}
