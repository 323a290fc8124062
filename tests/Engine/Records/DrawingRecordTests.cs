using Brenvale.Tests.Records;

namespace Brenvale.Engine.Tests.Records;

/// <summary>What the graphics card gets of small scenes. Each is a template, and beside it stand the steps and what they changed.</summary>
public sealed class DrawingRecordTests
{
    private const string Folder = "Engine/Records/Drawings";

    public static TheoryData<string> Scenes =>
    [
        .. Directory.GetFiles(RecordFile.PathOf(Folder), "*.xml").Order(StringComparer.Ordinal)
            .Select(file => Path.GetFileNameWithoutExtension(file)),
    ];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void ItIsDrawnAsTheRecordSays(string scene)
    {
        var file = $"{Folder}/{scene}.txt";
        using var stage = new DrawnScene(File.ReadAllText(RecordFile.PathOf($"{Folder}/{scene}.xml")));
        var steps = File.ReadLines(RecordFile.PathOf(file)).Where(line => line[0] != ' ').Select(line => line.Split(" → ")[0]);
        var seen = stage.Play(steps.ToList());
        var record = new RecordFile(file);
        if (RecordFile.IsWriting) record.Write(seen);
        else RecordFile.Compare((record, seen));
    }
}
