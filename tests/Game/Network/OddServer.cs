using System.Collections.Specialized;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brenvale.Game.Tests.Network;

/// <summary>Answers everything with what a test tells it to, and keeps silent when told nothing.</summary>
internal sealed class OddServer : IDisposable
{
    private readonly HttpListener listener;
    private readonly SemaphoreSlim change = new(0);
    private readonly List<NameValueCollection> headers = [];
    private volatile Reply? answer;

    public OddServer()
    {
        (listener, Address) = StartListener();
        _ = Listen();
    }

    public Uri Address { get; }

    public List<string> Requests { get; } = [];

    /// <summary>What the last request brought.</summary>
    public string LastBody { get; private set; } = "";

    /// <summary>Answers what waits and what comes.</summary>
    public void Say(int status, string body)
    {
        answer = new Reply(status, body);
        change.Release(100);
    }

    /// <summary>The headers of the requests so far whose address ends with this path.</summary>
    public List<NameValueCollection> HeadersOf(string path)
    {
        lock (Requests) return [.. headers.Where((_, index) => Requests[index].EndsWith(path, StringComparison.Ordinal))];
    }

    /// <summary>Starts a listener on a free port.</summary>
    public static (HttpListener Listener, Uri Address) StartListener()
    {
        for (var tries = 1; ; tries++)
        {
            var (listener, address) = (new HttpListener(), FindFreeAddress());
            listener.Prefixes.Add(address.AbsoluteUri);
            try
            {
                listener.Start();
                return (listener, address);
            }
            catch (HttpListenerException) when (tries < 10)
            {
                // A listener can't ask for port 0, and another socket has taken this port since it was found free.
            }
        }
    }

    public void Dispose() => listener.Close();

    private static Uri FindFreeAddress()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return new Uri($"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/");
    }

    private async Task Listen()
    {
        while (listener.IsListening)
        {
            try
            {
                _ = Answer(await listener.GetContextAsync());
            }
            catch (Exception closed) when (closed is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
        }
    }

    private async Task Answer(HttpListenerContext http)
    {
        using var body = new StreamReader(http.Request.InputStream);
        LastBody = await body.ReadToEndAsync();
        lock (Requests)
        {
            headers.Add(http.Request.Headers);
            Requests.Add(http.Request.RawUrl!);
        }

        while (answer is null) await change.WaitAsync();
        http.Response.StatusCode = answer.Status;
        http.Response.Close(Encoding.UTF8.GetBytes(answer.Body), willBlock: false);
    }

    private sealed record Reply(int Status, string Body);
}
