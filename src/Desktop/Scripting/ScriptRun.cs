using Brenvale.Engine;

namespace Brenvale.Desktop.Scripting;

/// <summary>
/// Plays a script line by line, and answers each line with "ok" or "failed: why". No frame runs between two lines, so a game that
/// waits for its next command uses no processor time.
/// </summary>
internal sealed class ScriptRun(App app, WindowHost? window)
{
    private readonly ScriptCommands commands = new(app, window);
    private readonly ScreenInspector inspector = app.Get<ScreenInspector>();
    private readonly HashSet<string> toldFaults = [];
    private bool hasFailed;

    /// <summary>
    /// The exit code: 1 after a failed command, an error in the log or a fault on a screen. A file ends at its first failure.
    /// </summary>
    /// <param name="script">The commands.</param>
    /// <param name="openPlace">Opens what the script begins with, once the player has landed; null to begin with the first frame.</param>
    public int Play(TextReader script, Action? openPlace)
    {
        window?.ShowSteps();
        app.Log.Written.Add(line => hasFailed |= line.Level == LogLevel.Error);
        hasFailed = app.Log.Lines.Any(line => line.Level == LogLevel.Error);

        // A command that asked for the panels before the first scene has started would make their manager too early.
        app.Frames();
        if (openPlace is not null) commands.RunAfterLanding(openPlace);
        while (!app.IsQuitting && script.ReadLine() is { } line)
        {
            if (!PlayLine(line) && script != Console.In) break;
        }

        app.Quit();
        return hasFailed ? 1 : 0;
    }

    private bool PlayLine(string line)
    {
        var failure = ScriptLine.Split(line).Select(Try).FirstOrDefault(reason => reason is not null);
        foreach (var fault in inspector.Faults.Where(toldFaults.Add)) Console.WriteLine($"screen fault: {fault}");
        hasFailed |= failure is not null || toldFaults.Count > 0;
        Console.WriteLine(failure is null ? "ok" : $"failed: {failure}");
        return failure is null;
    }

    private string? Try(string[] words)
    {
        try
        {
            commands.Run(words);
            return null;
        }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            return $"{string.Join(' ', words)}: {problem.GetBaseException().Message.ReplaceLineEndings(" ")}";
        }
    }
}
