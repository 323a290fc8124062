/*
 * Ties the graffiti paint product to GivePaint, which gives the goods first and then has the
 * manager query fresh state.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>What the store sells for it.</summary>
public sealed partial class GraffitiChamberManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.GraffitiPaint, GivePaint),
    ];

    private void GivePaint(Purchase bought)
    {
        bought.GiveGoods();
        BuyRefuelBagSuccess();
    }
}
