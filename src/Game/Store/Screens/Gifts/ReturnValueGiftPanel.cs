/*
 * Fills the dialog from the gift manager when it starts and marks the pack as shown there. Offer
 * puts the product up for sale, and a finished purchase ends in OnPurchased, which closes the
 * dialog before it tells of the success.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Sells the discounted pack for a player who has come back.</summary>
public sealed class ReturnValueGiftPanel : GiftBaseDialog
{
    private const int PercentPaid = 20;

    public Text LeftTimeText = null!;
    public SceneObject TimeImage = null!;

    /// <summary>
    /// Two states can show this panel. It takes the first if the object registered there is its
    /// own, and otherwise the second.
    /// </summary>
    protected override GameState State => Panels.GetObjByGameState(GameState.ReturnValueGiftPackagePanel) == Owner
        ? GameState.ReturnValueGiftPackagePanel
        : GameState.ReturnValueActivityGiftPackagePanel;

    protected override void OnStart()
    {
        var left = GiftManager.Instance.GetValueGiftLeftTime();
        GiftManager.Instance.SetIsShowReturnValueGiftPackage(true);
        Rewards.Show(ReturnGiftType.ReturnValueGiftPackage);
        Offer(PayProductEnum.ReturnValueGiftPricePackageId);
        DiscountRateTxt.Text = Discounts.Badge(PercentPaid);
        // With no time left the clock picture is hidden, though the text is still set.
        TimeImage.SetActive(left > TimeSpan.Zero);
        LeftTimeText.Text = U2TimeUtils.TimeLeft(left);
    }

    protected override void OnPurchased()
    {
        Close();
        TellSuccess();
    }
}
