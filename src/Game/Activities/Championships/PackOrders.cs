using System.Globalization;

namespace Brenvale.Game.Activities.Championships;

/// <summary>
/// The packs whose purchase was started and whose goods have not come, kept through a kill. An order is stored as
/// "product|level_level|status", orders are joined by "&amp;".
/// </summary>
internal static class PackOrders
{
    private const int Started = 0, Paid = 1;

    /// <summary>The product of the first order that is paid for; null without one.</summary>
    public static int? FirstPaid => Read().Find(order => order.Status == Paid)?.Product;

    /// <param name="levels">The models that were on show.</param>
    public static void Start(int product, IEnumerable<int> levels)
    {
        List<int> shown = [.. levels];
        if (shown.Count > 0) Write([.. Read().Where(order => order.Product != product), new(product, shown, Started)]);
    }

    public static List<int> LevelsOf(int product) => Read().Find(order => order.Product == product)?.Levels ?? [];

    public static void MarkPaid(int product) =>
        Write(Read().Select(order => order.Product == product ? order with { Status = Paid } : order));

    public static void Remove(int product) => Write(Read().Where(order => order.Product != product));

    /// <summary>Orders that can't be read are left out.</summary>
    private static List<Order> Read() => [.. ChampionshipKeys.PackOrders.Value.Split('&').Select(Parse).OfType<Order>()];

    private static void Write(IEnumerable<Order> orders) => ChampionshipKeys.PackOrders.Value =
        string.Join('&', orders.Select(order => $"{order.Product}|{string.Join('_', order.Levels)}|{order.Status}"));

    private static Order? Parse(string text) =>
        text.Split('|') is [var product, var levels, var status, ..] && Number(product) is { } id && Number(status) is { } state
            ? new(id, [.. levels.Split('_').Select(Number).OfType<int>()], state)
            : null;

    private static int? Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    private sealed record Order(int Product, List<int> Levels, int Status);
}
