/*
 * Tests that a day outside the round falls into its first or last period.
 */
namespace Brenvale.Server.Tests;

public sealed class ChampionshipPeriodTests
{
    [Theory]
    [InlineData(-1, 1)]
    [InlineData(3, 2)]
    [InlineData(40, 4)]
    public void AChampionshipIsAlwaysInOneOfItsPeriods(int day, int number)
    {
        var start = new DateTimeOffset(2024, 3, 1, 0, 0, 0, TimeSpan.Zero);
        var round = new Round(1, true, start, start.AddDays(12), default, 0);
        // Twelve days make four periods of three: day 3 opens the second, and day 40 stays in the
        // fourth.
        Assert.Equal(number, ChampionshipPeriod.At(new(TimeZoneInfo.Utc), round, days: 3, start.AddDays(day)).Number);
    }
}
