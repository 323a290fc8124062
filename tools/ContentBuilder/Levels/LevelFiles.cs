using System.Globalization;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Where the recipes of levels lie: content/levels has a folder for each city and kit.</summary>
internal static class LevelFiles
{
    /// <summary>Holds the colours and parts that the levels of one folder share.</summary>
    private const string SharedParts = "parts.xml";

    public static string[] All(string contentFolder) =>
        [.. Search(contentFolder, "*.xml").Where(file => Path.GetFileName(file) != SharedParts).Order(StringComparer.Ordinal)];

    public static string? Find(string contentFolder, string name) =>
        name.All(char.IsAsciiLetterOrDigit) ? Search(contentFolder, name + ".xml").FirstOrDefault() : null;

    public static bool IsLevel(string contentFolder, string file) =>
        Path.GetRelativePath(contentFolder, file).StartsWith("levels" + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>The shared parts beside a level's recipe, if there are any.</summary>
    public static IEnumerable<string> PartsBeside(string contentFolder, string file) =>
        IsLevel(contentFolder, file) ? new[] { Path.Combine(Path.GetDirectoryName(file)!, SharedParts) }.Where(File.Exists) : [];

    /// <summary>The numbers of all levels by name.</summary>
    public static Dictionary<string, int> ReadNumbers(string contentFolder)
    {
        var file = Path.Combine(contentFolder, "names/PuzzleName.csv");
        var rows = File.Exists(file) ? File.ReadLines(file).Skip(1).Select(line => line.Split(',')).Where(cells => cells.Length == 2) : [];
        return rows.ToDictionary(cells => cells[1], cells => int.Parse(cells[0], CultureInfo.InvariantCulture));
    }

    private static IEnumerable<string> Search(string contentFolder, string pattern)
    {
        var folder = Path.Combine(contentFolder, "levels");
        return Directory.Exists(folder) ? Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories) : [];
    }
}
