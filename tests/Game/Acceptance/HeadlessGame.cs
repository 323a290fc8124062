/*
 * Starts the game's assembly with dotnet as a process of its own, writes the script to its
 * standard input and waits for its end. Options are split at spaces, so a path among them must not
 * contain one.
 */
using System.Diagnostics;
using Brenvale.Desktop;

namespace Brenvale.Game.Tests.Acceptance;

/// <summary>Runs the game's executable without a window until it ends.</summary>
internal static class HeadlessGame
{
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    /// <summary>The exit code, and what the game printed.</summary>
    public static async Task<(int Code, string Text)> Run(string content, string data, string options, string script = "")
    {
        string[] words =
        [
            typeof(LocalServer).Assembly.Location, "--headless", "--content", content, "--data", data,
            .. options.Split(' ', StringSplitOptions.RemoveEmptyEntries),
        ];
        using var game = Process.Start(new ProcessStartInfo("dotnet", words)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        using var limit = new CancellationTokenSource(patience);
        // Killing a game that hangs closes its streams, so the reads below end too.
        using var end = limit.Token.Register(game.Kill);
        // Reading of errors begins before the output is awaited; otherwise a full error pipe could
        // block the game while this side waits for output.
        var errors = game.StandardError.ReadToEndAsync();
        game.StandardInput.Write(script);
        game.StandardInput.Close();
        var text = await game.StandardOutput.ReadToEndAsync() + await errors;
        await game.WaitForExitAsync();
        return (game.ExitCode, text);
    }
}
