/*
 * Checks the table from product id to PayProductEnum for the three combinations of Init's flags.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Store;

public sealed class ProductOrderIDTests : IDisposable
{
    private readonly App app = new(new AppOptions());

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(false, false, "com.brenvale3dcn.60diamonds", "com.brenvale3dcn.monthcardnew")]
    [InlineData(true, false, "com.brenvale3dcn.60diamonds", "com.brenvale3dcn.monthcardnew1")]
    [InlineData(false, true, "com.brenvale3dcn.60diamondsA", "com.brenvale3dcn.monthcardnew1")]
    public void EachChannelFindsItsProducts(bool huaWei, bool overseas, string diamonds, string monthCard)
    {
        // Init chooses the ids and so has to run before Read. The exact count of 257 catches an id
        // that is dropped or that falls together with another, which two lookups would miss.
        ProductOrderID.Init(huaWei, overseas);
        var products = PayProductIds.Read();
        Assert.Equal(PayProductEnum.Diamond_60, products[diamonds]);
        Assert.Equal(PayProductEnum.MonthCard_Id, products[monthCard]);
        Assert.Equal(257, products.Count);
    }
}
