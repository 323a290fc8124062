namespace Brenvale.Game.Tests.Pages;

/// <summary>What may differ between two looks at the pages, from a list that gives a reason for each.</summary>
/// <param name="file">A list in this folder.</param>
internal sealed class ExpectedChanges(string file)
{
    private readonly HashSet<string> entries =
        [.. File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Pages", file)).Select(line => line.Split("  ")[0])];

    public bool Contains(string entry) => entries.Contains(entry);

    /// <summary>True for a whole page, a part of it, or this part of all pages.</summary>
    public bool Covers(string page, string part) => new[] { page, part, $"{page} {part}" }.Any(Contains);
}
