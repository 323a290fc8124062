/*
 * Lists the race booster as the event's one product and grants it through
 * BuySpeedUpPackageSuccess, whatever the purchase details.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What the store sells for it.</summary>
public sealed partial class ClimbTowerFastFuriousActivityManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.RaceTowerBooster, _ => BuySpeedUpPackageSuccess()),
    ];
}
