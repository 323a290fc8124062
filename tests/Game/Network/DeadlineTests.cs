/*
 * Checks that Deadline counts real time and names the right last day where clocks are moved.
 * Deadline is not handed a clock, so Play first has to start an app whose calendar stands at the
 * given universal time in the given zone.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Tests.Framework;

namespace Brenvale.Game.Tests.Network;

public sealed class DeadlineTests
{
    [Theory]
    [InlineData("Asia/Singapore", "2026-07-01 12:00")] // Another offset than in 1970.
    [InlineData("Europe/Berlin", "2026-07-01 12:00")] // Summer time.
    [InlineData("Europe/Berlin", "2027-03-27 12:00")] // It begins.
    [InlineData("America/Santiago", "2027-04-04 02:30")] // It ends, and this hour before midnight comes again.
    public void TheTimeLeftIsTrueInEveryZone(string zone, string now)
    {
        using var app = Play(zone, now);
        // Long enough to cross the change of the clocks. In Berlin, 36 hours from 13:00 on 27
        // March end at 02:00 on the 29th, which would look like 37 if local times were subtracted.
        var left = TimeSpan.FromHours(36);
        var end = (app.Clock.UtcNow + left).ToUnixTimeMilliseconds();
        Assert.Equal((left, left), (Deadline.AtTimestamp(end).Left, Deadline.In(left).Left));
    }

    [Theory]
    [InlineData("Asia/Kolkata", "2026-05-01 18:30")]
    [InlineData("Africa/Cairo", "2026-04-23 22:00")] // A day that begins at one o'clock follows.
    public void AMidnightEndsTheDayBefore(string zone, string end)
    {
        using var app = Play(zone, end);
        // The deadline is this very moment, local midnight. 18:30 universal time is 00:00 on 2 May
        // in Kolkata, so the last day is 1 May.
        var deadline = Deadline.AtTimestamp(app.Clock.UtcNow.ToUnixTimeMilliseconds());
        Assert.Equal(app.Clock.Now.Date.AddDays(-1), deadline.LastDay);
    }

    private static App Play(string zone, string universal)
    {
        var time = DateTime.Parse(universal, CultureInfo.InvariantCulture);
        return new(new AppOptions { Calendar = new PlayerCalendar(time, TimeZoneInfo.FindSystemTimeZoneById(zone)) });
    }
}
