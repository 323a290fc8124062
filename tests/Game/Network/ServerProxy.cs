/*
 * Puts a local HTTP listener between a game and its server. Listen takes one request at a time and
 * passes it to Answer, where a derived class makes up a reply or gets the real one through
 * Forward. The game's requests come here only while IsBetween is true, and Dispose sends them back
 * to the server.
 */
using System.Net;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

/// <summary>Stands between a game and its server, and answers what a test wants to be otherwise.</summary>
internal abstract class ServerProxy : IDisposable
{
    private readonly ServerHosts hosts;
    private readonly HttpListener listener;
    private readonly HttpClient client = new();
    private readonly Uri address, server;

    protected ServerProxy(App app)
    {
        hosts = app.Get<ServerHosts>();
        // Read before IsBetween can replace it; otherwise Forward would send requests back to this
        // proxy.
        server = hosts.OverseasApi;
        (listener, address) = OddServer.StartListener();
        // Listening begins before a derived constructor has run, so IsBetween should be set only
        // when the fields that Answer needs are ready.
        _ = Task.Run(Listen);
    }

    /// <summary>Whether the game's requests come here: not before this is set.</summary>
    protected bool IsBetween
    {
        set => hosts.OverseasApi = hosts.DomesticApi = value ? address : server;
    }

    public virtual void Dispose()
    {
        // The game gets its server back before the listener closes, so new requests don't run into
        // a closed port.
        IsBetween = false;
        listener.Close();
        client.Dispose();
    }

    protected abstract Task<(HttpStatusCode Status, byte[] Reply)> Answer(HttpListenerRequest request);

    /// <param name="isRepeated">Whether the server gets the same in another request before.</param>
    protected async Task<(HttpStatusCode Status, byte[] Reply)> Forward(HttpListenerRequest request, bool isRepeated = false)
    {
        // The request's stream can be read only once, but a repeated request needs the body twice.
        using var body = new MemoryStream();
        await request.InputStream.CopyToAsync(body);
        if (isRepeated)
        {
            var uuid = request.Headers[NetHeaders.Uuid];
            // Under a new id the server takes the first copy for a request of its own. The
            // original id is then restored, and the game gets only the second reply.
            request.Headers[NetHeaders.Uuid] = $"{Guid.NewGuid()}";
            await Send(request, body.ToArray());
            request.Headers[NetHeaders.Uuid] = uuid;
        }

        return await Send(request, body.ToArray());
    }

    private async Task<(HttpStatusCode Status, byte[] Reply)> Send(HttpListenerRequest request, byte[] body)
    {
        using var message = new HttpRequestMessage(new HttpMethod(request.HttpMethod), new Uri(server, request.RawUrl));
        if (request.HasEntityBody) message.Content = new ByteArrayContent(body);
        // HttpClient sets these two itself for the new target and body. Headers that belong to the
        // content, such as Content-Type, are refused by the message and go to its content instead.
        foreach (var name in request.Headers.AllKeys.Where(name => name is not ("Host" or "Content-Length")))
        {
            if (!message.Headers.TryAddWithoutValidation(name!, request.Headers[name]))
                message.Content?.Headers.TryAddWithoutValidation(name!, request.Headers[name]);
        }

        using var reply = await client.SendAsync(message);
        return (reply.StatusCode, await reply.Content.ReadAsByteArrayAsync());
    }

    private async Task Listen()
    {
        while (listener.IsListening)
        {
            // Closing the listener makes this wait throw, outside the try, which ends the loop.
            var http = await listener.GetContextAsync();
            try
            {
                var (status, reply) = await Answer(http.Request);
                http.Response.StatusCode = (int)status;
                http.Response.Close(reply, willBlock: false);
            }
            catch (Exception error) when (listener.IsListening)
            {
                // Without an answer the game's test would wait for ever.
                Console.WriteLine(error);
                http.Response.Abort();
            }
        }
    }
}
