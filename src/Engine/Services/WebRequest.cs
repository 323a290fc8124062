using System.Text;

namespace Brenvale.Engine;

/// <summary>One HTTP request. Routines wait for it; its answer arrives with a frame.</summary>
public sealed class WebRequest : IWaitable, IDisposable
{
    private readonly CancellationTokenSource cancellation = new();

    private bool isDisposed;

    internal WebRequest(HttpMethod method, string url) => (Method, Url, Cancellation) = (method, url, cancellation.Token);

    public string Url { get; }

    public Dictionary<string, string> Headers { get; } = [];

    public byte[]? Body { get; set; }

    public string ContentType { get; set; } = "application/json";

    public float TimeoutSeconds { get; set; } = 15;

    /// <summary>Reads a successful answer in the background, before the request is done. It must not throw.</summary>
    public Action<byte[]>? ReadAhead { get; set; }

    public bool IsDone { get; private set; }

    /// <summary>0 to 1, as far as the server says how much there is.</summary>
    public float Progress { get; internal set; }

    public int Status { get; private set; }

    /// <summary>What went wrong; empty when the server answered with success.</summary>
    public string Error { get; private set; } = "";

    public bool HasFailed => Error != "";

    public byte[] Bytes { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Bytes);

    internal HttpMethod Method { get; }

    internal CancellationToken Cancellation { get; }

    public static WebRequest Get(string url) => new(HttpMethod.Get, url);

    public static WebRequest Post(string url, string body) => new(HttpMethod.Post, url) { Body = Encoding.UTF8.GetBytes(body) };

    /// <summary>Starts the request; yield what this returns.</summary>
    public WebRequest Send()
    {
        App.Current.Get<Web>().Start(this);
        return this;
    }

    /// <summary>Gives the request up; it ends as failed.</summary>
    public void Abort()
    {
        if (!isDisposed) cancellation.Cancel();
    }

    public void Dispose()
    {
        Abort();
        isDisposed = true;
        cancellation.Dispose();
    }

    internal void Finish(int status, byte[] bytes, string error)
    {
        Status = status;
        Bytes = bytes;
        Error = error;
        Progress = 1;
        IsDone = true;
    }
}
