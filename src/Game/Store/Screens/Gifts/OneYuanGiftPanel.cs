/*
 * Fills the base dialog with the pack's prizes, its price and its full price; buying and closing
 * stay with GiftBaseDialog.
 */
namespace Brenvale.Game.Store;

/// <summary>Sells the starter pack.</summary>
public sealed class OneYuanGiftPanel : GiftBaseDialog
{
    protected override GameState State => GameState.OneYuanGiftPanel;

    protected override void OnStart()
    {
        Rewards.Show(ReturnGiftType.OneYuanGifgPackage);
        Offer(PayProductEnum.OneYuanGiftPricePackageId, ProductOrderID.OneYuanGiftSourcePricePackageId);
    }
}
