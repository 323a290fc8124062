namespace Brenvale.Benchmarks.Frames;

/// <summary>How a panel or tab opened, for the first time in a process and again.</summary>
internal sealed record Opening(string Name, FrameTime Cold, FrameTime Warm)
{
    private const string Mark = "opening";

    /// <summary>The line in which one process tells it to another; null for any other line.</summary>
    public static Opening? Read(string line) => line.Split('\t') is [Mark, var name, var cold, var warm]
        ? new Opening(name, FrameTime.Read(cold), FrameTime.Read(warm))
        : null;

    public string Write() => $"{Mark}\t{Name}\t{Cold}\t{Warm}";
}
