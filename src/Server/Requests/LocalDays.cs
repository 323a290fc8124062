namespace Brenvale.Server;

/// <summary>The days of a time zone by number; day 0 is a Monday. A day has 23 or 25 hours when the clocks are changed.</summary>
internal readonly record struct LocalDays(TimeZoneInfo Zone)
{
    public int Of(DateTimeOffset time) => DateOnly.FromDateTime(TimeZoneInfo.ConvertTime(time, Zone).DateTime).DayNumber;

    /// <summary>Where the clocks are set back over midnight, a day begins at the first of the two.</summary>
    public DateTimeOffset StartOf(int day)
    {
        var midnight = DateOnly.FromDayNumber(day).ToDateTime(default);
        return new(midnight, Zone.IsAmbiguousTime(midnight) ? Zone.GetAmbiguousTimeOffsets(midnight).Max() : Zone.GetUtcOffset(midnight));
    }

    /// <summary>The midnight so many days after the one before a moment.</summary>
    public DateTimeOffset Midnight(DateTimeOffset time, int days = 1) => StartOf(Of(time) + days);
}
