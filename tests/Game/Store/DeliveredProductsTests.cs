/*
 * Checks that the handler named in each row of the product table is one that some code delivers.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Store;

public sealed class DeliveredProductsTests
{
    [Fact]
    public void SomebodyDeliversEveryProduct()
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        // Handlers with a grant come from ProductGrants; the four below are not looked up there,
        // so a new handler needs a grant or a place in this list.
        HashSet<ProductHandler> delivered =
        [
            .. ProductGrants.All.Select(grant => grant.Handler),
            ProductHandler.Diamonds, ProductHandler.SaleGift, ProductHandler.PriceOnly, ProductHandler.None,
        ];

        var products = LocalModelManager.Instance.PlayerHierarchy_Product.GetAllBeans();
        // A name that is no ProductHandler counts as undelivered too, and a failure lists each
        // such name once.
        Assert.Empty(products
            .Where(row => !Enum.TryParse<ProductHandler>(row.Handler, out var handler) || !delivered.Contains(handler))
            .Select(row => row.Handler).Distinct());
    }
}
