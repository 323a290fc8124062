using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>
/// What happens while somebody plays. Each file is a story: its steps are a script, and behind each step stands what it did.
/// </summary>
public abstract class PlayRecordTest
{
    private const int RunsToWrite = 2;
    private const string OwnersFolder = "Owners";
    private const string Separator = "; ", Unchanged = "as usual";

    private protected static TheoryData<string> StoriesOf(string folder) =>
    [
        .. Directory.GetFiles(RecordFile.PathOf($"Game/Records/Play/{folder}")).Order(StringComparer.Ordinal)
            .Select(file => $"{folder}/{Path.GetFileName(file)}"),
    ];

    /// <param name="story">One of a folder's stories.</param>
    private protected static void Check(string story)
    {
        var file = $"Game/Records/Play/{story}";
        var record = new RecordFile(file, NumberedTexts.Explain);
        var steps = File.ReadLines(RecordFile.PathOf(file)).Where(line => line[0] != ' ').Select(line => line.Split(" → ")[0]).ToList();
        var owner = new RecordFile($"Game/Records/Play/{OwnersFolder}/{story}", NumberedTexts.Explain);
        if (!RecordFile.IsWriting)
        {
            var seen = Play(steps, run: 0, owner.Exists);
            RecordFile.Compare((record, seen.Usual), (owner, seen.Owner));
            return;
        }

        var runs = Enumerable.Range(0, RunsToWrite).Select(run => Play(steps, run, owner.Exists)).ToList();
        record.Write([.. runs.Select(run => run.Usual)]);
        if (owner.Exists) owner.Write([.. runs.Select(run => run.Owner)]);
    }

    /// <summary>Plays a story, and again as an owner where that has a record; what the owner sees otherwise is its outcome.</summary>
    private static (IReadOnlyDictionary<string, string> Usual, IReadOnlyDictionary<string, string> Owner) Play(
        List<string> steps, int run, bool withOwner)
    {
        var usual = Story.Play(steps, run);
        return (usual, withOwner ? DifferencesOf(Story.Play(steps, run, ownsAll: true), usual) : new Dictionary<string, string>());
    }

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
