/*
 * Offers the current product of the combo challenge, or the way to the kit once everything is
 * finished. OnStart sets what stays the same, the picture and price, and Show sets what depends on
 * ownership. Show runs at the start and again on each purchase notice, so the panel changes over
 * without being reopened.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>Sells the whole kit of the combo challenge; afterwards it leads to the kit.</summary>
public sealed class CombosPopBuyGiftPanel : Component
{
    public Text Title = null!;
    public Text CentextTxt = null!;
    public Text PriceTxt = null!;
    public SceneObject BuyBtn = null!;
    public SceneObject ToKitBtn = null!;
    public RewardPicture KitImage = null!;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    protected override void OnStart()
    {
        // The notice only triggers a new look at IsAllFinished; Show takes nothing from it about
        // what was bought.
        this.ListenToNotice(OfferUi.PurchaseSucceeded, Show);
        KitImage.ShowKit((Kit)Combos.GetLevelKitId());
        PriceTxt.Text = PayMgr.Instance.GetPriceByProductID(Combos.GetCurrentProductId());
        Show();
    }

    /// <summary>
    /// Exactly one of the two buttons is active, as both follow the same flag.
    /// </summary>
    private void Show()
    {
        var (isBought, kit) = (Combos.IsAllFinished(), LevelNames.Of((Kit)Combos.GetLevelKitId()));
        Title.Text = isBought ? kit : Texts.Get(TextId.StoreGetItNow);
        CentextTxt.Text = Texts.Get(isBought ? TextId.StoreKitOwned : TextId.StoreWholeKit, kit);
        BuyBtn.SetActive(!isBought);
        ToKitBtn.SetActive(isBought);
    }

    /// <summary>
    /// The manager holds the store's product id, while BuyProduct takes the enum, hence the
    /// conversion.
    /// </summary>
    private void OnClickBuyProps() => PayMgr.Instance.BuyProduct(
        PayMgr.Instance.GetProductIdEnumByProductId(Combos.GetCurrentProductId()), PurchaseEnterType.None, false, true);

    private void OnClickToKit()
    {
        OnClickClose();
        Combos.OpenDetails();
    }

    private void OnClickClose() => HomeUi.Close(GameState.CombosPopBuyGiftPanel);
}
