/*
 * Measures showing the store panel, running its frame and hiding it again, on one app that lives
 * for the whole benchmark. The set-up waits for the landing and then for idleness, so the start's
 * own work is over before the first opening. Hiding is part of the measured call, since the next
 * call has to open the panel anew.
 */
using BenchmarkDotNet.Attributes;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Benchmarks.Home;

/// <summary>Opening the store again, which must fit into one frame of 16 ms.</summary>
[InProcess]
[MemoryDiagnoser]
public class StoreScreen
{
    private readonly string data = Directory.CreateTempSubdirectory("brenvale-benchmark-").FullName;
    private App app = null!;

    [GlobalSetup]
    public void Start()
    {
        var options = new AppOptions { ContentFolder = HomeScreens.ContentFolder(), DataFolder = data };
        PreparedPlayers.Create(PlayerStage.FirstCity, options);
        app = new App(options);
        app.Get<LocalServer>().Start();
        GameStart.Open(app);
        app.RunUntil(() => PreparedPlayers.HasLanded, 60);
        app.RunUntilIdle();
    }

    /// <summary>
    /// Runs after an iteration and outside its time, so work that an opening leaves behind isn't
    /// charged to the next iteration.
    /// </summary>
    [IterationCleanup]
    public void AwaitReplies() => app.RunUntilIdle();

    [Benchmark]
    public void OpenAndClose()
    {
        UIManager.Instance.ShowUI(GameState.StorePanel);
        app.Frames();
        UIManager.Instance.HideUI(GameState.StorePanel, force: true);
    }

    [GlobalCleanup]
    public void End()
    {
        app.Dispose();
        Directory.Delete(data, true);
    }
}
