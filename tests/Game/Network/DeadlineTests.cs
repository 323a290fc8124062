using Brenvale.Engine;
using Brenvale.Game.Tests.Framework;

namespace Brenvale.Game.Tests.Network;

public sealed class DeadlineTests
{
    [Theory]
    [InlineData("Europe/Berlin")] // Summer time.
    [InlineData("Asia/Singapore")] // Another offset than in 1970.
    public void AnEndThatTheServerTellsComesAtTheSameMomentInEveryZone(string zone)
    {
        var calendar = new PlayerCalendar(new DateTime(2026, 7, 1, 12, 0, 0), TimeZoneInfo.FindSystemTimeZoneById(zone));
        using var app = new App(new AppOptions { Calendar = calendar });

        var end = app.Clock.UtcNow.AddHours(2).ToUnixTimeMilliseconds();
        Assert.Equal(TimeSpan.FromHours(2), Deadline.AtTimestamp(end).Left);
    }
}
