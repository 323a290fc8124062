using System.Net;
using Microsoft.AspNetCore.Http;

namespace Brenvale.Server;

/// <summary>Keeps web pages in the player's browser away from a server on loopback (cross-site requests, DNS rebinding).</summary>
internal static class LoopbackGuard
{
    public static Task RefuseForeign(HttpContext http, RequestDelegate next)
    {
        if (IsLoopback(http.Request.Host.Host) && HasOwnOrigin(http.Request)) return next(http);

        http.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }

    private static bool IsLoopback(string host) =>
        host.Equals("localhost", StringComparison.OrdinalIgnoreCase)
        || (IPAddress.TryParse(host, out var address) && IPAddress.IsLoopback(address));

    /// <summary>The game sends no origin; a browser names the page that asks.</summary>
    private static bool HasOwnOrigin(HttpRequest request) =>
        request.Headers.Origin.Count == 0 || request.Headers.Origin == $"{request.Scheme}://{request.Host}";
}
