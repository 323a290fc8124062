/*
 * Checks the time helpers against a calendar fixed at a known moment, so that each expected stamp
 * and text can be worked out by hand. The helpers are static and take the time from the App that
 * is running, which is why the fixture creates one with its own calendar and the summer time test
 * creates another. Stamps are mostly in milliseconds, while countdowns take seconds or minutes.
 */
using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class TimeUtilsTests : IDisposable
{
    private const long Now = 1_797_609_600_000; // 2026-12-18 16:00 in universal time, midnight for the player
    private const long Day = 86_400_000;
    private readonly App app = new(new AppOptions
    {
        ContentFolder = TestContent.Folder,
        Calendar = new PlayerCalendar(new DateTime(2026, 12, 18, 16, 0, 0)),
    });

    /// <summary>
    /// The App already exists here, as field initializers run before the constructor body. Unit
    /// texts such as "1 d 1 h" depend on the language set up now.
    /// </summary>
    public TimeUtilsTests() => LanguageManager.Instance.InitLanguage();

    public void Dispose() => app.Dispose();

    [Fact]
    public void TimestampsCountFromTheEpochOfThePlayersClock()
    {
        var local = new DateTime(2026, 12, 19);
        Assert.Equal((Now, Now / 1000), (U2TimeUtils.GetTimeStamp(), U2TimeUtils.GetSecondTimeStamp()));
        // This stamp counts steps of 100 nanoseconds, 10,000 to a millisecond, but from the same
        // epoch as the others and not from the year 1 as DateTime.Ticks does.
        Assert.Equal(Now * 10_000, U2TimeUtils.GetUtcTimeStamp());
        Assert.Equal(local, U2TimeUtils.ConvertLongToDateTime(Now));
        Assert.Equal(Now, U2TimeUtils.ConvertDateTimeToInt(local));
        // The text passed holds milliseconds, despite the method's name.
        Assert.Equal(local, U2TimeUtils.ConvertStringToDateTimeBySecond(Now.ToString(CultureInfo.InvariantCulture)));
        Assert.Equal("2026-12-19/00:00:00", U2TimeUtils.GetFormatTime(Now));
        Assert.Equal(U2TimeUtils.GetDawnTimeLong(U2TimeUtils.GetNextDay()), U2TimeUtils.GetNextDayDawnTimeLong());
        Assert.Throws<ArgumentOutOfRangeException>(() => U2TimeUtils.ConvertLongToDateTime(long.MaxValue));
    }

    /// <summary>
    /// Paris is two hours ahead in July and one in December. The July row passes midnight, so a
    /// wrong offset would also change the day.
    /// </summary>
    [Theory]
    [InlineData("2026-07-05 22:30", "2026-07-06 00:30")]
    [InlineData("2026-12-18 22:30", "2026-12-18 23:30")]
    public void DatesFollowSummerTime(string universal, string local)
    {
        var zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Paris");
        var calendar = new PlayerCalendar(DateTime.Parse(universal, CultureInfo.InvariantCulture), zone);
        // From here until it is disposed, this App supplies the calendar for the static helpers
        // instead of the fixture's.
        using var paris = new App(new AppOptions { Calendar = calendar });
        var expected = DateTime.Parse(local, CultureInfo.InvariantCulture);
        var stamp = U2TimeUtils.GetTimeStamp();
        Assert.Equal(expected, U2TimeUtils.ConvertLongToDateTime(stamp));
        Assert.Equal((stamp, 0), (U2TimeUtils.ConvertDateTimeToInt(expected), U2TimeUtils.IsToday(stamp)));
    }

    /// <summary>
    /// Ten digits are read as seconds and thirteen as milliseconds. Nine digits, zeros only, a
    /// minus sign, leading spaces, words and null give the default.
    /// </summary>
    [Theory]
    [InlineData("1797609600", "2026-12-18 16:00")]
    [InlineData("1797609600999", "2026-12-18 16:00")]
    [InlineData("179760960", "")]
    [InlineData("0000000000", "")]
    [InlineData("-1797609600", "")]
    [InlineData("          17", "")]
    [InlineData("yesterday at noon", "")]
    [InlineData(null, "")]
    public void AnythingButATimestampReadsAsTheDefault(string? text, string expected)
    {
        var read = U2TimeUtils.ConvertStringToDateTimeBySecondNotLocalTime(text, DateTime.MinValue);
        // The default is turned into "" because an attribute cannot hold a DateTime.
        Assert.Equal(expected, read == DateTime.MinValue ? "" : read.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// The result is 0 on the same date and otherwise start minus end: from the 17th to the 18th at
    /// the same hour gives -86,400,000.
    /// </summary>
    [Theory]
    [InlineData("2026-12-18 23:59:59", "2026-12-18 00:00:00", 0)]
    [InlineData("2026-12-17 10:00:00", "2026-12-18 10:00:00", -Day)]
    [InlineData("2026-12-18 10:00:00", "2026-12-17 10:00:00", Day)]
    [InlineData("2025-12-18 10:00:00", "2026-12-18 10:00:00", -365 * Day)]
    public void OtherDaysDifferByTheirMilliseconds(string start, string end, long expected)
    {
        Assert.Equal(expected, U2TimeUtils.IsSameDay(Read(start), Read(end)));

        static DateTime Read(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Now is the player's midnight, so today reaches from Now to Now + Day - 1 and gives 0. Other
    /// moments give their distance from Now: one millisecond earlier is -1, and an unset stamp of 0
    /// is -Now.
    /// </summary>
    [Fact]
    public void TodayIsThePlayersOwnAndNeverAnUnsetMoment()
    {
        Assert.Equal(0, U2TimeUtils.IsToday(Now));
        Assert.Equal(0, U2TimeUtils.IsToday(Now + Day - 1));
        Assert.Equal(-1, U2TimeUtils.IsToday(Now - 1));
        Assert.Equal(Day, U2TimeUtils.IsToday(Now + Day));
        Assert.Equal(-Now, U2TimeUtils.IsToday(0));
        Assert.True(U2TimeUtils.IsToday(-5) < 0);
    }

    /// <summary>
    /// Part days are cut towards zero, so -0.5 gives 0 and -1.5 gives -1. GetLeftDaysWithEndTime
    /// takes an end stamp in milliseconds; GetLeftDays takes the seconds left and does not go below
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(1.5, 1)]
    [InlineData(0.5, 0)]
    [InlineData(-0.5, 0)]
    [InlineData(-1.5, -1)]
    public void OnlyWholeDaysAreLeft(double days, int expected)
    {
        Assert.Equal(expected, U2TimeUtils.GetLeftDaysWithEndTime(Now + (long)(days * Day)));
        Assert.Equal(Math.Max(expected, 0), U2TimeUtils.GetLeftDays((long)(days * Day / 1000)));
    }

    /// <summary>
    /// 90,061 seconds are 1 day, 1 hour, 1 minute and 1 second, of which the last two are dropped.
    /// Below a day Clock shows all three parts, with hours unpadded in "1:02:05" but "00" when
    /// there are none. Negative values give an empty text.
    /// </summary>
    [Theory]
    [InlineData(90_061, "1 d 1 h", "1 d 1 h", "1 d 1 h")]
    [InlineData(3_725, "1 h 2 m", "1 h 2 m", "1:02:05")]
    [InlineData(65, "01:05", "1 m 5 s", "00:01:05")]
    [InlineData(5, "00:05", "5 s", "00:00:05")]
    [InlineData(0, "00:00", "0 s", "00:00:00")]
    [InlineData(-30, "", "", "")]
    public void CountdownsNameTheirTwoLargestUnits(long seconds, string shortForm, string words, string clock)
    {
        Assert.Equal(shortForm, U2TimeUtils.CommonTimeFormat(seconds, true));
        Assert.Equal(words, U2TimeUtils.CommonTimeFormat(seconds));
        Assert.Equal(clock, U2TimeUtils.Clock(seconds));
    }

    /// <summary>
    /// 1,500 seconds are exactly 25 minutes, so the seconds are left out; for 0 they stay, or only
    /// the plus sign would remain.
    /// </summary>
    [Theory]
    [InlineData(30, "+30 s")]
    [InlineData(90, "+1 m 30 s")]
    [InlineData(1_500, "+25 m")]
    [InlineData(3_600, "+1 h")]
    [InlineData(0, "+0 s")]
    public void TimeThatIsGainedHasNoZeroSeconds(int seconds, string expected) =>
        Assert.Equal(expected, U2TimeUtils.ExtraTime(seconds));

    [Theory]
    [InlineData(90_061, "1日1時間")]
    [InlineData(3_725, "1時間2分")]
    [InlineData(65, "1分5秒")]
    public void JapaneseCountdownsHaveNoSpaces(long seconds, string words)
    {
        LanguageManager.Instance.SetLanguageType(LanguageType.Japanese);
        Assert.Equal(words, U2TimeUtils.CommonTimeFormat(seconds));
    }

    /// <summary>
    /// 1,500 minutes are 1 day and 1 hour. The hour keeps its trailing space when no minutes
    /// follow, and callers get the text with it.
    /// </summary>
    [Theory]
    [InlineData(1_500, "1 d 1 h ")]
    [InlineData(61, "1 h 1 m")]
    [InlineData(60, "1 h ")]
    [InlineData(-10, "0 m")]
    public void MinutesAreNeverNegative(long minutes, string expected) => Assert.Equal(expected, U2TimeUtils.CommonTimeFormat2(minutes));
}
