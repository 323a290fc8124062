/*
 * Turns store purchases into calls on the tower. The product list is built on each request, so it
 * follows the release's current answer.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What the store sells for it.</summary>
public abstract partial class ReleaseTower : IProductSeller
{
    private protected abstract ProductHandler KitProduct { get; }

    /// <summary>Boosters and vouchers belong to the tower of the present release.</summary>
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(KitProduct, bought => BuyGiftSuccess(bought.Id, bought.IsRestore)),
        .. IsMustReleaseClimber()
            ? [new(ProductHandler.TowerBooster, GiveBooster), new(ProductHandler.TowerVouchers, _ => BuyCardVolumeTicketSuccess())]
            : Array.Empty<ProductGrant>(),
    ];

    private void GiveBooster(Purchase bought)
    {
        // Package 0 gives 3 delays, 2 tickets and 1 voucher. The last case takes any product not
        // named above it, so a new package needs its own line to give other amounts.
        var (delays, tickets, vouchers) = bought.Product switch
        {
            PayProductEnum.ClimbTowerCommonSpeedUpPackageId0 => (3, 2, 1),
            PayProductEnum.ClimbTowerCommonSpeedUpPackageId1 => (8, 2, 3),
            _ => (8, 4, 6),
        };
        BuySpeedUpPackageSuccess(delays, tickets, vouchers);
    }
}
