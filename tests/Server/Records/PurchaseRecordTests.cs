using Brenvale.Game.ConfigTables;
using Brenvale.Tests.Records;

namespace Brenvale.Server.Tests.Records;

/// <summary>How often each product is sold for money, and when again.</summary>
public sealed class PurchaseRecordTests : DrawTest
{
    /// <summary>A product that is sold so often on one day has no limit.</summary>
    private const int MostPurchases = 4;

    /// <summary>The value of <see cref="PlayerHierarchy_Product.IsConsume"/> for what is sold once for ever.</summary>
    private const int Lasting = 1;

    private static readonly int[] days = [0, 1, 6, 7, 14, 28];
    private static readonly RecordFile file = new("Server/Records/Purchases.txt");

    [Fact]
    public async Task AProductIsSoldAsOftenAsTheRecordSays()
    {
        var player = await LogIn();
        await MessageWalk.Visit(player);
        var products = new DesignTables(Path.Combine(Folder, "tables"), Assert.Fail).Rows<PlayerHierarchy_Product>();
        var sold = products.ToDictionary(product => product, _ => new List<string>());
        var (start, limited) = (Clock.Now, products.ToList());
        foreach (var day in days)
        {
            Clock.Now = start.AddDays(day);
            await MessageWalk.Visit(player);
            foreach (var product in limited.ToList())
            {
                var count = 0;
                while (count < MostPurchases && await Purchase(player, product.Id) == 0) count++;
                if (count > 0) sold[product].Add(count == MostPurchases ? "without a limit" : $"{count} on day {day}");
                if (count == MostPurchases || (count > 0 && product.IsConsume == Lasting)) limited.Remove(product);
            }
        }

        var seen = sold.Where(product => product.Value.Count > 0)
            .ToDictionary(product => $"{product.Key.Id:000} {product.Key.Title}".TrimEnd(), product => string.Join(", ", product.Value));
        if (RecordFile.IsWriting) file.Write(seen);
        else RecordFile.Compare((file, seen));
    }
}
