using System.Text.RegularExpressions;

namespace Brenvale.Game.Tests.Records;

/// <summary>What happened when a button was pressed: told at once, since the game goes on.</summary>
/// <param name="events">Requests, questions and videos, in their order.</param>
internal sealed partial class PagePress(IReadOnlyList<string> events, GameView before, GameView after)
{
    private readonly List<string> belongings = [.. after.BelongingsSince(before)];
    private readonly List<string> panels = [.. after.PanelsSince(before)];
    private readonly List<string> page = [.. after.PageSince(before)];

    /// <summary>Whether the page is as it was, so that the next button can be pressed at once.</summary>
    public bool IsFresh { get; } = events.Count == 0 && after.IsSamePageAs(before);

    /// <summary>The goods that it took.</summary>
    public IReadOnlyDictionary<GoodsType, int> Costs { get; } = after.LossesSince(before);

    public IReadOnlyList<GameState> Opened { get; } = after.NewPanelsSince(before);

    /// <summary>The panels that it opened and closed.</summary>
    public string Way => string.Join("; ", panels.Select(panel => panel.Split(" (")[0]));

    public bool ChangesBelongings => belongings.Count > 0;

    /// <summary>What it asked, gave, took and opened, but neither its requests nor the page's new texts.</summary>
    public string Deeds => Join([.. events.Where(IsDeed).Distinct(), .. belongings, .. panels]);

    public override string ToString() => Join([.. events.Distinct(), .. belongings, .. panels, .. page]);

    /// <summary>Whether two presses did the same, whatever counts the opened dialogs tell.</summary>
    public bool DidTheSameAs(PagePress other) => WithoutCounts(Deeds) == WithoutCounts(other.Deeds);

    private static string Join(IReadOnlyList<string> changes) => changes.Count == 0 ? "nothing" : string.Join("; ", changes);

    private static bool IsDeed(string happened) => !happened.StartsWith("asks ", StringComparison.Ordinal)
        || happened.StartsWith("asks \"", StringComparison.Ordinal) || happened.Contains("(refused", StringComparison.Ordinal);

    private static string WithoutCounts(string deeds) => Told().Replace(deeds, words => Count().Replace(words.Value, "0"));

    /// <summary>The words of a dialog.</summary>
    [GeneratedRegex(@"\(.*?\)(?=;|$)|"".*?""")]
    private static partial Regex Told();

    [GeneratedRegex(@"(?<!#)\b\d[\d,.]*")]
    private static partial Regex Count();
}
