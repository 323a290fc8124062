using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>
/// What happens while somebody plays. Each file is a story: its steps are a script, and behind each step stands what it did.
/// </summary>
public abstract class PlayRecordTest
{
    private const int RunsToWrite = 2;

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
        if (!RecordFile.IsWriting) RecordFile.Compare((record, Story.Play(steps, run: 0)));
        else record.Write([.. Enumerable.Range(0, RunsToWrite).Select(run => Story.Play(steps, run))]);
    }
}
