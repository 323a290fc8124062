using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// Turns timestamps into dates and back. Unless a name says otherwise, a timestamp counts milliseconds since 1970 in universal
/// time, and a date is one of the player's own clock.
/// </summary>
public static partial class U2TimeUtils
{
    public const string TimeFormat = "yyyy-MM-dd/HH:mm:ss";
    private const int DigitsOfSeconds = 10;
    private const long DaySeconds = 86_400;
    private const long DayMilliseconds = DaySeconds * 1000;

    public static readonly DateTime Begin = new(1970, 1, 1);

    // Conversions may run on threads that have no application.
    private static TimeZoneInfo Zone => App.CurrentOrNone?.Clock.Zone ?? TimeZoneInfo.Local;

    private static DateTime UtcNow => App.Ambient.Clock.UtcNow.UtcDateTime;

    private static DateTime Now => DateTime.SpecifyKind(App.Ambient.Clock.Now.DateTime, DateTimeKind.Local);

    public static long GetTimeStamp() => (long)Math.Round((UtcNow - Begin).TotalMilliseconds);

    public static long GetSecondTimeStamp() => (long)Math.Round((UtcNow - Begin).TotalSeconds);

    /// <summary>Ticks of a ten-millionth of a second.</summary>
    public static long GetUtcTimeStamp() => GetUtcTimeStamp(UtcNow);

    /// <summary>Ticks of a ten-millionth of a second.</summary>
    public static long GetUtcTimeStamp(DateTime dateTime) => (dateTime - Begin).Ticks;

    public static long ConvertDateTimeToInt(DateTime time) => SinceBegin(time).Ticks / TimeSpan.TicksPerMillisecond;

    public static string GetTimeStamp(DateTime time) => ConvertDateTimeToInt(time).ToString(CultureInfo.InvariantCulture);

    public static DateTime ConvertLongToDateTime(long timeStamp) => ToLocal(TimeSpan.FromMilliseconds(timeStamp));

    internal static DateTime ToLocal(TimeSpan sinceBegin) =>
        DateTime.SpecifyKind(TimeZoneInfo.ConvertTime(DateTimeOffset.UnixEpoch + sinceBegin, Zone).DateTime, DateTimeKind.Local);

    /// <summary>Reads the first ten digits as seconds, so that texts of seconds and of milliseconds both serve.</summary>
    public static DateTime ConvertStringToDateTimeBySecond(string time) =>
        ConvertLongToDateTime(ReadWhole(time[..DigitsOfSeconds]) * 1000);

    /// <summary>The date in universal time that the first ten digits count in seconds; the default for every other text.</summary>
    public static DateTime ConvertStringToDateTimeBySecondNotLocalTime(string? time, DateTime defaultDateTime)
    {
        if (time is null || time.Length < DigitsOfSeconds || !TryReadWhole(time, out var whole) || whole <= 0) return defaultDateTime;
        return TryReadWhole(time.AsSpan(0, DigitsOfSeconds), out var seconds) ? Begin.AddSeconds(seconds) : defaultDateTime;
    }

    public static string GetFormatTime() => GetFormatTime(Now);

    public static string GetFormatTime(DateTime time) => time.ToString(TimeFormat, CultureInfo.InvariantCulture);

    public static string GetFormatTime(long timestamp) => GetFormatTime(ConvertLongToDateTime(timestamp));

    /// <summary>The clock's offset is that of the date itself, with summer time.</summary>
    internal static TimeSpan SinceBegin(DateTime time) =>
        time - Begin - Zone.GetUtcOffset(DateTime.SpecifyKind(time, DateTimeKind.Unspecified));

    private static long ReadWhole(string text) => long.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static bool TryReadWhole(ReadOnlySpan<char> text, out long number) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
