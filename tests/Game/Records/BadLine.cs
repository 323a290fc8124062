using System.Net;
using System.Text;
using Brenvale.Engine;
using Brenvale.Game.Tests.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Records;

/// <summary>Stands between the game and its server while something is to go wrong there.</summary>
internal sealed class BadLine : IDisposable
{
    private static readonly byte[] refusal = Encoding.UTF8.GetBytes($$"""{"code":{{NetWorkErrorCode.SERVER_ERROR}},"message":""}""");

    private readonly HttpListener listener;
    private readonly HttpClient client = new();
    private readonly ServerHosts hosts;
    private readonly Uri address, server;
    private volatile bool hasFailed;

    public BadLine(App app)
    {
        hosts = app.Get<ServerHosts>();
        server = hosts.OverseasApi;
        (listener, address) = OddServer.StartListener();
        _ = Listen();
    }

    /// <summary>Whether a message of the game has met the fault.</summary>
    public bool HasFailed => hasFailed;

    public LineFault Fault
    {
        get;
        set
        {
            field = value;
            if (value != LineFault.None) hasFailed = false;
            hosts.OverseasApi = hosts.DomesticApi = value == LineFault.None ? server : address;
        }
    }

    public void Dispose()
    {
        Fault = LineFault.None;
        listener.Close();
        client.Dispose();
    }

    /// <summary>Saves and the counts that the game fetches after a fault get through.</summary>
    private static bool IsMessage(HttpListenerRequest request) => request.HttpMethod == "POST"
        && request.RawUrl!.StartsWith("/checkorder/", StringComparison.Ordinal)
        && !request.RawUrl.EndsWith(NetMessagePaths.Of(NetMessageId.DAILY_SYN_GOODS_DATA), StringComparison.Ordinal);

    private async Task Listen()
    {
        while (listener.IsListening)
        {
            try
            {
                await Answer(await listener.GetContextAsync());
            }
            catch (Exception closed) when (closed is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
        }
    }

    private async Task Answer(HttpListenerContext http)
    {
        var fails = IsMessage(http.Request);
        hasFailed |= fails;
        var (status, reply) = (fails ? Fault : LineFault.None) switch
        {
            LineFault.Refusal => (HttpStatusCode.OK, refusal),
            LineFault.NoServer => (HttpStatusCode.BadGateway, []),
            LineFault.LostReply => (HttpStatusCode.GatewayTimeout, (await Forward(http.Request)).Reply),
            _ => await Forward(http.Request),
        };
        http.Response.StatusCode = (int)status;
        http.Response.Close(reply, willBlock: false);
    }

    private async Task<(HttpStatusCode Status, byte[] Reply)> Forward(HttpListenerRequest request)
    {
        using var message = new HttpRequestMessage(new HttpMethod(request.HttpMethod), new Uri(server, request.RawUrl));
        if (request.HasEntityBody) message.Content = new StreamContent(request.InputStream);
        foreach (var name in request.Headers.AllKeys.Where(name => name is not ("Host" or "Content-Length")))
        {
            if (!message.Headers.TryAddWithoutValidation(name!, request.Headers[name]))
                message.Content?.Headers.TryAddWithoutValidation(name!, request.Headers[name]);
        }

        using var reply = await client.SendAsync(message);
        return (reply.StatusCode, await reply.Content.ReadAsByteArrayAsync());
    }
}
