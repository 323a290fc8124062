/*
 * Stands between a purchase request and its payment. InitData stores the product and entry type
 * and must run before the buy button is used. The buttons then either hand both to PayMgr or tell
 * it that the player backed out.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Names a product and asks for the payment method, on the channels that offer two.</summary>
public sealed class ConfirmBuyPanel : CachePanelInterface
{
    private PayProductEnum product;
    private PurchaseEnterType enterType;

    public Text BuyContentText = null!;
    public Text BuyBtnText = null!;
    public Toggle FirstMethod = null!;
    public Toggle SecondMethod = null!;

    public override void Init()
    {
    }

    public override void Reset()
    {
    }

    public void InitData(PayProductEnum productEnum, PurchaseEnterType enterType, bool isChangeZOrder)
    {
        (product, this.enterType) = (productEnum, enterType);
        FirstMethod.Owner.SetActive(!Channel.IsDouyinChannel());
        // The first toggle is hidden on this channel, so the second must be on, or the buy button
        // could pass on a method that the player cannot see.
        if (Channel.IsDouyinChannel()) SecondMethod.IsOn = true;
        if (isChangeZOrder) Owner.MoveToFront();

        var info = PayMgr.Instance.GetProductByProductId(IdOf(product));
        // A product missing from the table gets an empty name, and one unknown to PayMgr a null
        // price.
        BuyContentText.Text = ProductTable.Find(IdOf(product)) is { } row ? ProductTable.TitleOf(row) : "";
        BuyBtnText.Text = Texts.Get(TextId.StoreConfirmPayment, info?.Price);
    }

    public void OnBuyBtnCallBack()
    {
        // Set before ConfirmBuyProduct, so that the payment starts with the chosen method: 1 for
        // the second, 0 for the first.
        Channel.SetPayType(SecondMethod.IsOn ? 1 : 0);
        Panels.HideUI(GameState.ConfirmBuyProductPanel);
        PayMgr.Instance.ConfirmBuyProduct(product, enterType);
    }

    public void OnCloseBtnCallBack()
    {
        Panels.HideUI(GameState.ConfirmBuyProductPanel);
        PayMgr.Instance.ConfirmationClosed.Raise();
    }
}
