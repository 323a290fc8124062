namespace Brenvale.Server.Tests;

public sealed class LocalDaysTests
{
    [Theory]
    [InlineData("Pacific/Kiritimati")]
    [InlineData("Pacific/Pago_Pago")]
    [InlineData("Asia/Kolkata")]
    [InlineData("Africa/Cairo")] // One day of the year begins at one o'clock.
    [InlineData("America/Santiago")] // One has an eleventh hour of the evening twice.
    [InlineData("America/Havana")] // One begins twice.
    public void EveryDayBeginsWhereTheOneBeforeEnds(string zone)
    {
        var (days, newYear) = (new LocalDays(TimeZoneInfo.FindSystemTimeZoneById(zone)), new DateOnly(2026, 1, 1).DayNumber);
        foreach (var day in Enumerable.Range(newYear, 366))
            Assert.Equal((day, day - 1), (days.Of(days.StartOf(day)), days.Of(days.StartOf(day).AddTicks(-1))));
    }
}
