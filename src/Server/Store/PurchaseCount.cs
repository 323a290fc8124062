namespace Brenvale.Server;

/// <summary>How often something was bought, used or claimed in a period: a day, a week, a round, or all time.</summary>
internal static class PurchaseCount
{
    public const int AllTime = 0;

    public static int Read(Player player, string name, int period) => player.Note<ByPeriod<int>>(name).GetValueOrDefault(period);

    public static void Add(Player player, string name, int period)
    {
        var counts = player.Note<ByPeriod<int>>(name);
        counts[period] = counts.Of(period) + 1;
        player.Keep(name, counts);
    }
}
