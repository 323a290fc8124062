/*
 * Registers GiveDice for the dice product; it gives the goods before BuyGiftSuccess raises
 * GoodsChanged, so that listeners count the new dice.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>What the store sells for it.</summary>
public sealed partial class AdventureManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.AdventureDice, GiveDice),
    ];

    private void GiveDice(Purchase bought)
    {
        bought.GiveGoods();
        BuyGiftSuccess();
    }
}
