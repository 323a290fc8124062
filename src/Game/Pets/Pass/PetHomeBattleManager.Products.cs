/*
 * Has the store hand each bought or restored pass to the manager, which takes product and restore
 * flag.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Pets;

/// <summary>What the store sells for it.</summary>
public sealed partial class PetHomeBattleManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.PetPass, bought => HandleBuyPetPassPackageSuccess(bought.Product, bought.IsRestore)),
    ];
}
