/*
 * Draws one screen in two states, for sale or owned, depending on whether everything is unlocked.
 * Show sets both states and runs at the start and again on the purchase notice, so a purchase
 * swaps the buy button for the way to the kit while the panel stays open. The kit's picture and
 * the price are set just once.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>Sells the whole kit of the star challenge; afterwards it leads to the kit.</summary>
public sealed class ChallengeStarBuyGiftPanel : Component
{
    public Text Title = null!;
    public Text InfoText = null!;
    public Text PriceText = null!;
    public SceneObject BuyBtn = null!;
    public SceneObject KitBtn = null!;
    public RewardPicture KitPicture = null!;

    private static ChallengeStarManager Manager => ChallengeStarManager.Instance;

    protected override void OnStart()
    {
        this.ListenToNotice(OfferUi.PurchaseSucceeded, Show);
        KitPicture.ShowKit((Kit)Manager.GetLevelKitId());
        PriceLabel.Show(PriceText, Manager.GetCurrentProductId());
        Show();
    }

    /// <summary>
    /// Reads the manager afresh, so the owned state appears only if the kit already counts as
    /// unlocked when the notice arrives.
    /// </summary>
    private void Show()
    {
        var (isBought, kit) = (Manager.IsUnlockAll(), LevelNames.Of((Kit)Manager.GetLevelKitId()));
        Title.Text = isBought ? kit : Texts.Get(TextId.StoreGetItNow);
        InfoText.Text = Texts.Get(isBought ? TextId.StoreKitOwned : TextId.StoreWholeKit, kit);
        BuyBtn.SetActive(!isBought);
        KitBtn.SetActive(isBought);
    }

    /// <summary>
    /// The manager gives the product's id, while BuyProduct takes the enum, hence the lookup.
    /// </summary>
    private void OnBuyClick() => PayMgr.Instance.BuyProduct(
        PayMgr.Instance.GetProductIdEnumByProductId(Manager.GetCurrentProductId()), PurchaseEnterType.None, false, true);

    private void OnKitClick()
    {
        HomeUi.Close(GameState.ChallengeStarBuyGiftPanel);
        Manager.OpenDetails();
    }

    /// <summary>With the whole kit the tab has nothing left but its finished overlay.</summary>
    private void OnCloseClick()
    {
        HomeUi.Close(GameState.ChallengeStarBuyGiftPanel);
        if (Manager.IsUnlockAll()) OverallActivityManager.Instance.RefreshOverallActivity();
    }
}
