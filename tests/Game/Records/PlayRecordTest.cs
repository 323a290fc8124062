using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>
/// What happens while somebody plays. Each file is a story: its steps are a script, and behind each step stands what it did.
/// </summary>
public abstract class PlayRecordTest
{
    private const int RunsToWrite = 2;
    private const string Folder = "Game/Records/Play";

    /// <summary>The folders of the ways to play a story.</summary>
    private const string Usual = "", Owners = "Owners/", SecondTime = "SecondTime/";

    /// <summary>The folder of the stories that may fail.</summary>
    private const string Refusals = "Refusals/";

    private const string Separator = "; ", Unchanged = "as usual";

    /// <summary>The folders for single lines of the usual way, with the names of these.</summary>
    private static readonly Dictionary<string, string[]> lineFolders =
        new() { ["Data/"] = Story.DataLines, ["Flights/"] = [Story.Flights] };

    private protected static TheoryData<string> StoriesOf(params IEnumerable<string> folders) =>
    [
        .. folders.SelectMany(folder => Directory.GetFiles(RecordFile.PathOf($"{Folder}/{folder}")).Order(StringComparer.Ordinal)
            .Select(file => $"{folder}/{Path.GetFileName(file)}")),
    ];

    /// <summary>The steps of a story, as they stand in its record.</summary>
    private protected static List<string> StepsOf(string story) =>
    [
        .. File.ReadLines(RecordFile.PathOf($"{Folder}/{story}")).Where(line => line[0] != ' ')
            .Select(line => line.Split(" → ")[0]),
    ];

    /// <param name="story">One of a folder's stories.</param>
    private protected static void Check(string story)
    {
        var steps = StepsOf(story);
        var records = new[] { Usual, Owners, SecondTime }.Concat(lineFolders.Keys)
            .Select(kind => (Kind: kind, File: FileOf($"{kind}{story}"))).Where(record => record.File.Exists)
            .ToDictionary(record => record.Kind, record => record.File);
        var runs = Enumerable.Range(0, RecordFile.IsWriting ? RunsToWrite : 1).Select(run => Play(steps, run, [.. records.Keys])).ToList();
        if (!RecordFile.IsWriting)
        {
            RecordFile.Compare([.. records.Select(record => (record.Value, runs[0][record.Key]))]);
            return;
        }

        if (!story.StartsWith(Refusals, StringComparison.Ordinal)) CheckSteps(story, runs.SelectMany(run => run[Usual]));
        foreach (var (kind, file) in records) file.Write([.. runs.Select(run => run[kind])]);
    }

    /// <summary>A story with a step that no longer works has lost its subject, which must not become its record.</summary>
    private static void CheckSteps(string story, IEnumerable<KeyValuePair<string, string>> lines)
    {
        var failed = lines.Where(line => line.Value.Split(Separator).Any(part => part.StartsWith(Story.Failure, StringComparison.Ordinal)))
            .Select(line => $"{line.Key} → {line.Value}").Distinct().ToList();
        Assert.True(failed.Count == 0, $"{story} is not written, because these steps fail. Mend them first.\n{string.Join('\n', failed)}");
    }

    private static RecordFile FileOf(string story) => new($"{Folder}/{story}", NumberedTexts.Explain);

    /// <summary>Plays a story in the ways that have a record. The others tell only what differs from the usual one.</summary>
    private static Dictionary<string, IReadOnlyDictionary<string, string>> Play(List<string> steps, int run, HashSet<string> kinds)
    {
        var (usual, again) = kinds.Contains(SecondTime) ? Story.PlayTwice(steps, run) : (Story.Play(steps, run), null);
        Dictionary<string, IReadOnlyDictionary<string, string>> seen = new() { [Usual] = PageLinesOf(usual) };
        foreach (var folder in lineFolders.Keys.Intersect(kinds))
            seen[folder] = DifferencesOf(LinesOf(usual, lineFolders[folder]), seen[Usual]);
        if (again is not null) seen[SecondTime] = DifferencesOf(PageLinesOf(again), usual);
        if (kinds.Contains(Owners)) seen[Owners] = DifferencesOf(PageLinesOf(Story.Play(steps, run, ownsAll: true)), usual);
        return seen;
    }

    /// <summary>All that has no record of its own.</summary>
    private static Dictionary<string, string> PageLinesOf(IReadOnlyDictionary<string, string> seen) =>
        seen.Except(LinesOf(seen, [.. lineFolders.Values.SelectMany(names => names)])).ToDictionary();

    private static Dictionary<string, string> LinesOf(IReadOnlyDictionary<string, string> seen, params string[] names) =>
        seen.Where(line => line.Key.Split("\n  ") is [_, var name] && names.Contains(name.Split(Story.Comma)[^1])).ToDictionary();

    /// <summary>Steps that go otherwise, and of what stands below them only the parts that do.</summary>
    private static Dictionary<string, string> DifferencesOf(
        IReadOnlyDictionary<string, string> seen, IReadOnlyDictionary<string, string> usual)
    {
        Dictionary<string, string> differences = [];
        foreach (var (name, text) in seen)
        {
            var other = usual.GetValueOrDefault(name, "");
            if (text == other) continue;
            var rest = name.Contains('\n') ? string.Join(Separator, PartsOf(text).Except(PartsOf(other))) : text;
            if (rest == "") continue;
            differences.TryAdd(name.Split('\n')[0], Unchanged);
            differences[name] = rest;
        }

        return differences;

        // Of the signs of a page, each counts alone.
        static IEnumerable<string> PartsOf(string text) => text.Split(Separator)
            .SelectMany(part => part.StartsWith(SignView.Signs, StringComparison.Ordinal) ? part.Split(" | ") : [part]);
    }
}
