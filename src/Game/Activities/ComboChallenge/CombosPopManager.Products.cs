/*
 * Hands a bought or restored combo kit to BuyGiftSuccess, which unlocks the models of the edition
 * sold.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>What the store sells for it.</summary>
public sealed partial class CombosPopManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.ComboKit, bought => BuyGiftSuccess(bought.Id, bought.IsRestore)),
    ];
}
