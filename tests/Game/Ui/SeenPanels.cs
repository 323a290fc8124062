using System.Collections.Concurrent;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Records on the disk which panels tests and random players have opened; a run of all tests starts the record afresh.</summary>
internal static class SeenPanels
{
    private static readonly ConcurrentDictionary<GameState, bool> recorded = [];
    private static readonly Lock gate = new();

    /// <summary>The panels to which nothing in the game leads; the file gives the reason behind each state.</summary>
    public static IEnumerable<GameState> NeverOpened => ListIn("NeverOpenedPanels.txt");

    private static DirectoryInfo Folder => Directory.CreateDirectory(Path.Combine(TestContent.Folder, "..", "seen-panels"));

    /// <summary>The states at the beginnings of a file's lines.</summary>
    public static IEnumerable<GameState> ListIn(string file) =>
        File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Ui", file)).Select(line => Enum.Parse<GameState>(line.Split(' ')[0]));

    public static void Add(GameState state)
    {
        if (!recorded.TryAdd(state, true)) return;
        lock (gate) File.AppendAllLines(Path.Combine(Folder.FullName, $"{Environment.ProcessId}.txt"), [state.ToString()]);
    }

    /// <summary>Prints the panels that no process has recorded; false when there is one that the game can open.</summary>
    public static bool Report()
    {
        using var app = new App(new AppOptions { ContentFolder = TestContent.Folder });
        GameStart.Prepare(app);
        var unseen = FindUnseen(Folder.GetFiles().SelectMany(file => File.ReadLines(file.FullName)));
        Console.WriteLine(unseen.Count == 0
            ? "A test or the random player has seen every panel that the game opens."
            : $"Neither a test nor the random player has seen these panels (did all of ./test run first?): {string.Join(' ', unseen)}");
        return unseen.Count == 0;
    }

    private static List<GameState> FindUnseen(IEnumerable<string> record)
    {
        var seen = record.ToHashSet();
        return [.. PanelTable.All.Select(panel => panel.State).Except(NeverOpened).Where(state => !seen.Contains(state.ToString()))];
    }
}
