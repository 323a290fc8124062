using System.Globalization;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>What the player owns and sees at one moment, so that two moments can be compared.</summary>
internal sealed class GameView(TestGame game, GameState page)
{
    private const int MostTexts = 12;
    private readonly HashSet<string> belongings = [.. Belongings.List()];
    private readonly List<GameState> panels = [.. UIManager.Instance.UIStateList];
    private readonly int webPages = PagesOf(game).Count;
    private readonly PageView view = PageView.Of(game, page);

    /// <summary>The differences in words, those that matter most first.</summary>
    public IEnumerable<string> ChangesSince(GameView before)
    {
        var goods = Changes(before.belongings, belongings);
        var opened = panels.Except(before.panels).Select(Describe);
        var closed = before.panels.Except(panels).Where(panel => panel != GameState.MyWorld).Select(panel => $"closes {panel}");
        var sites = PagesOf(game).Skip(before.webPages).Select(site => $"opens {site.Host}{site.AbsolutePath}");
        return [.. goods, .. opened, .. closed, .. sites, .. ChangesOnPage(before)];
    }

    /// <summary>Whether the page may have become another one for good.</summary>
    public bool IsSamePageAs(GameView before) => belongings.SetEquals(before.belongings)
        && before.panels.All(panels.Contains)
        && view.Texts.Count == before.view.Texts.Count && !view.Texts.Except(before.view.Texts).Any()
        && view.Buttons.Count >= before.view.Buttons.Count;

    private static List<Uri> PagesOf(TestGame game) => ((HeadlessDesktop)game.App.Get<Device>().Desktop).Opened;

    private static string Describe(GameState panel) => $"opens {panel} ({PageView.SubjectOf(panel)})";

    /// <summary>Counts as differences, all else by its name.</summary>
    private static IEnumerable<string> Changes(HashSet<string> before, HashSet<string> after)
    {
        var (lost, gained) = (before.Except(after).ToList(), after.Except(before).ToList());
        foreach (var name in lost.Concat(gained).Select(word => word.Split('=')[0]).Distinct().Order(StringComparer.Ordinal))
        {
            var (then, now) = (Find(lost, name), Find(gained, name));
            yield return CountOf(then) is { } old && CountOf(now) is { } count && old + count > 0
                ? string.Create(CultureInfo.InvariantCulture, $"{count - old:+0;-0} {name}")
                : now is null ? $"loses {then}" : $"has {now}";
        }

        static string? Find(List<string> words, string name) => words.Find(word => word.Split('=')[0] == name);

        static int? CountOf(string? word) => word is null ? 0
            : int.TryParse(word.Split('=').ElementAtOrDefault(1), CultureInfo.InvariantCulture, out var count) ? count
            : null;
    }

    /// <summary>Nothing where another screen covers the page now.</summary>
    private IEnumerable<string> ChangesOnPage(GameView before)
    {
        if (!panels.Contains(page) || !before.panels.Contains(page) || view.Texts.Count == 0) return [];
        var (then, now) = (TextsOf(before), TextsOf(this));
        var texts = now.Where(text => then.GetValueOrDefault(text.Key) != text.Value).Select(text => $"{text.Key} reads {text.Value}")
            .Concat(then.Keys.Except(now.Keys).Select(name => $"{name} goes"));
        var (hidden, shown) = (SignsOf(before), SignsOf(this));
        var signs = shown.Except(hidden).Select(sign => $"shows {sign}");
        var lost = hidden.Select(NameOf).Except(shown.Select(NameOf)).Select(name => $"hides {name}");
        return [.. texts.Take(MostTexts), .. signs.Take(MostTexts), .. lost.Take(MostTexts)];

        static Dictionary<string, string> TextsOf(GameView view) =>
            view.view.Texts.Where(text => text.Key != SignView.Signs).ToDictionary();

        static string NameOf(string sign) => sign.Split(' ')[0];
    }

    private static string[] SignsOf(GameView view) =>
        view.view.Texts.GetValueOrDefault(SignView.Signs, "").Split(" | ", StringSplitOptions.RemoveEmptyEntries);
}
