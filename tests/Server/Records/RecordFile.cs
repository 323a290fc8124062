using System.Text;
using System.Text.RegularExpressions;

namespace Brenvale.Tests.Records;

/// <summary>
/// What the game was seen to do, one line a case, in a text file beside the tests. A test compares it with what the game does now, and
/// <c>WriteRecords=true ./test RecordTests</c> writes it anew, so that a review shows each behaviour that changes.
/// </summary>
/// <param name="file">Its path in the folder of the tests, such as "Server/Records/Requests.txt".</param>
/// <param name="explain">Adds words in ‹› for the reader, which no comparison minds.</param>
internal sealed partial class RecordFile(string file, Func<string, string>? explain = null)
{
    private const string Arrow = " → ", Indent = "\n  ";
    private const int MostShown = 60;

    private readonly string path = PathOf(file);

    /// <summary>Whether records are to be written instead of compared.</summary>
    public static bool IsWriting => Environment.GetEnvironmentVariable("WriteRecords") == "true";

    public bool Exists => File.Exists(path);

    /// <param name="file">As for a record.</param>
    public static string PathOf(string file) => Path.Combine(AppContext.BaseDirectory, "../../../../tests", file);

    /// <summary>The name of what belongs to a case. Its line stands below that of the case.</summary>
    public static string Below(string name, string part) => name + Indent + part;

    /// <summary>The recorded outcomes by case.</summary>
    public Dictionary<string, string> Read()
    {
        var record = new Dictionary<string, string>();
        var above = "";
        foreach (var line in File.Exists(path) ? File.ReadLines(path) : [])
        {
            var parts = Explanation().Replace(line, "").Split(Arrow, 2);
            var isBelow = line.StartsWith(Indent[1..], StringComparison.Ordinal);
            if (!isBelow) above = parts[0];
            record[isBelow ? $"{above}\n{parts[0]}" : parts[0]] = parts[1];
        }

        return record;
    }

    /// <summary>Writes the record from several runs that begin differently: what changes between them is left open.</summary>
    public void Write(params IReadOnlyList<IReadOnlyDictionary<string, string>> runs)
    {
        var kept = runs[0].ToDictionary();
        foreach (var run in runs.Skip(1)) Steadiness.KeepSteady(kept, run);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var names = kept.Keys.Order(StringComparer.Ordinal);
        File.WriteAllLines(path, names.Select(name => Line(name[(name.IndexOf('\n') + 1)..], kept[name])));
    }

    /// <summary>Fails with the parts of lines in which records and game differ.</summary>
    public static void Compare(params IReadOnlyList<(RecordFile File, IReadOnlyDictionary<string, string> Seen)> records)
    {
        var text = new StringBuilder();
        foreach (var (file, seen) in records)
        {
            var changes = file.FindChanges(seen);
            if (changes.Count == 0) continue;
            text.AppendLine($"{file} (- is the record, + is now):");
            foreach (var change in changes.Take(MostShown)) text.AppendLine(change);
            if (changes.Count > MostShown) text.AppendLine($"and {changes.Count - MostShown} more lines");
        }

        const string advice = "If this is what players should get, write the records anew: WriteRecords=true ./test RecordTests";
        if (text.Length > 0) Assert.Fail($"{text}{advice}");
    }

    public override string ToString() => file;

    private string Line(string name, string text) => name + Arrow + (explain?.Invoke(text) ?? text);

    private List<string> FindChanges(IReadOnlyDictionary<string, string> seen)
    {
        var record = Read();
        List<string> changes = [];
        foreach (var name in record.Keys.Union(seen.Keys).Order(StringComparer.Ordinal))
        {
            var (then, now) = (record.GetValueOrDefault(name), seen.GetValueOrDefault(name));
            if (then is not null && Steadiness.Fits(then, now)) continue;
            var (lost, gained) = then is null || now is null ? (then, now) : (ChangedParts.Of(then, now), ChangedParts.Of(now, then));
            if (lost == "" && gained == "") (lost, gained) = (then, now);
            if (lost is not (null or "")) changes.Add("- " + Line(name, Checksum.Explain(lost)));
            if (gained is not (null or "")) changes.Add("+ " + Line(name, Checksum.Explain(gained)));
        }

        return changes;
    }

    [GeneratedRegex("‹[^›]*›")]
    private static partial Regex Explanation();
}
