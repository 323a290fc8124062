using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>
/// The game's own clock: set by the server, moved on by the frames, independent of the device's clock. The first scene brings it;
/// until then the device's time is used.
/// </summary>
public sealed class TimeManager : Component
{
    private const float SecondsInMinute = 60;
    private static readonly AppLocal<TimeManager?> instance = new();
    private static readonly AppLocal<Signal<DateTime>> secondsChange = new(() => new());
    private static readonly AppLocal<Signal<DateTime>> minutesChange = new(() => new());
    private static readonly AppLocal<Signal> newDay = new(() => new());

    /// <summary>The server's clock may be a little behind.</summary>
    private static readonly TimeSpan newDayDelay = TimeSpan.FromSeconds(5);

    /// <summary>A longer gap means that the device has slept, or that its clock was set.</summary>
    private static readonly TimeSpan longestGap = TimeSpan.FromSeconds(10);

    /// <summary>Seconds between two synchronisations with the server.</summary>
    public float TimeToGetServerTime = 300;

    private float currentCount;
    private float minutesTiming;
    private float synchronousServerTimeTiming;
    private DateTimeOffset now;
    private DateTime today;
    private DateTimeOffset lastDeviceTime;

    /// <summary>Null before the first scene.</summary>
    public static TimeManager? Instance => instance.Value.OrNone();

    /// <summary>Raised about every second with the time.</summary>
    public static Signal<DateTime> OnSecondsChange => secondsChange.Value;

    /// <summary>Raised every minute with the time.</summary>
    public static Signal<DateTime> OnMinutesChange => minutesChange.Value;

    /// <summary>Raised some seconds after each midnight, and after a sleep over midnight: what is counted by day is loaded anew.</summary>
    public static Signal OnNewDay => newDay.Value;

    /// <summary>The game's current time, in the player's time zone.</summary>
    public static DateTime Now => Moment.DateTime;

    /// <summary>The same with its offset, which is exact while the clocks are set back.</summary>
    public static DateTimeOffset Moment => Instance?.now ?? App.Current.Clock.Now;

    /// <summary>Moves the date of the game and of the server inside it, for tests and debug options.</summary>
    public static void Skip(TimeSpan time)
    {
        App.Current.Clock.Offset += time;
        if (Instance is not { } running) return;

        running.now = Local(running.now + time);
        running.lastDeviceTime += time;
    }

    /// <summary>Blocks until the server answers.</summary>
    public void SynchronizationServerTimeImmediately() => SetTime(ServerTimeUtils.GetServerTimeLocal());

    /// <summary>Takes over a time that the server told.</summary>
    public void SetTime(DateTimeOffset time)
    {
        now = Local(time);
        synchronousServerTimeTiming = currentCount = 0;
    }

    protected override void OnCreated()
    {
        if (Instance != null)
        {
            Owner.Destroy();
            return;
        }

        instance.Value = this;
        Owner.IsKept = true;
        SynchronizationServerTimeImmediately();
        (today, lastDeviceTime) = (Today(), App.Current.Clock.UtcNow);
    }

    protected override void OnFrame()
    {
        var seconds = App.Current.Clock.UnscaledFrameTime;
        if (IsDue(ref currentCount, seconds, 1, out var passed))
        {
            now = Local(now.AddSeconds(passed));
            NoticeJump(passed);
            OnSecondsChange.Raise(now.DateTime);
            NoticeNewDay();
        }

        if (IsDue(ref minutesTiming, seconds, SecondsInMinute, out _)) OnMinutesChange.Raise(now.DateTime);
        if (IsDue(ref synchronousServerTimeTiming, seconds, TimeToGetServerTime, out _))
            ServerTimeUtils.GetServerTimeLocalAsync(SetTime);
    }

    /// <summary>No frames run while the window is minimised, so the time has to be asked for on return.</summary>
    protected override void OnPause(bool isPaused)
    {
        if (!isPaused) ServerTimeUtils.GetServerTimeLocalAsync(SetTime);
    }

    /// <summary>Most devices don't count the time that they sleep as time of the frames, and their clock can be set back.</summary>
    private void NoticeJump(float passed)
    {
        var now = App.Current.Clock.UtcNow;
        if ((now - lastDeviceTime - TimeSpan.FromSeconds(passed)).Duration() > longestGap)
            ServerTimeUtils.GetServerTimeLocalAsync(SetTime);
        lastDeviceTime = now;
    }

    private void NoticeNewDay()
    {
        var before = today;
        today = Today();
        if (today > before) OnNewDay.Raise();
    }

    private DateTime Today() => Local(now - newDayDelay).Date;

    private static DateTimeOffset Local(DateTimeOffset time) => TimeZoneInfo.ConvertTime(time, App.Current.Clock.Zone);

    private static bool IsDue(ref float count, float seconds, float period, out float passed)
    {
        passed = count += seconds;
        if (count < period) return false;
        count = 0;
        return true;
    }
}
