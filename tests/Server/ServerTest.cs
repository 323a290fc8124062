using System.Collections.Concurrent;
using System.Text;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

/// <summary>A real server with an own folder and clock, asked over a real connection.</summary>
public abstract class ServerTest : IDisposable
{
    private GameServer? server;

    internal ManualClock Clock { get; } = new();

    protected string Folder { get; } = Directory.CreateTempSubdirectory("brenvale-server-").FullName;

    protected HttpClient Http { get; } = new();

    /// <summary>What the server logged; nothing must be left at the end of a test.</summary>
    protected ConcurrentQueue<string> Log { get; } = [];

    protected ConcurrentQueue<(string Phone, string Text)> TextMessages { get; } = [];

    protected GameServer Server => server ??= GameServer.Start(Options());

    /// <summary>Where requests go instead, when a test runs a server of its own.</summary>
    protected Uri? OtherAddress { get; set; }

    public virtual void Dispose()
    {
        Http.Dispose();
        server?.Dispose();
        Directory.Delete(Folder, recursive: true);
        Assert.Empty(Log);
        GC.SuppressFinalize(this);
    }

    protected void Restart()
    {
        server?.Dispose();
        server = null;
    }

    /// <summary>Puts a file where the server looks for it: below "rules", "tables" or "downloads".</summary>
    protected void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    protected void Write(string path, byte[] bytes)
    {
        var file = Path.Combine(Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
    }

    /// <summary>Gives the server a design table with these rows.</summary>
    protected void WriteTable(string name, params object[][] rows) => Write($"tables/{name}.bytes", DesignTable.Write(rows));

    /// <summary>Gives the server the game's real tables instead of written ones.</summary>
    protected void UseGameTables()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "../../../content/ExcelData"), "*.bytes"))
            Write("tables/" + Path.GetFileName(file), File.ReadAllBytes(file));
    }

    protected async Task<TestPlayer> LogIn(string device = "the device of the first player")
    {
        var login = await Post<LoginData>(AccountPaths.Login, new LoginRequest(device, AccountKind.Device));
        return new TestPlayer(this, login.data!);
    }

    internal async Task<MessageDataTemplate<T>> Post<T>(string path, object? record, params (string Name, string Value)[] headers)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(OtherAddress ?? Server.Address, path));
        request.Content = new ByteArrayContent(record as byte[] ?? (record is null ? [] : WireJson.Write(record)));
        foreach (var (name, value) in headers) request.Headers.Add(name, value);

        using var response = await Http.SendAsync(request);
        Assert.True(response.IsSuccessStatusCode, $"{path}: {response.StatusCode}");
        return WireJson.Read<MessageDataTemplate<T>>(await response.Content.ReadAsByteArrayAsync());
    }

    private GameServerOptions Options() => new()
    {
        DataFolder = Path.Combine(Folder, "data"),
        DownloadFolder = Path.Combine(Folder, "downloads"),
        TableFolder = Path.Combine(Folder, "tables"),
        RuleFolder = Directory.Exists(Path.Combine(Folder, "rules"))
            ? Path.Combine(Folder, "rules")
            : Path.Combine(AppContext.BaseDirectory, "Rules"),
        Clock = Clock,
        Seed = 1,
        TestIdentities = ["ada", "bob"],
        SendTextMessage = (phone, text) => TextMessages.Enqueue((phone, text)),
        Log = Log.Enqueue,
    };
}
