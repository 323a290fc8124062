using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;
using Brenvale.Server;
using Brenvale.Storage;

namespace Brenvale.Desktop;

/// <summary>The game server inside the game's own process: with it the game needs no network.</summary>
public sealed class LocalServer : AppPart
{
    private readonly ReservedPort reserved = new();
    private Task<GameServer>? server;
    private int? port;

    /// <summary>Whether somebody has logged in on this device before.</summary>
    private static bool KnowsAccount => UserDataManager.Instance.GetUserId() != "";

    /// <summary>Rules in place of the installed ones, from the next start on.</summary>
    public string? RuleFolder { get; set; }

    /// <summary>Starts the server in the background, while the host has other things to do.</summary>
    /// <param name="testAccounts">Social accounts to which anybody may sign in.</param>
    public void Prepare(params IReadOnlyCollection<string> testAccounts)
    {
        var (mainThread, client) = (App.Get<MainThread>(), App.Get<Web>().Client);
        var options = new GameServerOptions
        {
            DataFolder = Path.Combine(App.Files.Data, "server"),
            DownloadFolder = InContent("downloads"),
            BundleFolder = InContent(BundleList.Folder),
            TableFolder = InContent("ExcelData"),
            RuleFolder = RuleFolder ?? Path.Combine(AppContext.BaseDirectory, "Rules"),
            Port = port ?? reserved.Number,
            Clock = new AppTime(App.Clock),
            Seed = App.Options.Seed,
            TestIdentities = testAccounts,
            SendTextMessage = (_, text) => mainThread.Post(() => Show(text)),
            Log = App.Log.Warning,
        };

        // On a thread of its own: small machines have no other to spare for what the start waits for.
        server = Task.Factory.StartNew(
            () => StartServer(options, client), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    /// <summary>Points the game at this server.</summary>
    public void Start()
    {
        if (server is null) Prepare();
        var running = server!.GetAwaiter().GetResult();
        port = running.Address.Port;
        App.Get<ServerHosts>().UseForAll(running.Address);

        // A device that remembers no account may have lost its files: then it is the one that played here last.
        var isFound = !KnowsAccount && running.ReplaceDevice(App.Get<Device>().Id);
        if (DescribeLoss(running.Recovery, isFound) is { } text) TellAfterLogin(text);
    }

    /// <summary>Ends the server; started again, it answers at the same place.</summary>
    public void Stop()
    {
        if (server is { IsFaulted: false }) server.GetAwaiter().GetResult().Dispose();
        server = null;
    }

    protected override void OnStop()
    {
        Stop();
        reserved.Dispose();
    }

    /// <summary>Also makes the first request, which takes long: the first frame waits for the server's time.</summary>
    private static GameServer StartServer(GameServerOptions options, HttpClient client)
    {
        var started = GameServer.Start(options);
        _ = RequestTime(client, started.Address);
        return started;
    }

    private static async Task RequestTime(HttpClient client, Uri address)
    {
        try
        {
            using var answer = await client.GetAsync(new Uri(address, "timezone")).ConfigureAwait(false);
        }
        catch (Exception failure) when (failure is HttpRequestException or OperationCanceledException or ObjectDisposedException)
        {
            // The game has ended already; its own requests report problems.
        }
    }

    /// <summary>The text that tells the player what happened to the saved game; null when it is as it was left.</summary>
    private static int? DescribeLoss(DataRecovery recovery, bool isFound) => recovery switch
    {
        DataRecovery.RestoredBackup => TextId.SaveRestored,
        DataRecovery.StartedEmpty => TextId.SaveLost,
        DataRecovery.Created when KnowsAccount => TextId.SaveMissing,
        _ when isFound => TextId.SaveFound,
        _ => null,
    };

    /// <summary>Before the login the questions of the start would replace the dialog.</summary>
    private static void TellAfterLogin(int text)
    {
        UserDataManager.LoadDataComplete.Add(Tell);

        void Tell(bool isLoaded)
        {
            UserDataManager.LoadDataComplete.Remove(Tell);
            UIManager.Instance.ShowDialogOnLogin(new(Texts.Get(text)), UIGroup.THIRD, lockState: true);
        }
    }

    /// <summary>There is no phone to which a code could go: the game shows the Chinese or the English line itself.</summary>
    private static void Show(string text)
    {
        var lines = text.Split('\n');
        UIManager.Instance.ShowDialogOnLogin(new(LanguageManager.Instance.IsChinese ? lines[0] : lines[^1]), UIGroup.THIRD);
    }

    private string? InContent(string folder) => App.Files.Content is { } content ? Path.Combine(content, folder) : null;

    /// <summary>Server and game share one clock, also in headless runs.</summary>
    private sealed class AppTime(Clock clock) : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone => clock.Zone;

        public override DateTimeOffset GetUtcNow() => clock.UtcNow;
    }
}
