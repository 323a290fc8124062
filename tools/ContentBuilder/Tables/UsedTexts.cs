using System.Globalization;
using System.Text.RegularExpressions;

namespace Brenvale.ContentBuilder.Tables;

/// <summary>The texts that something refers to. Others, such as names of cities that the game doesn't have, need no translation.</summary>
internal sealed partial class UsedTexts
{
    private const string Folder = "texts";
    private const string Names = "names/TextId.csv";
    private readonly HashSet<(string Folder, int Id)> used = [];

    public bool Contains(string folder, int id) => used.Contains((folder, id));

    public void Add(string folder, int id) => used.Add((folder, id));

    /// <summary>Adds what the code names, and what templates and recipes show as "#1950".</summary>
    public void ReadFiles(string contentFolder)
    {
        var names = Path.Combine(contentFolder, Names);
        if (File.Exists(names)) AddAll(NamedId().Matches(File.ReadAllText(names)));
        foreach (var file in Directory.EnumerateFiles(contentFolder, "*.xml", SearchOption.AllDirectories))
            AddAll(ShownId().Matches(File.ReadAllText(file)));
    }

    private void AddAll(IEnumerable<Match> matches)
    {
        foreach (var match in matches)
        {
            if (int.TryParse(match.Groups[1].ValueSpan, NumberStyles.None, CultureInfo.InvariantCulture, out var id)) Add(Folder, id);
        }
    }

    [GeneratedRegex(@"^(\d+),", RegexOptions.Multiline)]
    private static partial Regex NamedId();

    [GeneratedRegex(@"#(\d+)\b")]
    private static partial Regex ShownId();
}
