using System.Globalization;
using System.Net;
using Brenvale.Storage;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.FileProviders;
using Microsoft.Extensions.Hosting;

namespace Brenvale.Server;

/// <summary>A running game server.</summary>
public sealed class GameServer : IDisposable
{
    private static readonly TimeSpan ShutdownTimeout = TimeSpan.FromSeconds(2);

    private readonly WebApplication app;
    private readonly RequestDesk desk;

    private GameServer(WebApplication app, RequestDesk desk)
    {
        this.app = app;
        this.desk = desk;
        Address = new Uri(app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First());
    }

    /// <summary>Where the server answers.</summary>
    public Uri Address { get; }

    /// <summary>What had to be done about a damaged database; the player should be told.</summary>
    public DataRecovery Recovery => desk.Recovery;

    /// <summary>Starts a server; it answers when the call returns.</summary>
    public static GameServer Start(GameServerOptions options)
    {
        if (!IPAddress.IsLoopback(options.Host) && options.Certificate is null)
            throw new ArgumentException("A server that other machines can reach needs a certificate.", nameof(options));

        // The data opens while the web server starts: each takes about half of the time.
        var desk = Task.Run(() => new RequestDesk(options));
        var app = Build(options, desk);
        try
        {
            app.StartAsync().GetAwaiter().GetResult();
            return new GameServer(app, desk.GetAwaiter().GetResult());
        }
        catch
        {
            ((IDisposable)app).Dispose();
            desk.ContinueWith(opened => opened.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
            throw;
        }
    }

    /// <summary>
    /// Gives the accounts of the device that played last to another one, whose own files were lost. Only for a server that runs for one
    /// device alone. False when nobody has played yet, or when the server knows the device.
    /// </summary>
    public bool ReplaceDevice(string deviceId) => desk.ReplaceDevice(deviceId);

    /// <summary>Lets running requests end and closes the data.</summary>
    public void Dispose()
    {
        using var timeout = new CancellationTokenSource(ShutdownTimeout);
        app.StopAsync(timeout.Token).GetAwaiter().GetResult();
        ((IDisposable)app).Dispose();
        desk.Dispose();
    }

    private static WebApplication Build(GameServerOptions options, Task<RequestDesk> desk)
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Listen(options.Host, options.Port, listen =>
            {
                if (options.Certificate is { } certificate) listen.UseHttps(certificate);
            });
        });

        builder.Services.AddSingleton<IHostLifetime, EmbeddedHostLifetime>();
        var app = builder.Build();
        BundleDownloads.Serve(app, options.BundleFolder);
        if (IPAddress.IsLoopback(options.Host)) app.Use(LoopbackGuard.RefuseForeign);
        ServeDownloads(app, "/downloadFile", options.DownloadFolder);
        ServeDownloads(app, "/downloadFile/Config", Path.Combine(options.RuleFolder, "Switches"));
        app.Run(http => (http.Request.Method, http.Request.Path.Value) switch
        {
            ("POST", _) => Serve(http, desk),
            ("GET", "/timezone") => http.Response.WriteAsync(TimeText(options.Clock)),
            _ => NotFound(http),
        });
        return app;
    }

    private static async Task Serve(HttpContext http, Task<RequestDesk> desk) => await (await desk).Serve(http);

    private static void ServeDownloads(WebApplication app, string requestPath, string? folder)
    {
        if (!Directory.Exists(folder)) return;

        app.UseStaticFiles(new StaticFileOptions
        {
            RequestPath = requestPath,
            FileProvider = new PhysicalFileProvider(Path.GetFullPath(folder)),
            ServeUnknownFileTypes = true,
        });
    }

    private static string TimeText(TimeProvider clock) =>
        clock.GetUtcNow().ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    private static Task NotFound(HttpContext http)
    {
        http.Response.StatusCode = StatusCodes.Status404NotFound;
        return Task.CompletedTask;
    }
}
