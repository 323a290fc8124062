namespace Brenvale.ContentBuilder;

/// <summary>
/// One line that shows how far the slow steps are. It goes straight to the terminal, since a quiet build hides all output.
/// </summary>
internal static class BuildProgress
{
    private const string ClearLine = "\r\e[K";
    private static readonly Lock Gate = new();
    private static TextWriter? terminal;
    private static (int Results, int Levels, int AllLevels) counts;

    /// <summary>Shows the line from now on, if there is a terminal.</summary>
    public static void Start()
    {
        try
        {
            var device = OperatingSystem.IsWindows() ? "CONOUT$" : "/dev/tty";
            terminal = new StreamWriter(new FileStream(device, FileMode.Open, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            terminal = null;
        }
    }

    /// <summary>Counts results of any kind that were made, levels that were made, and levels that are to be made.</summary>
    public static void Add(int results = 0, int levels = 0, int allLevels = 0)
    {
        lock (Gate)
        {
            counts = (counts.Results + results, counts.Levels + levels, counts.AllLevels + allLevels);
            if (counts == default) return;
            terminal?.Write($"{ClearLine}Making the content: {counts.Results} files, {counts.Levels} of {counts.AllLevels} levels");
        }
    }

    public static void End()
    {
        if (counts != default) terminal?.Write(ClearLine);
        terminal?.Dispose();
        terminal = null;
    }
}
