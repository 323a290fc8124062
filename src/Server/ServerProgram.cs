/*
 * Starts the game server from command line options and keeps it running until the process is told
 * to stop. Main turns the words into GameServerOptions, prints the help when they don't fit, and
 * otherwise hands them to Serve, which blocks until SIGINT or SIGTERM. The exit code is 0 after a
 * normal stop, 1 when the data is refused as newer, and 2 for wrong options.
 */
using System.Net;
using System.Runtime.InteropServices;
using System.Security.Cryptography.X509Certificates;

namespace Brenvale.Server;

/// <summary>Runs the game server by itself: dotnet run --project src/Server.</summary>
internal static class ServerProgram
{
    private const string Help = """
        Runs the Brenvale game server.

          --urls URL            where it listens, with an IP address (http://127.0.0.1:5080)
          --data FOLDER         where it keeps its data (./server-data)
          --downloads FOLDER    what players download
          --bundles FOLDER      the asset bundles that players download
          --tables FOLDER       the game's design tables
          --certificate FILE    a PEM certificate with its key, for an https URL
        """;

    private static int Main(string[] words)
    {
        if (Options(words) is not { } options)
        {
            Console.Error.WriteLine(Help);
            return 2;
        }

        try
        {
            return Serve(options);
        }
        catch (NewerDataException problem)
        {
            Console.Error.WriteLine(problem.Message);
            return 1;
        }
    }

    private static int Serve(GameServerOptions options)
    {
        // The using declarations are undone in reverse order: the signal handlers go first, then
        // the event they set, and the server last.
        using var server = GameServer.Start(options);
        using var stop = new ManualResetEventSlim();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        Console.WriteLine(server.Address);
        stop.Wait();
        return 0;

        void End(PosixSignalContext signal)
        {
            // Without this the runtime would end the process by itself, and Serve would not get to
            // dispose the server.
            signal.Cancel = true;
            stop.Set();
        }
    }

    private static GameServerOptions? Options(string[] words)
    {
        // A new option must be added here, in the help and where the values are read below; a name
        // missing here only brings up the help.
        var known = new[] { "--urls", "--data", "--downloads", "--bundles", "--tables", "--certificate" };
        // Words come as pairs of name and value, so an odd count or an unknown name at an even
        // index is refused.
        if (words.Length % 2 != 0 || words.Where((_, i) => i % 2 == 0).Except(known).Any()) return null;

        var given = words.Chunk(2).ToDictionary(pair => pair[0], pair => pair[1]);
        // The one file has to hold both the certificate and its private key.
        var certificate = given.TryGetValue("--certificate", out var file) ? X509Certificate2.CreateFromPemFile(file) : null;
        // The host must parse as an IP address below, so localhost is replaced first; other host
        // names are refused.
        var url = given.GetValueOrDefault("--urls", "http://127.0.0.1:5080").Replace("localhost", "127.0.0.1");
        if (!Uri.TryCreate(url, UriKind.Absolute, out var place) || !IPAddress.TryParse(place.Host, out var host)) return null;
        // A certificate demands https and its absence http; an https URL without a certificate
        // shows the help.
        if (place.Scheme != (certificate is null ? "http" : "https")) return null;

        return new GameServerOptions
        {
            Host = host,
            Port = place.Port,
            DataFolder = given.GetValueOrDefault("--data", "server-data"),
            DownloadFolder = given.GetValueOrDefault("--downloads"),
            BundleFolder = given.GetValueOrDefault("--bundles"),
            TableFolder = given.GetValueOrDefault("--tables"),
            Certificate = certificate,
            Log = Console.Error.WriteLine,
        };
    }
}
