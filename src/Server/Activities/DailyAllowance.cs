namespace Brenvale.Server;

/// <summary>Counts the uses of something that comes back at 00:00 UTC, such as free draws.</summary>
internal sealed class DailyAllowance(Player player, string name)
{
    public int Used => PurchaseCount.Read(player, name, Today(player));

    public static int Today(Player player) => DayOf(player.Now);

    public static int DayOf(DateTimeOffset time) => DateOnly.FromDateTime(time.UtcDateTime).DayNumber;

    public static DateTimeOffset Midnight(DateTimeOffset now, int days = 1) => new(now.UtcDateTime.Date.AddDays(days), TimeSpan.Zero);

    public static int SecondsLeft(DateTimeOffset now) => (int)Math.Ceiling((Midnight(now) - now).TotalSeconds);

    public int LeftOf(int allowed) => Math.Max(0, allowed - Used);

    public void Use() => PurchaseCount.Add(player, name, Today(player));

    /// <summary>Uses it if that was not done today.</summary>
    public bool UseOnce()
    {
        if (Used > 0) return false;

        Use();
        return true;
    }
}
