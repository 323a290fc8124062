using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Tests.Records;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>What a page says and shows at one moment, by the names of its parts.</summary>
/// <param name="texts">As <see cref="PageView.Read"/> gives them.</param>
internal sealed partial class PageState(IReadOnlyDictionary<string, string> texts)
{
    /// <summary>Pages that change by themselves, or single parts of them: "ArenaPanel" or "ArenaPanel Count".</summary>
    private static readonly ExpectedChanges changing = new("ChangingPages.txt");

    private IReadOnlyDictionary<string, string> Texts => texts;

    public static PageState Of(GameState panel) => Of(UIManager.Instance.GetObjByGameState(panel)!);

    public static PageState Of(SceneObject part) => new(PageView.Read(part));

    public static bool IsChanging(string page) => changing.Contains(page);

    /// <summary>The names of what differs, with both values, as far as that page should stay the same.</summary>
    /// <param name="page">The name of the page.</param>
    /// <param name="now">The later moment.</param>
    public IEnumerable<(string Name, string Change)> ChangesTo(string page, PageState now)
    {
        return IsChanging(page) ? [] : ChangesTo(now).Where(text => !changing.Contains($"{page} {text.Name}"));
    }

    /// <summary>The names of all that differs, with both values.</summary>
    public IEnumerable<(string Name, string Change)> ChangesTo(PageState now)
    {
        foreach (var name in texts.Keys.Union(now.Texts.Keys))
        {
            var (text, later) = (TextOf(name), now.TextOf(name));
            if (text != later) yield return (name, $"{name} reads \"{Checksum.Explain(text)}\", then \"{Checksum.Explain(later)}\"");
        }
    }

    /// <summary>Without the time that is left.</summary>
    public string TextOf(string name) => TimeLeft().Replace(texts.GetValueOrDefault(name, ""), Steadiness.Anything);

    [GeneratedRegex(@"\b\d+ d \d+ h\b")]
    private static partial Regex TimeLeft();
}
