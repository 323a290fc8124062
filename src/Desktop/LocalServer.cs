using Brenvale.Engine;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;
using Brenvale.Server;

namespace Brenvale.Desktop;

/// <summary>The game server inside the game's own process: with it the game needs no network.</summary>
public sealed class LocalServer : AppPart
{
    private GameServer? server;
    private int port;

    /// <summary>Starts the server and sends the game to it. It answers when this returns.</summary>
    /// <param name="testAccounts">Social accounts to which anybody may sign in.</param>
    public void Start(params IReadOnlyCollection<string> testAccounts)
    {
        var mainThread = App.Get<MainThread>();
        server = GameServer.Start(new GameServerOptions
        {
            DataFolder = Path.Combine(App.Files.Data, "server"),
            DownloadFolder = InContent("downloads"),
            TableFolder = InContent("ExcelData"),
            Port = port,
            Clock = new AppTime(App.Clock),
            TestIdentities = testAccounts,
            SendTextMessage = (_, text) => mainThread.Post(() => Show(text)),
            Log = App.Log.Warning,
        });
        port = server.Address.Port;
        App.Get<ServerHosts>().UseForAll(server.Address);
    }

    /// <summary>Ends the server; started again, it answers at the same place.</summary>
    public void Stop()
    {
        server?.Dispose();
        server = null;
    }

    protected override void OnStop() => Stop();

    /// <summary>There is no phone to which a code could go: the game shows it itself.</summary>
    private static void Show(string text) =>
        UIManager.Instance.ShowCommonDialogOnLogin(CommonDialogEnumType.OnlyYes, bodyInfoText: text, group: UIGroup.THIRD);

    private string? InContent(string folder) => App.Files.Content is { } content ? Path.Combine(content, folder) : null;

    /// <summary>Server and game live by one clock, also where time only passes with the frames.</summary>
    private sealed class AppTime(Clock clock) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => clock.UtcNow;
    }
}
