/*
 * Init stores the product, kit and name ids and shows the price; RefreshUI then chooses between
 * the buy button and the way to the kit. A money purchase goes through Buy, and its success comes
 * back as the PurchaseSucceeded event. A diamond purchase ends in OnDiamondsSpent, which tells the
 * workshop, updates the activity panel and closes the dialog. RefreshUI works from the stored ids
 * alone, so it also serves a change of language.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Sells the workshop's whole kit for money or diamonds, and leads to it once it is owned.</summary>
public sealed class BuyKitDialog : Component
{
    private PayProductEnum product;
    private Kit kit;
    private int offerName;
    private int ownedName;

    public Text Title = null!;
    public Text ContentTxt = null!;
    public Text PriceTxt = null!;
    public SceneObject BuyDiamond = null!;
    public SceneObject ThePropsBtn = null!;
    public SceneObject ToKitBtn = null!;
    public ModelPicture KitImage = null!;

    private static WorkShopManager Workshop => WorkShopManager.Instance;

    /// <summary>
    /// Decides both the price that Init shows and the way the click pays, so the two agree as long
    /// as the buy type stays the same in between.
    /// </summary>
    private static bool CostsDiamonds => Workshop.GetLevelKitBuyType() == (int)WorkShopBuyType.Diamond;

    private bool IsBought => UserData.GetInt(IdOf(product)) > 0;

    public void Init(PayProductEnum productEnum, int kitId, int languageKitId, int languageEventKitId)
    {
        product = productEnum;
        kit = (Kit)kitId;
        offerName = languageKitId;
        ownedName = languageEventKitId;
        BuyDiamond.SetActive(CostsDiamonds);
        if (CostsDiamonds) PriceTxt.Text = Texts.Number(Workshop.GetLevelKitBuyValue());
        else PriceLabel.Show(PriceTxt, product);
        KitImage.Show(kit);
        // Runs last, since it reads the product, the kit and both name ids.
        RefreshUI();
    }

    public void OnClickBuyProps()
    {
        if (!CostsDiamonds)
        {
            Buy(product, isNeedConfirm: false);
            return;
        }

        PlayerData.CostRecoveredGoods(
            GoodsType.Diamond, Workshop.GetLevelKitBuyGoodsId(), Workshop.GetLevelKitBuyValue(), OnDiamondsSpent,
            (int)ThinkingDiamondsConsumeScene.Diamond_WorkShopBuyKit);
    }

    public void OnClickToKit()
    {
        Panels.HideUI(GameState.BuyKitDialog);
        Panels.GoTo(() =>
        {
            OverallActivityManager.Instance.ExitOverallActivityPanel();
            OpenKit(kit);
        });
    }

    public void OnClickClose()
    {
        Panels.HideUI(GameState.BuyKitDialog);
        // Without a purchase only the dialog closes; after one, the activity and the other panels
        // close too and MyWorld opens.
        if (!IsBought) return;
        OverallActivityManager.Instance.ExitOverallActivityPanel();
        Panels.HideAllUI();
        Panels.ShowUI(GameState.MyWorld);
    }

    protected override void OnCreated()
    {
        // The event's product is not compared: a success of any product redraws, and IsBought then
        // tells whether this one was meant.
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ => RefreshUI());
        this.Listen(LanguageManager.LanguageChanged, RefreshUI);
    }

    private void RefreshUI()
    {
        // Having all levels of the kit unlocked also counts as owning it and swaps the buttons;
        // the texts below follow the purchase alone.
        var isOwned = IsBought || PlayerData.IsAllLevelUnlockedInKit(kit);
        ThePropsBtn.SetActive(!isOwned);
        ToKitBtn.SetActive(isOwned);
        Title.Text = IsBought ? Texts.Get(ownedName) : Texts.Get(TextId.StoreGetItNow);
        ContentTxt.Text = IsBought
            ? Texts.Get(TextId.StoreKitOwned, Texts.Get(ownedName))
            : Texts.Get(TextId.StoreWholeKit, Texts.Get(offerName));
    }

    private void OnDiamondsSpent(CostRecoveredGoodsCallBackData result)
    {
        // A failed payment leaves the dialog open for another try.
        if (result.ResCode != NetWorkErrorCode.OK) return;
        // Comes first, so that the redraw and IsFinished see the workshop as it is after the
        // purchase.
        Workshop.BuyWorkShopKitSuccess(null, false);
        RefreshUI();
        OverallActivityManager.Instance.SetToggleChange(OverallActivityType.WorkShop);
        if (Workshop.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
        Panels.HideUI(GameState.BuyKitDialog);
    }
}
