using Brenvale.Server;

namespace Brenvale.Game.Tests.Network;

/// <summary>A real server on loopback, and games that play on it.</summary>
public abstract class NetworkTest : IDisposable
{
    private readonly List<NetworkGame> games = [];
    private readonly ReservedPort reserved = new();
    private GameServer? server;
    private int? port;

    protected string Folder { get; } = Directory.CreateTempSubdirectory("brenvale-network-").FullName;

    protected Uri Address => server!.Address;

    protected NetworkTest() => StartServer();

    public virtual void Dispose()
    {
        foreach (var game in games) game.Dispose();
        StopServer();
        reserved.Dispose();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Starts the server, with all it knew, where it was before.</summary>
    protected void StartServer()
    {
        server = GameServer.Start(new GameServerOptions
        {
            DataFolder = Path.Combine(Folder, "server"),
            DownloadFolder = Directory.CreateDirectory(Path.Combine(Folder, "downloads")).FullName,
            TestIdentities = ["ada", "bob"],
            Port = port ?? reserved.Number,
        });
        port = server.Address.Port;
    }

    protected void StopServer()
    {
        server?.Dispose();
        server = null;
    }

    /// <summary>A game on a device; the same name is the same device, started again.</summary>
    internal NetworkGame Game(string device = "device") =>
        Add(new NetworkGame(new Uri($"http://127.0.0.1:{port}"), Path.Combine(Folder, device)));

    internal NetworkGame Add(NetworkGame game)
    {
        games.Add(game);
        return game;
    }
}
