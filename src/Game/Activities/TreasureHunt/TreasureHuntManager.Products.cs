/*
 * Grants what is bought under the hunt's product handler: first the goods, then BuyGiftSuccess,
 * which opens a kit if one was sold.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>What the store sells for it.</summary>
public sealed partial class TreasureHuntManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.TreasureHunt, GivePack),
    ];

    private void GivePack(Purchase bought)
    {
        bought.GiveGoods();
        BuyGiftSuccess(bought.Id);
    }
}
