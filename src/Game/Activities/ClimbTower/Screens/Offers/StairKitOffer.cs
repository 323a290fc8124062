/*
 * Offers a tower's kit until the tower reports it as bought, then turns into a way to that kit.
 * OnStart sets the picture and the price once, while Refresh sets what depends on ownership and
 * runs again after a purchase or a change of language. A click on the buy button takes one of two
 * paths: a store product, whose success comes back through PurchaseSucceeded, or diamonds, whose
 * callback grants the kit here.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Sells a tower's whole kit for money or diamonds, and leads to it once it is bought.</summary>
public sealed class StairKitOffer : TowerPanel
{
    public Text Title = null!;
    public RewardPicture KitPicture = null!;
    public Text InfoText = null!;
    public Text PriceText = null!;
    public SceneObject Diamond = null!;
    public SceneObject BuyBtn = null!;
    public SceneObject KitBtn = null!;

    /// <summary>
    /// The world tour is sold for money whatever its buy type says, as the first test already
    /// decides.
    /// </summary>
    private bool CostsDiamonds => !IsWorldTour && Tower.GetLevelKitBuyType() == (int)ClimbTowerDiversifiedBuyType.Diamond;

    protected override void OnStart()
    {
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ => Refresh());
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        KitPicture.ShowKit((Kit)Tower.GetLevelKitId());
        Diamond.SetActive(CostsDiamonds);
        if (CostsDiamonds) PriceText.Text = Texts.Number(Tower.GetLevelKitBuyValue());
        else PriceLabel.Show(PriceText, Tower.GetCurrentProductId());
        Refresh();
    }

    private void Refresh()
    {
        var isBought = Tower.IsHadBuyGift();
        BuyBtn.SetActive(!isBought);
        KitBtn.SetActive(isBought);
        Title.Text = isBought ? KitName : Texts.Get(TextId.StoreGetItNow);
        InfoText.Text = isBought ? Texts.Get(TextId.StoreKitOwned, KitName)
            : IsWorldTour ? Texts.Get(TextId.WholeTour, KitName, ClimbTowerAroundWorldActivityManager.Instance.CharacterName)
            : Texts.Get(TextId.StoreWholeKit, KitName);
    }

    private void OnBuyClick()
    {
        if (!CostsDiamonds)
        {
            var product = PayMgr.Instance.GetProductIdEnumByProductId(Tower.GetCurrentProductId());
            PayMgr.Instance.BuyProduct(product, PurchaseEnterType.None, false, true);
            return;
        }

        // A click while a currency request is loading is dropped, so a double click sends no
        // second payment.
        if (CurrencyVerifyWebRequestManager.Instance.IsSendLoading) return;
        // Kept in locals because the answer may come after the panel is gone; the callback then
        // still works on the tower and goods of this click.
        var (tower, goodsId) = (Tower, Tower.GetLevelKitBuyGoodsId());
        PlayerDataManager.Instance.CostRecoveredGoods(GoodsType.Diamond, goodsId, tower.GetLevelKitBuyValue(), result =>
        {
            if (!result.IsPaid || result.GoodsId != goodsId) return;
            // The kit is granted even if the panel was closed meanwhile; the redraw alone needs a
            // living panel.
            tower.WinAll();
            if (!IsDestroyed) Refresh();
        }, (int)ThinkingDiamondsConsumeScene.Diamond_ClimberBuyKit);
    }

    private void OnKitClick()
    {
        Close();
        HomeUi.Close(Screens.Board);
        Tower.OpenDetails();
    }

    private void OnCloseClick()
    {
        Close();
        // Without the kit, closing removes just this panel. With it, the board and the activity
        // panel go too, and the player lands in MyWorld.
        if (!Tower.IsHadBuyGift()) return;
        HomeUi.Close(Screens.Board);
        OverallActivityManager.Instance.ExitOverallActivityPanel();
        Ui.HideAllUI();
        Ui.ShowUI(GameState.MyWorld);
    }
}
