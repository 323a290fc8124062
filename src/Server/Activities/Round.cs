using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The round of an activity that runs, or the last one during a pause. The default value is a closed activity.</summary>
/// <param name="Number">From 1.</param>
/// <param name="Kit">0 for an activity without kits.</param>
internal readonly record struct Round(int Number, bool IsRunning, DateTimeOffset Start, DateTimeOffset End,
    DateTimeOffset NextStart, int Kit)
{
    /// <summary>The round that runs; 0 during a pause.</summary>
    public int Current => IsRunning ? Number : 0;

    public ActivityOpenStateEnum State =>
        IsRunning ? ActivityOpenStateEnum.Started : Number > 0 ? ActivityOpenStateEnum.Ended : ActivityOpenStateEnum.UnStarted;

    public long StartTime => Number > 0 ? Start.ToUnixTimeMilliseconds() : 0;

    public long EndTime => Number > 0 ? End.ToUnixTimeMilliseconds() : 0;

    public long MillisecondsLeft(DateTimeOffset now) => IsRunning ? (long)(End - now).TotalMilliseconds : 0;
}
