using System.Globalization;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>What the player owns and sees at one moment, so that two moments can be compared.</summary>
internal sealed class GameView(TestGame game, GameState page)
{
    private const int MostTexts = 5;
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

    private IEnumerable<string> ChangesOnPage(GameView before)
    {
        if (!panels.Contains(page) || !before.panels.Contains(page)) return [];
        var (then, now) = (before.view.Texts, view.Texts);
        var (shown, hidden) = (SignsOf(now).Except(SignsOf(then)), SignsOf(then).Except(SignsOf(now)));
        var texts = now.Where(text => text.Key != SignView.Signs && then.GetValueOrDefault(text.Key) != text.Value)
            .Select(text => $"{text.Key} reads {text.Value}").Concat(then.Keys.Except(now.Keys).Select(name => $"{name} goes"));
        return
        [
            .. texts.Take(MostTexts), .. shown.Take(MostTexts).Select(sign => $"shows {sign}"),
            .. hidden.Take(MostTexts).Select(sign => $"hides {sign}"),
        ];
    }

    /// <summary>Without their counts, which change while lists grow.</summary>
    private static IEnumerable<string> SignsOf(Dictionary<string, string> texts) =>
        texts.GetValueOrDefault(SignView.Signs, "").Split(" | ").Select(sign => sign.Split(" ×")[0]);
}
