using System.Text.RegularExpressions;

namespace Brenvale.Game.Tests.Records;

/// <summary>What happened when a button was pressed: told at once, since the game goes on.</summary>
/// <param name="events">Requests, questions and videos, in their order.</param>
internal sealed partial class PagePress(IReadOnlyList<string> events, GameView before, GameView after)
{
    private const string Refused = "(refused";

    private readonly List<string> belongings = [.. after.BelongingsSince(before)];
    private readonly List<string> panels = [.. after.PanelsSince(before, PageView.TitleOf)];
    private readonly List<string> page = [.. after.PageSince(before)];

    /// <summary>Whether the page is as it was, so that the next button can be pressed at once.</summary>
    public bool IsFresh => events.Count == 0 && KeepsPage;

    /// <summary>Whether the page looks as before.</summary>
    public bool KeepsPage { get; } = after.IsSamePageAs(before);

    /// <summary>The goods that it took.</summary>
    public IReadOnlyDictionary<GoodsType, int> Costs { get; } = after.LossesSince(before);

    public IReadOnlyList<GameState> Opened { get; } = after.NewPanelsSince(before);

    /// <summary>The panels that it opened and closed.</summary>
    public string Way => string.Join("; ", panels.Select(NameOf));

    /// <summary>The kinds of its requests.</summary>
    public string Requests { get; } = string.Join(' ', events.Where(IsRequest).Select(request => request.Split(' ')[1]).Distinct());

    /// <summary>Whether it sent something to the server.</summary>
    public bool Sends { get; } = events.Any(IsRequest);

    /// <summary>Whether the server refused something.</summary>
    public bool IsRefused { get; } = events.Any(happened => happened.Contains(Refused, StringComparison.Ordinal));

    public bool ChangesBelongings => belongings.Count > 0;

    private IEnumerable<string> Notices => events.Where(IsQuestion).Concat(panels.Where(IsToast)).Select(WithoutCounts);

    /// <summary>What came of it: goods and panels, whatever their counts.</summary>
    private string Outcome => Count().Replace(Join([.. belongings, .. panels.Where(panel => !IsToast(panel)).Select(NameOf)]), "0");

    /// <summary>What it asked, gave, took and opened, but neither its requests nor the page's new texts.</summary>
    public string Deeds => Join([.. events.Where(IsDeed).Distinct(), .. belongings, .. panels]);

    public override string ToString() => Join([.. events.Distinct(), .. belongings, .. panels, .. page]);

    /// <summary>Whether two presses did the same, whatever counts the opened dialogs tell.</summary>
    public bool DidTheSameAs(PagePress other) => WithoutCounts(Deeds) == WithoutCounts(other.Deeds);

    /// <summary>What it told, gave, took and opened otherwise than usual.</summary>
    public string DifferenceTo(PagePress usual)
    {
        var told = Notices.Except(usual.Notices);
        if (Outcome == usual.Outcome && page.Count > 0 == usual.page.Count > 0) return Join([.. told, "as usual"]);
        return Join([.. told, .. belongings, .. panels.Where(panel => !IsToast(panel)).Select(NameOf), .. page]);
    }

    private static string NameOf(string panel) => panel.Split(" (")[0];

    private static bool IsToast(string panel) => panel.Contains($"{GameState.ToastPrefab}", StringComparison.Ordinal);

    private static string Join(IReadOnlyList<string> changes) => changes.Count == 0 ? "nothing" : string.Join("; ", changes);

    private static bool IsDeed(string happened) => !IsRequest(happened) || happened.Contains(Refused, StringComparison.Ordinal);

    private static bool IsRequest(string happened) =>
        happened.StartsWith("asks ", StringComparison.Ordinal) && !IsQuestion(happened);

    private static bool IsQuestion(string happened) => happened.StartsWith("asks \"", StringComparison.Ordinal);

    private static string WithoutCounts(string deeds) => Told().Replace(deeds, words => Count().Replace(words.Value, "0"));

    /// <summary>The words of a dialog.</summary>
    [GeneratedRegex(@"\(.*?\)(?=;|$)|"".*?""")]
    private static partial Regex Told();

    [GeneratedRegex(@"\+\d+ #[0-9A-F]{4}|(?<!#)\b\d[\d,.]*")]
    private static partial Regex Count();
}
