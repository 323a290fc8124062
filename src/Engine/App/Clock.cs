namespace Brenvale.Engine;

/// <summary>Game time, real time and the date. It advances only when a frame begins.</summary>
public sealed class Clock
{
    private const float Smoothing = 0.2f;
    private const float LongestStep = 1f / 3f;
    private readonly TimeProvider? calendar;
    private readonly DateTimeOffset start;
    private double realSeconds;
    private double gameSeconds;

    internal Clock(AppOptions options)
    {
        calendar = options.Calendar;
        start = options.StartTime;
    }

    /// <summary>Seconds of this frame, scaled.</summary>
    public float FrameTime { get; private set; }

    public float UnscaledFrameTime { get; private set; }

    public float SmoothFrameTime { get; private set; } = 1f / 60f;

    /// <summary>Scaled seconds since the start.</summary>
    public float GameTime => (float)gameSeconds;

    /// <summary>Real seconds since the start.</summary>
    public float RealTime => (float)realSeconds;

    /// <summary>Number of the current frame, from 1.</summary>
    public int Frame { get; private set; }

    /// <summary>0 stops everything that waits in scaled time.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Frames per second that the host aims at. It draws up to twice as many to keep step with the display.</summary>
    public int TargetFrameRate { get; set; } = 60;

    /// <summary>How far the date has been moved by a test or a debug option; the server inside the game follows it.</summary>
    public TimeSpan Offset { get; set; }

    /// <summary>How far ahead the device's own clock is taken to be, for trying out one that is wrong.</summary>
    public TimeSpan DeviceOffset { get; set; }

    public DateTimeOffset UtcNow => (Correction?.Correct(DeviceTime) ?? DeviceTime) + Offset;

    public DateTimeOffset Now => TimeZoneInfo.ConvertTime(UtcNow, Zone);

    /// <summary>The player's time zone.</summary>
    public TimeZoneInfo Zone => calendar?.LocalTimeZone ?? TimeZoneInfo.Local;

    /// <summary>Null where the device's time is always believed.</summary>
    internal SteadyTime? Correction { get; set; }

    internal DateTimeOffset DeviceTime => (calendar?.GetUtcNow() ?? start.AddSeconds(realSeconds)) + DeviceOffset;

    internal double ExactGameTime => gameSeconds;

    internal double ExactRealTime => realSeconds;

    internal void Advance(float seconds)
    {
        Frame++;
        realSeconds += seconds;
        UnscaledFrameTime = seconds;
        // Caps the frame time, so that a breakpoint or a window drag does not make the game jump ahead.
        FrameTime = (calendar is null ? seconds : Math.Min(seconds, LongestStep)) * TimeScale;
        gameSeconds += FrameTime;
        SmoothFrameTime += (FrameTime - SmoothFrameTime) * Smoothing;
    }
}
