/*
 * Ties each store product to the method that grants it; only the kit passes on its product id, by
 * which BuyGiftSuccess finds the edition.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What the store sells for it.</summary>
public sealed partial class ClimbTowerAroundWorldActivityManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.WorldTourKit, bought => BuyGiftSuccess(bought.Id)),
        new(ProductHandler.WorldTourBooster, _ => BuySpeedUpPackageSuccess()),
        new(ProductHandler.WorldTourVouchers, _ => BuyCardVolumeTicketSuccess()),
    ];
}
