namespace Brenvale.Engine;

/// <summary>An application's log: its latest lines, and their listeners.</summary>
public sealed class LogBuffer(Clock clock)
{
    private const int Kept = 2000;
    private readonly Lock gate = new();
    private readonly Queue<LogLine> lines = new();

    [ThreadStatic]
    private static bool isRaising;

    /// <summary>Raised for every line, on the thread that wrote it, except for lines that its listeners write.</summary>
    public Signal<LogLine> Written { get; } = new();

    /// <summary>Lets errors of game code reach the caller instead of the log: for a debugger.</summary>
    public bool ThrowsErrors { get; set; }

    public IReadOnlyList<LogLine> Lines
    {
        get
        {
            lock (gate) return [.. lines];
        }
    }

    public void Info(string text) => Write(LogLevel.Info, text);

    public void Warning(string text) => Write(LogLevel.Warning, text);

    public void Error(string text) => Write(LogLevel.Error, text);

    private void Write(LogLevel level, string text)
    {
        var line = new LogLine(level, text, clock.Frame);
        lock (gate)
        {
            lines.Enqueue(line);
            if (lines.Count > Kept) lines.Dequeue();
        }

        // A listener that fails is logged, and would be called again for that.
        if (isRaising) return;
        isRaising = true;
        try
        {
            Written.Raise(line);
        }
        finally
        {
            isRaising = false;
        }
    }
}
