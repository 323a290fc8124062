using System.Diagnostics;

namespace Brenvale.Server.Tests;

/// <summary>The server as a program of its own.</summary>
public sealed class ServerProgramTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brenvale-server-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task ItTellsWhereItListensAndEndsWhenItIsAskedTo()
    {
        using var program = Start("--urls", "http://localhost:0", "--data", folder);
        var address = new Uri((await program.StandardOutput.ReadLineAsync())!);
        using (var http = new HttpClient()) Assert.NotEmpty(await http.GetStringAsync(new Uri(address, "timezone")));

        using var kill = Process.Start("kill", $"{program.Id}");
        await program.WaitForExitAsync();
        Assert.Equal((0, true), (program.ExitCode, File.Exists(Path.Combine(folder, "server.db"))));
    }

    [Theory]
    [InlineData("--port", "80")]
    [InlineData("--data")]
    [InlineData("--urls", "https://127.0.0.1:0")]
    [InlineData("--urls", "http://example.org")]
    public async Task ItExplainsItselfInsteadOfGuessing(params string[] words)
    {
        using var program = Start(words);
        Assert.Contains("--certificate", await program.StandardError.ReadToEndAsync());
        await program.WaitForExitAsync();
        Assert.Equal(2, program.ExitCode);
    }

    private static Process Start(params string[] words) => Process.Start(
        new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Brenvale.Server"), words)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
}
