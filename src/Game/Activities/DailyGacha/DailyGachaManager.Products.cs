/*
 * Registers the gacha's pack with the store; a purchase grants the goods first, then closes the
 * offer and announces the tickets.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>What the store sells for it.</summary>
public sealed partial class DailyGachaManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.DailyGachaPack, GivePack),
    ];

    private void GivePack(Purchase bought)
    {
        bought.GiveGoods();
        BuySpecialPackageSuccess();
    }
}
