namespace Brenvale.Game.Framework;

/// <summary>Whether two moments share a day, what the next one is, and how long it is until a moment.</summary>
public static partial class U2TimeUtils
{
    /// <summary>0 on the same day of the calendar; else how many milliseconds the first lies after the second.</summary>
    public static long IsSameDay(DateTime start, DateTime end) => start.Date == end.Date ? 0 : Difference(start, end);

    /// <summary>0 today; else the milliseconds since this morning's midnight, negative for earlier days.</summary>
    public static long IsToday(DateTime time) => IsSameDay(time, Now.Date);

    /// <summary>Like <see cref="IsToday(DateTime)"/>; a timestamp that was never set is not today.</summary>
    public static long IsToday(long timestamp) => timestamp >= 1 ? IsToday(ConvertLongToDateTime(timestamp)) : timestamp - GetTimeStamp();

    private static long Difference(DateTime start, DateTime end) => (start - end).Ticks / TimeSpan.TicksPerMillisecond;
}
