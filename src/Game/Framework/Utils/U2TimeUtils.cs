using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// Turns timestamps into dates and back. Unless a name says otherwise, a timestamp counts milliseconds since 1970 in universal
/// time, and a date is one of the player's own clock.
/// </summary>
public static partial class U2TimeUtils
{
    private const int DigitsOfSeconds = 10;

    public static readonly DateTime Begin = new(1970, 1, 1);

    // Conversions may run on threads that have no application.
    private static TimeZoneInfo Zone => App.CurrentOrNone?.Clock.Zone ?? TimeZoneInfo.Local;

    private static DateTime UtcNow => App.Ambient.Clock.UtcNow.UtcDateTime;

    private static DateTime Now => DateTime.SpecifyKind(App.Ambient.Clock.Now.DateTime, DateTimeKind.Local);

    public static long GetTimeStamp() => (long)Math.Round((UtcNow - Begin).TotalMilliseconds);

    public static long GetSecondTimeStamp() => (long)Math.Round((UtcNow - Begin).TotalSeconds);

    /// <summary>The date in universal time.</summary>
    public static DateTime GetUtcTime(long timeStamp) => Begin + TimeSpan.FromMilliseconds(timeStamp);

    public static long ConvertDateTimeToInt(DateTime time) => SinceBegin(time).Ticks / TimeSpan.TicksPerMillisecond;

    public static string GetTimeStamp(DateTime time) => ConvertDateTimeToInt(time).ToString(CultureInfo.InvariantCulture);

    public static DateTime ConvertLongToDateTime(long timeStamp)
    {
        var moment = DateTimeOffset.FromUnixTimeMilliseconds(timeStamp);
        return DateTime.SpecifyKind(TimeZoneInfo.ConvertTime(moment, Zone).DateTime, DateTimeKind.Local);
    }

    /// <summary>Reads the first ten digits as seconds, so that texts of seconds and of milliseconds both serve.</summary>
    public static DateTime ConvertStringToDateTimeBySecond(string time) =>
        ConvertLongToDateTime(ReadWhole(time[..DigitsOfSeconds]) * 1000);

    /// <summary>The clock's offset is that of the date itself, with summer time.</summary>
    private static TimeSpan SinceBegin(DateTime time) =>
        time - Begin - Zone.GetUtcOffset(DateTime.SpecifyKind(time, DateTimeKind.Unspecified));

    private static long ReadWhole(string text) => long.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);
}
