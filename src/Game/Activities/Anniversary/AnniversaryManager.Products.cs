/*
 * Ties the store's AnniversaryTime grant to PurchaseLimitBuySuccess, which asks the hub for the
 * open state when that product is AnniversaryAddTime.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>What the store sells for it.</summary>
public sealed partial class AnniversaryManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.AnniversaryTime, bought => PurchaseLimitBuySuccess(bought.Product)),
    ];
}
