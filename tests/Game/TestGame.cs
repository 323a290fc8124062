using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests;

/// <summary>The whole game without a window, from its first scene on. It runs in <see cref="Lockstep"/>.</summary>
public sealed class TestGame : IDisposable
{
    private readonly string dataFolder = Directory.CreateTempSubdirectory("brenvale-test-").FullName;
    private readonly Action<App>? prepare;
    private readonly int seed = 1;
    private bool isKilled;

    /// <summary>A game in its first frames, without a server.</summary>
    /// <param name="prepare">Runs before the game starts: for settings and stand-ins.</param>
    /// <param name="consent">What the player has answered to the question of consent; null when they are still to be asked.</param>
    /// <param name="seed">Game and server draw their random numbers from it, anew at every start.</param>
    public TestGame(Action<App>? prepare = null, bool? consent = true, int seed = 1)
    {
        (this.prepare, this.seed) = (prepare, seed);
        Start(new AppOptions().StartTime, consent);
    }

    /// <summary>A prepared player who has logged in to the real server and landed on the first screen.</summary>
    public TestGame(PlayerStage stage, Action<App>? prepare = null, int seed = 1)
    {
        this.seed = seed;
        this.prepare = app =>
        {
            app.Get<LocalServer>().Start();
            prepare?.Invoke(app);
        };
        SavedGames.CopyTo(dataFolder, stage);
        Start(new AppOptions().StartTime, consent: true);
        WaitForLanding();
    }

    /// <summary>
    /// An address at which nobody answers; at the usual one a developer's own server may. Each test has its own, since several threads
    /// that ask a shared one for the first time may hear that it is not local.
    /// </summary>
    public static Uri NoServer => new("http://127.0.0.1:1");

    public App App { get; private set; } = null!;

    public Hand Hand { get; private set; } = null!;

    public IEnumerable<string> Errors => App.Log.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    private string KilledFolder => dataFolder + "-killed";

    /// <summary>Opens a panel as <c>./play --open</c> does.</summary>
    public void Open(GameState state)
    {
        PreparedPlayers.Open(state);
        App.RunUntilIdle();
    }

    /// <summary>Lets time pass in long frames, with all replies before and after it.</summary>
    public void Settle(float seconds)
    {
        const float longFrame = 0.1f;
        App.RunUntilIdle();
        for (var time = 0f; time < seconds; time += longFrame) App.Step(longFrame);
        App.RunUntilIdle();
    }

    /// <summary>Ends a game that has a server, and starts it again on the same saved game until the player has landed.</summary>
    /// <param name="whileClosed">Gets the data folder while no game has it open.</param>
    public void Restart(TimeSpan pause = default, Action<string>? whileClosed = null)
    {
        var time = App.Clock.UtcNow + pause;
        App.Dispose();
        if (isKilled)
        {
            Directory.Delete(dataFolder, recursive: true);
            Directory.Move(KilledFolder, dataFolder);
            isKilled = false;
        }

        whileClosed?.Invoke(dataFolder);
        Start(time, consent: null);
        WaitForLanding();
    }

    /// <summary>The next <see cref="Restart"/> finds the disk as it is now, as after a kill. Only the first call counts.</summary>
    public void KillHere()
    {
        if (isKilled) return;

        // On a busy machine the disk can lag behind the frames.
        App.Get<Settings>().LastWrite.Wait();
        FreezeOnDisk("*");
        isKilled = true;
    }

    /// <summary>Lets the disk lag behind: <see cref="KillHere"/> leaves these files as they are now.</summary>
    public void FreezeOnDisk(string pattern)
    {
        // A database is copied before its log, which can only have grown meanwhile; the log's index is rebuilt.
        var files = Directory.GetFiles(dataFolder, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal);
        foreach (var file in files.Where(file => !file.EndsWith("-shm", StringComparison.Ordinal)))
        {
            var copy = Path.Combine(KilledFolder, Path.GetRelativePath(dataFolder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            CopyIfPossible(file, copy);
        }
    }

    public void Dispose()
    {
        App.Dispose();
        if (Directory.Exists(dataFolder)) Directory.Delete(dataFolder, recursive: true);
    }

    private static void CopyIfPossible(string file, string copy)
    {
        try
        {
            File.Copy(file, copy);
        }
        catch (IOException)
        {
            // The folder's lock, a frozen file, or a batch of changes that the server has just taken.
        }
    }

    private void Start(DateTimeOffset time, bool? consent)
    {
        App = new App(new AppOptions { ContentFolder = TestContent.Folder, DataFolder = dataFolder, Seed = seed, StartTime = time });
        Hand = new Hand(App);
        App.Get<Lockstep>().IsOn = true;
        App.Get<ServerHosts>().UseForAll(NoServer);
        App.Get<GameWatch>();
        if (consent is not null) App.Get<DesktopKits>().Consent = consent;
        prepare?.Invoke(App);
        GameStart.Open(App);
        App.Frames(3);
    }

    private void WaitForLanding()
    {
        App.RunUntil(() => PreparedPlayers.HasLanded && !UIManager.Instance.IsOpenPanel(GameState.Loading), seconds: 60);
        App.RunUntilIdle();
    }
}
