using System.Globalization;

namespace Brenvale.Engine.Tests.Services;

public sealed class ClockMemoryTests : IDisposable
{
    private static readonly DateTimeOffset start = new(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);
    private readonly string folder = Directory.CreateTempSubdirectory("clock-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <param name="device">The days that the device's clock shows at successive starts.</param>
    /// <param name="game">Those that the game goes by.</param>
    [Theory]
    [InlineData("0 60 0.1 1", "0 60 0.1 1")] // ahead for a while
    [InlineData("1 0.96 1.5", "1 1 1.5")] // set back by an hour
    [InlineData("1 0.5 0.6 1.2", "1 1 1.1 1.2")] // set back by hours, then used
    [InlineData("30 0 1 40", "30 30 31 40")] // ahead at the first start
    [InlineData("1 -20000 -19999.9 1.2", "1 1 1.1 1.2")] // empty, then right
    [InlineData("1 -20000 -19999 1.5 1.7 3", "1 1 2 2 2.2 3")] // empty for longer, then right
    [InlineData("0 9 -20000 1", "0 9 9 1")] // ahead, then empty, then right
    [InlineData("-20600 0 -20599 0.1", "-20600 0 0 0.1")] // empty at each start, then set
    [InlineData("0 5 4", "0 5 4")] // set back by exactly a day
    [InlineData("-152 0 -151.5", "-152 0 -151.5")] // ahead until the first day on which the game existed
    [InlineData("0 5 0", "0 5 0")] // ahead, then right at the very time of the first start
    [InlineData("0 -1 -0.5", "0 0 0")] // a day too early, then within a day
    [InlineData("0 -2 -1", "0 0 1")] // two days too early, then used
    [InlineData("0 9 -20000 0", "0 9 9 0")] // ahead, then empty, then at the first start
    [InlineData("0 9 -360 5", "0 9 9 374")] // too early by nearly a year
    public void AWrongClockIsCorrectedWhereItCanOnlyBeWrong(string device, string game)
    {
        var times = Days(device).Select(day =>
        {
            using var app = new App(new AppOptions { DataFolder = folder, Calendar = new FixedTime(start.AddDays(day)) });
            app.Get<ClockMemory>();
            return (app.Clock.UtcNow - start).TotalDays;
        });

        Assert.Equal(Days(game), times.Select(day => Math.Round(day, 3)));
    }

    [Fact]
    public void ASaveThatIsOlderThanTheMemoryBelievesAClockThatWasAheadAtItsFirstStart()
    {
        foreach (var day in new[] { 60, 0.1, 1 })
        {
            using var app = new App(new AppOptions { DataFolder = folder, Calendar = new FixedTime(start.AddDays(day)) });
            app.Get<ClockMemory>().Saw(start.AddDays(-100));
            Assert.Equal(start.AddDays(day), app.Clock.UtcNow);
        }
    }

    [Fact]
    public void AClockThatIsSetWhileTheGameRunsAndTheDebugOptionsAreFollowed()
    {
        var calendar = new FixedTime(start);
        using var app = new App(new AppOptions { DataFolder = folder, Calendar = calendar });
        app.Get<ClockMemory>();
        calendar.Now = start.AddMinutes(-30);
        Assert.Equal(start, app.Clock.UtcNow);
        calendar.Now = start.AddMinutes(-20);
        Assert.Equal(start.AddMinutes(10), app.Clock.UtcNow);

        app.Clock.Offset -= TimeSpan.FromHours(2);
        Assert.Equal(start.AddMinutes(10 - 120), app.Clock.UtcNow);
    }

    [Fact]
    public void AGameThatIsKilledAtOnceRemembersItsStart()
    {
        using var killed = new App(new AppOptions { DataFolder = folder, Calendar = new FixedTime(start) });
        killed.Get<ClockMemory>();
        killed.Get<Settings>().SaveAgainstKill();
        using var next = new App(new AppOptions { DataFolder = folder, Calendar = new FixedTime(start.AddHours(-1)) });
        next.Get<ClockMemory>();
        Assert.Equal(start, next.Clock.UtcNow);
    }

    [Fact]
    public void AGameThatIsKilledRemembersItsLatestMinutes()
    {
        var calendar = new FixedTime(start);
        using var killed = new App(new AppOptions { DataFolder = folder, Calendar = calendar });
        killed.Get<ClockMemory>();
        calendar.Now = start.AddHours(3);
        Assert.Equal(calendar.Now, killed.Clock.UtcNow);
        killed.Frames();
        killed.Get<Settings>().SaveAgainstKill();

        using var next = new App(new AppOptions { DataFolder = folder, Calendar = new FixedTime(start.AddHours(2)) });
        next.Get<ClockMemory>();
        Assert.Equal(start.AddHours(3), next.Clock.UtcNow);
    }

    private static IEnumerable<double> Days(string days) => days.Split(' ').Select(day => double.Parse(day, CultureInfo.InvariantCulture));

    private sealed class FixedTime(DateTimeOffset now) : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = now;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
