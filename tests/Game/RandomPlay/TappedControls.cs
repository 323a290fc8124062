using System.Globalization;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>Records on the disk how often random players have tapped each control, and how often that had an effect.</summary>
internal static class TappedControls
{
    private const int FewestTaps = 3;

    // Something else may have changed by chance during a tap.
    private const int TapsPerChance = 10;
    private static readonly Dictionary<string, (int Taps, int Effects)> counts = [];

    private static DirectoryInfo Folder => Directory.CreateDirectory(Path.Combine(TestContent.Folder, "..", "tapped-controls"));

    public static void Add(string control, bool hadEffect)
    {
        var (taps, effects) = counts.GetValueOrDefault(control);
        counts[control] = (taps + 1, effects + (hadEffect ? 1 : 0));
    }

    public static void Save() => File.WriteAllLines(
        Path.Combine(Folder.FullName, $"{Environment.ProcessId}.txt"),
        counts.Select(count => $"{count.Value.Taps} {count.Value.Effects} {count.Key}"));

    /// <summary>Prints the controls whose taps had no effect; false when there is one.</summary>
    public static bool Report()
    {
        var all = Read();
        var excused = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "RandomPlay", "ControlsWithoutEffect.txt"))
            .Select(line => line.Split(' ')[0]).ToList();
        var dead = all.FindAll(count => IsDead(count.Taps, count.Effects) && !excused.Exists(count.Control.EndsWith));
        Console.WriteLine($"{all.Count} controls were tapped {all.Sum(count => count.Taps)} times; {dead.Count} had no effect.");
        foreach (var (control, taps, _) in dead) Console.WriteLine($"No effect in {taps} taps: {control}");
        return dead.Count == 0;
    }

    private static bool IsDead(int taps, int effects) => taps >= FewestTaps && effects * TapsPerChance <= taps;

    /// <summary>The counts of all processes together.</summary>
    private static List<(string Control, int Taps, int Effects)> Read() =>
    [
        .. Folder.GetFiles().SelectMany(file => File.ReadLines(file.FullName)).Select(line => line.Split(' ', 3))
            .GroupBy(words => words[2], (control, lines) => (control, Sum(lines, 0), Sum(lines, 1)))
            .OrderBy(count => count.control, StringComparer.Ordinal),
    ];

    private static int Sum(IEnumerable<string[]> lines, int column) =>
        lines.Sum(words => int.Parse(words[column], CultureInfo.InvariantCulture));
}
