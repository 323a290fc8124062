/*
 * Starts the built server executable as a separate process and checks its first line of output,
 * its exit codes and its help text. Each test stores the process in a field, so that Dispose can
 * end it even after a failed assertion.
 */
using System.Diagnostics;

namespace Brenvale.Server.Tests;

/// <summary>The server as a program of its own.</summary>
public sealed class ServerProgramTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brenvale-server-").FullName;
    /// <summary>
    /// One limit for all waiting in a test: a server that hangs ends in a cancelled wait instead of
    /// blocking the run.
    /// </summary>
    private readonly CancellationTokenSource patience = new(TimeSpan.FromMinutes(1));
    private Process? program;

    public void Dispose()
    {
        // The process must end before its data folder is deleted.
        if (program is { HasExited: false }) program.Kill();
        program?.Dispose();
        patience.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task ItTellsWhereItListensAndEndsWhenItIsAskedTo()
    {
        // Port 0 lets the system pick a free port, so the real address is known only from the line
        // the program prints.
        program = Start("--urls", "http://localhost:0", "--data", folder);
        var address = new Uri((await program.StandardOutput.ReadLineAsync(patience.Token))!);
        using (var http = new HttpClient()) Assert.NotEmpty(await http.GetStringAsync(new Uri(address, "timezone"), patience.Token));

        // Without a signal name, kill asks the process to terminate, so it can still shut down in
        // order and return 0.
        using var end = Process.Start("kill", $"{program.Id}");
        await program.WaitForExitAsync(patience.Token);
        Assert.Equal((0, true), (program.ExitCode, File.Exists(Path.Combine(folder, "server.db"))));
    }

    [Theory]
    [InlineData("--port", "80")]
    [InlineData("--data")]
    [InlineData("--urls", "https://127.0.0.1:0")]
    [InlineData("--urls", "http://example.org")]
    public async Task WrongOptionsAreAnsweredWithTheHelp(params string[] options)
    {
        program = Start(options);
        await program.WaitForExitAsync(patience.Token);
        Assert.Equal(2, program.ExitCode);
        Assert.Contains("--certificate", await program.StandardError.ReadToEndAsync(patience.Token));
    }

    private static Process Start(params string[] options) => Process.Start(
        new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Brenvale.Server"), options)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
}
