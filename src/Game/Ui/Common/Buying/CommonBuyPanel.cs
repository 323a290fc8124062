/*
 * Sells one product for money in the layout that fits it. Init keeps the data, writes the price
 * and switches on one layout, which fills itself in. The buy button only starts the payment; the
 * outcome arrives through PurchaseSucceeded, which is listened to from creation on. A matching
 * purchase runs FinishAction and closes the panel, while the close button runs CloseAction
 * instead.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Ui;

/// <summary>Sells one product for money. Products with a look of their own have a layout, "item_" and their number.</summary>
public sealed class CommonBuyPanel : Component
{
    private const string AnyProduct = "item_0";

    public Text DiscardPriceTxt = null!;
    public SceneObject Content = null!;

    private CommonBuyData data = new();
    private Subscription? purchases;

    private string ProductId => PayMgr.Instance.GetProductIdByProductIdEnum(data.BuyItem);

    public void Init(CommonBuyData data)
    {
        this.data = data;
        RefreshPrice();
        var layouts = Content.GetAllBelow<CommonBuyItemController>(withInactive: true);
        // Product number 7 looks for "item_7" and falls back to "item_0"; inactive layouts are
        // searched too, since the loop below switches off those not chosen.
        var shown = layouts.Find(layout => layout.Name == $"item_{(int)data.BuyItem}").OrNone()
            ?? layouts.Find(layout => layout.Name == AnyProduct);
        foreach (var layout in layouts) layout.Owner.SetActive(layout == shown);
        shown.OrNone()?.Init(data);
    }

    public void RefreshPrice()
    {
        // Without a product id there is no price to ask for, and the label keeps its text.
        if (ProductId != "") DiscardPriceTxt.Text = PayMgr.Instance.GetPriceByProductID(ProductId);
    }

    public void BuyBtnHandler() =>
        PayMgr.Instance.BuyProduct(data.BuyItem, PurchaseEnterType.None, isNeedConfirm: false, isCheckAntiAddiction: true);

    public void CloseBtnHandler()
    {
        data.CloseAction.Raise();
        ClosePanel();
    }

    /// <summary>Called after every purchase; an older order may be restored while this one is under way.</summary>
    private void OnPurchased(string product)
    {
        if (product == "" || product != ProductId) return;
        // Ends the listening first, so that a purchase made from FinishAction can't run it again.
        purchases?.End();
        data.FinishAction.Raise();
        ClosePanel();
    }

    protected override void OnCreated() =>
        purchases = this.Listen(PayMgr.Instance.PurchaseSucceeded, OnPurchased);

    private void ClosePanel() => UIManager.Instance.HideOwn(GameState.CommonBuyPanel, this);
}
