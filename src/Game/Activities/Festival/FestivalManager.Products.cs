/*
 * Connects the kit pack to the store, so that a purchase or a restore reaches
 * HandleBuyAnniversaryGiftSuccess, which tells the two apart by IsRestore.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Festival;

/// <summary>What the store sells for it.</summary>
public sealed partial class FestivalManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.AnniversaryKit, bought => this.HandleBuyAnniversaryGiftSuccess(bought.Product, bought.IsRestore)),
    ];
}
