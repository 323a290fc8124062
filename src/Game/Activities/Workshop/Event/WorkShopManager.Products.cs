/*
 * Ties three store products to what they grant. A restored kit unlocks its levels again, but
 * neither sets the round count nor sends the sale report, so one sale is not reported twice.
 */
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>What the store sells for it.</summary>
public sealed partial class WorkShopManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.WorkshopBooster, _ => ReceiveSpeedUpPackage()),
        new(ProductHandler.WorkshopCoins, _ => ReceiveCoinPackage()),
        new(ProductHandler.WorkshopKit, GiveKit),
    ];

    private void GiveKit(Purchase bought)
    {
        BuyWorkShopKitSuccess(bought.Id, bought.IsRestore);
        if (!bought.IsRestore) OstrelMgr.Instance.SendAfData($"theme_{GetReportUnlockKeyWords()}", "1");
    }
}
