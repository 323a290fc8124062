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

    /// <summary>Milliseconds; negative when the moment has passed.</summary>
    public static long GetTimeLeft(long timestamp) => timestamp - GetTimeStamp();

    public static long GetTimeLeft(DateTime time) => GetTimeLeft(ConvertDateTimeToInt(time));

    public static int GetLeftDays(long leftTimeSeconds) => leftTimeSeconds < 1 ? 0 : (int)(leftTimeSeconds / DaySeconds);

    /// <summary>Negative when the end lies a day or more back; 0 for an end that was never set.</summary>
    public static int GetLeftDaysWithEndTime(long endTime) => endTime < 1 ? 0 : (int)(GetTimeLeft(endTime) / DayMilliseconds);

    public static DateTime GetNextDay() => GetNextDay(Now);

    public static DateTime GetNextDay(DateTime time) => time.AddDays(1);

    public static DateTime GetNextDay(long timestamp) => GetNextDay(ConvertLongToDateTime(timestamp));

    /// <summary>The midnight at which the day began.</summary>
    public static long GetDawnTimeLong() => GetDawnTimeLong(Now);

    public static long GetDawnTimeLong(DateTime time) => ConvertDateTimeToInt(time.Date);

    public static long GetDawnTimeLong(long timestamp) => GetDawnTimeLong(ConvertLongToDateTime(timestamp));

    /// <summary>The next midnight.</summary>
    public static long GetNextDayDawnTimeLong() => GetDawnTimeLong(GetNextDay());

    /// <summary>One day later; the time of day stays.</summary>
    public static string GetNextDayDawnTime() => GetNextDayDawnTime(Now);

    /// <summary>One day later; the time of day stays.</summary>
    public static string GetNextDayDawnTime(DateTime time) => GetFormatTime(GetNextDay(time));

    /// <summary>The midnight after a timestamp.</summary>
    public static string GetNextDayDawnTime(long timestamp) => GetFormatTime(GetNextDay(timestamp).Date);

    private static long Difference(DateTime start, DateTime end) => (start - end).Ticks / TimeSpan.TicksPerMillisecond;
}
