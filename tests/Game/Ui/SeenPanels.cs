using System.Collections.Concurrent;
using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Records on the disk which panels tests and random players have opened; a run of all tests starts the record afresh.</summary>
internal static class SeenPanels
{
    private static readonly ConcurrentDictionary<GameState, bool> recorded = [];
    private static readonly Lock gate = new();

    private static DirectoryInfo Folder => Directory.CreateDirectory(Path.Combine(TestContent.Folder, "..", "seen-panels"));

    public static void Add(GameState state)
    {
        if (!recorded.TryAdd(state, true)) return;
        lock (gate) File.AppendAllLines(Path.Combine(Folder.FullName, $"{Environment.ProcessId}.txt"), [state.ToString()]);
    }

    /// <summary>The panels that have a template and that no process has recorded.</summary>
    public static List<GameState> FindUnseen()
    {
        using var app = new App(new AppOptions { ContentFolder = TestContent.Folder });
        GameStart.Prepare(app);
        var seen = Folder.GetFiles().SelectMany(file => File.ReadLines(file.FullName)).ToHashSet();
        var built = PanelTable.All.Where(panel => !EmptyPanels.IsMissing(panel)).Select(panel => panel.State);
        return [.. built.Where(state => !seen.Contains(state.ToString()))];
    }
}
