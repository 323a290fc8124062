using System.Net;
using System.Text;
using Brenvale.Engine;
using Brenvale.Game.Tests.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Player;

/// <summary>Stands between game and server, and spoils the next replies of one path after the server has booked them.</summary>
internal sealed class LossyProxy : IDisposable
{
    private readonly ServerHosts hosts;
    private readonly HttpListener listener;
    private readonly HttpClient server;
    private readonly string path;
    private readonly HttpStatusCode status;
    private readonly byte[] body;
    private int toSpoil;

    /// <param name="status">With status 200 the game gets a page that it can't read.</param>
    /// <param name="body">What it gets instead of that page: a made-up reply.</param>
    public LossyProxy(App app, string path, int count = 1, HttpStatusCode status = HttpStatusCode.BadGateway, string body = "<html>")
    {
        this.path = path;
        toSpoil = count;
        this.status = status;
        this.body = Encoding.UTF8.GetBytes(body);
        hosts = app.Get<ServerHosts>();
        server = new HttpClient { BaseAddress = hosts.OverseasApi };
        (listener, var address) = OddServer.StartListener();
        hosts.OverseasApi = hosts.DomesticApi = address;
        _ = Task.Run(Forward);
    }

    public void Dispose()
    {
        hosts.OverseasApi = hosts.DomesticApi = server.BaseAddress!;
        listener.Close();
        server.Dispose();
    }

    private async Task Forward()
    {
        while (listener.IsListening)
        {
            var http = await listener.GetContextAsync();
            try
            {
                await Answer(http);
            }
            catch (Exception error) when (listener.IsListening)
            {
                // Without an answer the game's test would wait for ever.
                Console.WriteLine(error);
                http.Response.Abort();
            }
        }
    }

    private async Task Answer(HttpListenerContext http)
    {
        using var request = new HttpRequestMessage(new HttpMethod(http.Request.HttpMethod), http.Request.RawUrl);
        if (http.Request.HasEntityBody) request.Content = new StreamContent(http.Request.InputStream);
        foreach (var name in new[] { NetHeaders.UserId, NetHeaders.Token, NetHeaders.Uuid })
        {
            if (http.Request.Headers[name] is { } value) request.Headers.Add(name, value);
        }

        using var reply = await server.SendAsync(request);
        var isSpoiled = http.Request.RawUrl!.Contains(path) && toSpoil-- > 0;
        http.Response.StatusCode = (int)(isSpoiled ? status : reply.StatusCode);
        http.Response.Close(isSpoiled ? body : await reply.Content.ReadAsByteArrayAsync(), willBlock: false);
    }
}
