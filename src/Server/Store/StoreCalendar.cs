namespace Brenvale.Server;

/// <summary>The player's days. The time zone is taken at login and at most once a week, so changing it gives no second reward.</summary>
internal sealed class StoreCalendar
{
    private const string Name = "store/calendar";
    private const int FurthestOffsetMinutes = 14 * 60;
    private static readonly TimeSpan changeInterval = TimeSpan.FromDays(7);

    public int OffsetMinutes { get; set; }

    public DateTimeOffset Changed { get; set; }

    public static StoreCalendar Of(Player player) => player.Note<StoreCalendar>(Name);

    public static int Today(Player player) => Of(player).DayOf(player.Now);

    public static void Adopt(Player player, int offsetMinutes)
    {
        if (offsetMinutes is < -FurthestOffsetMinutes or > FurthestOffsetMinutes) return;
        var kept = Of(player);
        var isFresh = player.Now - player.Past(kept.Changed) < changeInterval;
        if (kept.Changed != default && (kept.OffsetMinutes == offsetMinutes || isFresh)) return;
        player.Keep(Name, new StoreCalendar { OffsetMinutes = offsetMinutes, Changed = player.Now });
    }

    /// <summary>The number of a local day; day 0 is a Monday.</summary>
    public int DayOf(DateTimeOffset time) => DateOnly.FromDateTime(time.UtcDateTime.AddMinutes(OffsetMinutes)).DayNumber;

    public DateTimeOffset StartOf(int day) =>
        new(DateOnly.FromDayNumber(day).ToDateTime(TimeOnly.MinValue), TimeSpan.FromMinutes(OffsetMinutes));
}
