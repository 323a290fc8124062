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

    public static string NumbersFile(string contentFolder) => Path.Combine(contentFolder, "names/PuzzleName.csv");

    /// <summary>The numbers of all levels by name. The compiler reports lines that can't be read.</summary>
    public static Dictionary<string, int> ReadNumbers(string contentFolder)
    {
        var (numbers, file) = (new Dictionary<string, int>(), NumbersFile(contentFolder));
        foreach (var cells in File.Exists(file) ? File.ReadLines(file).Select(line => line.Split(',')) : [])
        {
            if (cells.Length == 2 && int.TryParse(cells[0], CultureInfo.InvariantCulture, out var number)) numbers[cells[1]] = number;
        }

        return numbers;
    }

    private static IEnumerable<string> Search(string contentFolder, string pattern)
    {
        var folder = Path.Combine(contentFolder, "levels");
        return Directory.Exists(folder) ? Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories) : [];
    }
}
