/*
 * Buffers a request's body in memory under one size limit, tested first against the declared
 * length and then against the bytes that really arrive. RequestDesk turns a null into
 * INVALID_PARAM.
 */
using Brenvale.Protocol;
using Microsoft.AspNetCore.Http;

namespace Brenvale.Server;

/// <summary>Reads what a request carries.</summary>
internal static class RequestBody
{
    private const int Most = NetLimits.RequestBytes;

    /// <summary>The whole body; null when it is larger than 1 MiB or malformed.</summary>
    public static async ValueTask<byte[]?> Read(HttpRequest request, CancellationToken aborted)
    {
        try
        {
            // A body sent in chunks has no ContentLength, and null > Most is false, so it is left
            // to ReadParts to count it.
            return request.ContentLength > Most ? null : await ReadParts(request, aborted);
        }
        catch (IOException)
        {
            return null;
        }
    }

    private static async ValueTask<byte[]?> ReadParts(HttpRequest request, CancellationToken aborted)
    {
        using var body = new MemoryStream((int)(request.ContentLength ?? 0));
        var part = new byte[Math.Min(Most, 16 * 1024)];
        while (await request.Body.ReadAsync(part, aborted) is > 0 and var length)
        {
            if (body.Length + length > Most) return null;
            body.Write(part, 0, length);
        }
        return body.ToArray();
    }
}
