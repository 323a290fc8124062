/*
 * Runs each WebRequest on a pool thread and hands its result back through the main thread. Start
 * counts the request and launches RunAsync, which gets the answer through AnswerAsync and turns
 * failures into an error text; Finish then completes the request. OnStart must have run before the
 * first Start, since it fetches the parts used here.
 */
using System.Buffers;
using System.Net.Http.Headers;

namespace Brenvale.Engine;

/// <summary>Sends web requests in the background.</summary>
public sealed class Web : AppPart
{
    private const int BufferSize = 64 * 1024;
    /// <summary>
    /// Caps what is reserved on the word of a Content-Length header; a longer body still fits, as
    /// the stream grows.
    /// </summary>
    private const int MostReservedBytes = 16 * 1024 * 1024;
    private MainThread mainThread = null!;
    private Lockstep lockstep = null!;
    private int running;

    /// <summary>For code that works in the background itself; every request needs a limit of its own.</summary>
    public HttpClient Client { get; } = new(new SocketsHttpHandler { UseCookies = false, Proxy = new SystemProxy() })
    {
        // The client sets no limit itself, because RunAsync applies each request's own
        // TimeoutSeconds through a token.
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>True while a request waits for its answer.</summary>
    public bool IsBusy => running > 0;

    internal void Start(WebRequest request)
    {
        // Counted before the task starts, so that IsBusy holds as soon as Start returns.
        Interlocked.Increment(ref running);
        _ = lockstep.Join(Task.Run(() => RunAsync(request)));
    }

    protected override void OnStart() => (mainThread, lockstep) = (App.Get<MainThread>(), App.Get<Lockstep>());

    protected override void OnStop() => Client.Dispose();

    private async Task RunAsync(WebRequest request)
    {
        // These stay as they are unless the whole body arrives: a connection that breaks halfway
        // leaves status 0 and no bytes.
        var (status, bytes, error) = (0, Array.Empty<byte>(), "");
        try
        {
            using var timeout = CancellationTokenSource.CreateLinkedTokenSource(request.Cancellation);
            timeout.CancelAfter(lockstep.Limit(TimeSpan.FromSeconds(request.TimeoutSeconds)));
            (status, bytes) = await AnswerAsync(request, timeout.Token).ConfigureAwait(false);
            // A 404 keeps its status and body but counts as failed, and ReadAhead doesn't see it.
            if (status >= 400) error = $"HTTP {status}";
            else request.ReadAhead?.Invoke(bytes);
        }
        catch (OperationCanceledException)
        {
            // Abort and timeout both cancel the linked token; only the request's own token tells
            // them apart.
            error = request.Cancellation.IsCancellationRequested ? "Request aborted" : "Request timeout";
        }
        catch (Exception failure)
        {
            // Any exception must complete the request, since a routine waits for it.
            error = failure.Message;
        }

        mainThread.Post(() => lockstep.DeliverAfterLatency(() =>
        {
            // Lowered only at delivery, so IsBusy covers the wait for the main thread too.
            Interlocked.Decrement(ref running);
            request.Finish(status, bytes, error);
        }));
    }

    private async Task<(int Status, byte[] Bytes)> AnswerAsync(WebRequest request, CancellationToken cancellation)
    {
        var address = new Uri(request.Url);
        // A file address skips HTTP and reports 200; a missing file throws and ends as an error in
        // RunAsync.
        if (address.IsFile) return (200, await File.ReadAllBytesAsync(address.LocalPath, cancellation).ConfigureAwait(false));

        using var message = ToMessage(request, address);
        // Returns once the headers are in, so that ReadAsync can report progress while the body
        // arrives.
        using var answer = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancellation).ConfigureAwait(false);
        return ((int)answer.StatusCode, await ReadAsync(request, answer, cancellation).ConfigureAwait(false));
    }

    private static HttpRequestMessage ToMessage(WebRequest request, Uri address)
    {
        var message = new HttpRequestMessage(request.Method, address);
        if (request.Body is not null)
        {
            message.Content = new ByteArrayContent(request.Body);
            message.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(request.ContentType);
        }

        foreach (var (name, value) in request.Headers) message.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    private static async Task<byte[]> ReadAsync(WebRequest request, HttpResponseMessage answer, CancellationToken cancellation)
    {
        using var source = await answer.Content.ReadAsStreamAsync(cancellation).ConfigureAwait(false);

        // A buffer that grows leaves large garbage, whose collection pauses the frame.
        using var target = new MemoryStream((int)Math.Min(answer.Content.Headers.ContentLength ?? 0, MostReservedBytes));
        var buffer = ArrayPool<byte>.Shared.Rent(BufferSize);
        while (await source.ReadAsync(buffer, cancellation).ConfigureAwait(false) is var read and > 0)
        {
            target.Write(buffer, 0, read);
            // With 16,384 of 65,536 bytes read, progress is 0.25; without a stated length it stays
            // put until Finish sets 1.
            if (answer.Content.Headers.ContentLength is > 0 and var total) request.Progress = target.Length / (float)total;
        }

        ArrayPool<byte>.Shared.Return(buffer);
        // A body that exactly fills the reserved space is returned without a copy; otherwise
        // ToArray cuts off the unused end.
        return target.Length == target.Capacity ? target.GetBuffer() : target.ToArray();
    }
}
