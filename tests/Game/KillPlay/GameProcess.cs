using System.Diagnostics;
using System.Globalization;

namespace Brenvale.Game.Tests.KillPlay;

/// <summary>The real executable without a window, playing a script and reporting what it shows.</summary>
internal sealed class GameProcess : IDisposable
{
    private const string ShownPrefix = "shown: ";
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(3);
    private readonly Process process;
    private readonly Task<string> errors;

    /// <param name="landing">Leads to the screen from which the belongings are reported.</param>
    public GameProcess(string dataFolder, TimeSpan ahead, string landing, string script)
    {
        string[] words =
        [
            Path.Combine(AppContext.BaseDirectory, "brenvale.dll"), "--headless", "--script", "-", "--seed", "1", "--data", dataFolder,
            "--content", TestContent.Folder, "--days", ahead.TotalDays.ToString(CultureInfo.InvariantCulture),
        ];
        process = Process.Start(new ProcessStartInfo("dotnet", words)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        errors = process.StandardError.ReadToEndAsync();
        process.StandardInput.WriteLine($"{landing}; watch; wait 0.1; {script}");
    }

    /// <summary>The player's belongings at first, and after each frame that has changed them or sent a request.</summary>
    public List<string[]> Shown { get; } = [];

    /// <summary>Reads until so many states have been shown, or the script has ended.</summary>
    public void WaitForShown(int count)
    {
        while (Shown.Count < count && ReadLine() is not (null or "ok"))
        {
        }
    }

    /// <summary>Sends SIGKILL, and reads what the game had shown until then.</summary>
    public void Kill()
    {
        process.Kill();
        process.WaitForExit();
        while (ReadLine() is not null)
        {
        }

        Assert.False(errors.Result.Contains("Error: ") || errors.Result.Contains("Unhandled"), $"The game has logged: {errors.Result}");
    }

    public void Dispose()
    {
        process.Kill();
        process.Dispose();
    }

    private string? ReadLine()
    {
        var line = process.StandardOutput.ReadLineAsync().WaitAsync(patience).GetAwaiter().GetResult();
        Assert.False(line?.StartsWith("failed: ", StringComparison.Ordinal) == true, line);

        // The kill may cut the last line short, which then lacks its full stop.
        if (line is [.., '.'] && line.StartsWith(ShownPrefix, StringComparison.Ordinal)) Shown.Add(line[ShownPrefix.Length..^1].Split(' '));
        return line;
    }
}
