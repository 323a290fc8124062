/*
 * Gives the store one pet grant, whose restore flag decides whether HandleBuyPetPackageSuccess
 * later requests with loading shown.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Pets;

/// <summary>What the store sells for it.</summary>
public sealed partial class PetDataManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.Pet, bought => HandleBuyPetPackageSuccess(bought.Product, bought.IsRestore)),
    ];
}
