namespace Brenvale.Server;

/// <summary>How often something was bought in the latest period (a day, a week, or 0 for all time).</summary>
internal sealed class PurchaseCount
{
    public int Period { get; set; }

    public int Count { get; set; }

    /// <summary>A clock that was set back does not start the count again.</summary>
    public static int Read(Player player, string name, int period) =>
        player.Note<PurchaseCount>(name) is var kept && kept.Period >= period ? kept.Count : 0;

    public static void Add(Player player, string name, int period) => player.Keep(name, new PurchaseCount
    {
        Period = Math.Max(period, player.Note<PurchaseCount>(name).Period),
        Count = Read(player, name, period) + 1,
    });
}
