namespace Brenvale.Server;

/// <summary>How often something was bought in the latest period (a day, a week, a round, or all time).</summary>
internal sealed class PurchaseCount
{
    public int Period { get; set; }

    public int Count { get; set; }

    public static int Read(Player player, string name, CurrentPeriod period) => In(player, name, period).Count;

    public static void Add(Player player, string name, CurrentPeriod period)
    {
        var count = In(player, name, period);
        count.Count++;
        player.Keep(name, count);
    }

    private static PurchaseCount In(Player player, string name, CurrentPeriod period) =>
        player.Note<PurchaseCount>(name) is var kept && period.Holds(kept.Period) ? kept : new() { Period = period.Number };
}
