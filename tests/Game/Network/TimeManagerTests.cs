/*
 * Drives TimeManager and ServerTimeUtils against an OddServer whose answer is set with Say, while
 * Step, Run and the clock's Offset move the time of the app. The constructor points the hosts at
 * that server and sets a first answer, which stays in force until a test says another. Times told
 * without an offset count as UTC and are shown eight hours later, as in Told.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Tests.Framework;

namespace Brenvale.Game.Tests.Network;

public sealed class TimeManagerTests : IDisposable
{
    private const int HoursAhead = 8;
    private static readonly TimeSpan Exact = TimeSpan.FromMilliseconds(1);
    private readonly OddServer server = new();

    /// <summary>On a device whose day begins before the server's.</summary>
    private readonly App app = new(new AppOptions
    {
        Calendar = new PlayerCalendar(new DateTime(2030, 5, 16), TimeZoneInfo.FindSystemTimeZoneById("Asia/Singapore")),
    });

    public TimeManagerTests()
    {
        app.Get<ServerHosts>().UseForAll(server.Address);
        server.Say(200, "2030-05-17 10:30:00");
    }

    private static DateTime Told => new(2030, 5, 17, 18, 30, 0);

    public void Dispose()
    {
        app.Dispose();
        server.Dispose();
    }

    [Fact]
    public void TheServersTimeGoesOnWithTheFrames()
    {
        Assert.Equal(app.Clock.Now.DateTime, TimeManager.Now);
        new SceneObject("Time").Add<TimeManager>();
        // No frame has run since the component was added, so the first time must be in force as
        // soon as Add returns.
        Assert.Equal(Told, TimeManager.Now);

        var (seconds, minutes) = (new List<DateTime>(), 0);
        TimeManager.OnSecondsChange.Add(seconds.Add);
        TimeManager.OnMinutesChange.Add(_ => minutes++);
        app.Clock.TimeScale = 0;
        // One long frame brings one event with the time reached, Told plus 2.5 s. The whole 62 s
        // end at 18:31:02 and so cross one minute.
        app.Step(2.5f);
        app.Run(59.5f);
        Assert.Equal(Told.AddSeconds(2.5), seconds[0], Exact);
        Assert.InRange(seconds.Count, 58, 60);
        Assert.Equal(1, minutes);
    }

    [Fact]
    public void TheTimeIsRightAgainWhenTheWindowComesBack()
    {
        new SceneObject("Time").Add<TimeManager>();
        app.Frames();
        app.SetPaused(true);
        server.Say(200, "2030-05-17 13:30:00");
        app.SetPaused(false);
        app.RunUntil(() => TimeManager.Now >= Told.AddHours(3));
    }

    /// <param name="hours">Those that no frame has counted: of a sleep, or of a device's clock that was set back.</param>
    [Theory]
    [InlineData(8)]
    [InlineData(-240)]
    public void TheTimeIsRightAgainSoonAfterAJumpOfTheDevicesClock(int hours)
    {
        new SceneObject("Time").Add<TimeManager>();
        app.Run(1.1f);
        // Takes the eight hours off again: for 8 the server says 18:30 on the 17th, which is shown
        // as 02:30 on the 18th.
        server.Say(200, Told.AddHours(hours - HoursAhead).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture));
        app.Clock.Offset += TimeSpan.FromHours(hours);
        app.Run(1.1f);
        app.RunUntil(() => (TimeManager.Now - Told.AddHours(hours)).Duration() < TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void ANewDayIsToldOnceAfterMidnightAndAfterASleep()
    {
        server.Say(200, "2030-05-17 15:59:50");
        new SceneObject("Time").Add<TimeManager>();
        var days = 0;
        TimeManager.OnNewDay.Add(() => days++);
        // The server's 15:59:50 is 23:59:50 here, so 12 s end just past midnight, and the event
        // must still be outstanding.
        app.Run(12);
        Assert.Equal(0, days);
        app.Run(60);
        Assert.Equal(1, days);
        // Three midnights in a single frame count as one new day.
        app.Step(3 * 24 * 3600);
        app.Run(3);
        Assert.Equal(2, days);
    }

    [Fact]
    public void TheServerIsAskedAgainAndAgain()
    {
        new SceneObject("Time").Add<TimeManager>().TimeToGetServerTime = 10;
        server.Say(200, "2031-01-01T12:00:00+02:00");
        app.Run(10.1f);
        app.RunUntil(() => TimeManager.Now.Year == 2031);
        Assert.Equal(new DateTime(2031, 1, 1, 18, 0, 0), TimeManager.Now, TimeSpan.FromSeconds(2));
    }

    [Theory]
    [InlineData(200, "2030-05-17 10:30:00", true)]
    [InlineData(200, "<html>", false)]
    [InlineData(500, "2030-05-17 10:30:00", false)]
    public void WhoeverAsksForTheRealTimeLearnsWhetherItIs(int status, string body, bool isReal)
    {
        server.Say(status, body);
        var answers = new List<(bool, DateTime)>();
        // Both callers must share one request and be answered together.
        for (var i = 0; i < 2; i++) ServerTimeUtils.GetRealServerTime((ok, time) => answers.Add((ok, time)));
        Action<bool, DateTime> gone = (_, _) => Assert.Fail("It was taken back.");
        ServerTimeUtils.GetRealServerTime(gone);
        ServerTimeUtils.RemoveRealServerTime(gone);
        app.RunUntil(() => answers.Count > 0);
        Assert.Equal([isReal, isReal], answers.Select(answer => answer.Item1));
        Assert.Single(server.Requests);
        if (isReal) Assert.Equal(Told, answers[0].Item2);
    }
}
