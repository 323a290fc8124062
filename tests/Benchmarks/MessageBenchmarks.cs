/*
 * Runs a real server on a temporary folder and sends it requests through one HttpClient. The
 * set-up logs in once and keeps the user's number and token, which AddGoods puts into the headers
 * of its messages. Time is the baseline, so the ratio shows what a booked message costs beyond the
 * plain way there and back.
 */
using BenchmarkDotNet.Attributes;
using Brenvale.Protocol;
using Brenvale.Server;

namespace Brenvale.Benchmarks;

/// <summary>A booked message there and back on loopback, beside a request for which the server has nothing to do.</summary>
[MemoryDiagnoser]
public class MessageBenchmarks
{
    private readonly string folder = Directory.CreateTempSubdirectory("brenvale-benchmark-").FullName;
    private readonly HttpClient http = new();
    private GameServer server = null!;
    private LoginData login = null!;

    [GlobalSetup]
    public async Task Start()
    {
        server = GameServer.Start(new GameServerOptions { DataFolder = folder });
        // Must precede the first request: the paths are relative, and HttpClient refuses a new
        // base address once it has sent something.
        http.BaseAddress = server.Address;
        var request = new LoginRequest("the device of the benchmark's player", AccountKind.Device);
        using var reply = await http.PostAsync(AccountPaths.Login, new ByteArrayContent(WireJson.Write(request)));
        login = WireJson.Read<MessageDataTemplate<LoginData>>(await reply.Content.ReadAsByteArrayAsync()).data!;
    }

    [GlobalCleanup]
    public void Stop()
    {
        http.Dispose();
        // The server stops before its data folder is deleted.
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Benchmark(Baseline = true)]
    public Task<string> Time() => http.GetStringAsync("timezone");

    [Benchmark]
    public async Task<byte[]> AddGoods()
    {
        var body = new GoodsSynAddSubData { addResourceBodyList = [new() { type = Goods.Coin, addValues = 1 }] };
        // A request message can be sent only once, so each call builds its own, and that cost is
        // measured too.
        using var request = new HttpRequestMessage(HttpMethod.Post, "checkorder/" + NetMessagePaths.Of(NetMessageId.PLAYER_GOODS_SYNGOODS));
        request.Content = new ByteArrayContent(WireJson.Write(body));
        request.Headers.Add(NetHeaders.UserId, $"{login.UserId}");
        request.Headers.Add(NetHeaders.Token, login.Token);
        // A new identifier per call keeps any two messages from looking like the same one sent
        // twice.
        request.Headers.Add(NetHeaders.Uuid, $"{Guid.NewGuid()}");
        using var reply = await http.SendAsync(request);
        return await reply.Content.ReadAsByteArrayAsync();
    }
}
