using Brenvale.Engine;
using Brenvale.Game.Tests.Records;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>What a page says and shows at one moment, by the names of its parts.</summary>
/// <param name="texts">As <see cref="PageView.Read"/> gives them.</param>
internal sealed class PageState(IReadOnlyDictionary<string, string> texts)
{
    /// <summary>Pages that change by themselves, or single parts of them: "ArenaPanel" or "ArenaPanel Count".</summary>
    private static readonly HashSet<string> changing =
        [.. File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Pages/ChangingPages.txt")).Select(line => line.Split("  ")[0])];

    private IReadOnlyDictionary<string, string> Texts => texts;

    public static PageState Of(GameState panel) => Of(UIManager.Instance.GetObjByGameState(panel)!);

    public static PageState Of(SceneObject part) => new(PageView.Read(part));

    /// <summary>The names of what differs, with both values, as far as that page should stay the same.</summary>
    /// <param name="page">The name of the page.</param>
    /// <param name="now">The later moment.</param>
    public IEnumerable<(string Name, string Change)> ChangesTo(string page, PageState now)
    {
        if (changing.Contains(page)) yield break;
        foreach (var name in texts.Keys.Union(now.Texts.Keys).Where(name => !changing.Contains($"{page} {name}")))
        {
            var (text, later) = (TextOf(name), now.TextOf(name));
            if (text != later) yield return (name, $"{name} reads \"{Checksum.Explain(text)}\", then \"{Checksum.Explain(later)}\"");
        }
    }

    public string TextOf(string name) => texts.GetValueOrDefault(name, "");
}
