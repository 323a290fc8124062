/*
 * Lets asset bundles be fetched under a versioned address although one folder holds them. The
 * rewriting step must be registered before the static files, which would otherwise see the
 * versioned path.
 */
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.FileProviders;

namespace Brenvale.Server;

/// <summary>Serves the asset bundles. One folder answers for every version: the game checks what it gets against its catalogue.</summary>
internal static partial class BundleDownloads
{
    private const string Root = "/downloadFile/Brenvale/Android";

    public static void Serve(WebApplication app, string? folder)
    {
        if (!Directory.Exists(folder)) return;

        app.Use((http, next) =>
        {
            // A request for Root/Version_12/a.bundle goes on as Root/a.bundle; paths with a
            // further folder below the version do not match and pass unchanged.
            if (Address().Match(http.Request.Path.Value ?? "") is { Success: true } match) http.Request.Path = Root + match.Groups[1].Value;
            return next(http);
        });
        app.UseStaticFiles(new StaticFileOptions
        {
            RequestPath = Root,
            FileProvider = new PhysicalFileProvider(Path.GetFullPath(folder)),
            ServeUnknownFileTypes = true,
        });
    }

    [GeneratedRegex($"^{Root}/Version_[0-9]+(/[^/]+)$")]
    private static partial Regex Address();
}
