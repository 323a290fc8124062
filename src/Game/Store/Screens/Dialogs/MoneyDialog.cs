/*
 * Sells one product for money on behalf of a derived dialog. Offer sets the product and its looks,
 * Report the opener's callbacks, and OnBuyClick starts the payment. The dialog closes itself
 * later, when PayMgr reports a purchase with that product's id.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>A dialog that sells one product for money and closes when that product was bought.</summary>
public abstract class MoneyDialog : Component
{
    private PayProductEnum product;
    private PushScene pushScene;
    private Action? onBuy;
    private Action? onBought;
    private Action? onClosed;

    public SceneObject Plate = null!;
    public Text Title = null!;
    public Text Info = null!;
    public Text PriceText = null!;
    public Image Picture = null!;

    protected abstract GameState State { get; }

    public void OnBuyClick()
    {
        // Until Offer has set a product, a click does nothing.
        if (product == 0) return;
        Buy(product, isNeedConfirm: false);
        // Reports the click, whatever comes of the payment; onBought waits for PurchaseSucceeded.
        onBuy?.Invoke();
    }

    public void OnCloseClick()
    {
        CloseUI();
        onClosed?.Invoke();
    }

    public void CloseUI() => Panels.HideOwn(State, this);

    protected void Offer(PayProductEnum product, int count, bool isShowTitle, PushScene pushScene)
    {
        (this.product, this.pushScene) = (product, pushScene);
        Plate.SetActive(isShowTitle);
        Info.Text = Texts.Times(count);
        PriceLabel.Show(PriceText, product);
    }

    protected void Report(Action? onBuy, Action? onBought, Action? onClosed) =>
        (this.onBuy, this.onBought, this.onClosed) = (onBuy, onBought, onClosed);

    protected override void OnCreated() => this.Listen(PayMgr.Instance.PurchaseSucceeded, id =>
    {
        // A purchase of another product must not close this dialog.
        if (id != IdOf(product)) return;
        if (pushScene != PushScene.None) ProductPush.BuySuccessProductItem(id, pushScene);
        // Not OnCloseClick, which would also run onClosed, the callback for leaving without a
        // purchase.
        CloseUI();

        // What the opener shows next would lie over the thanks for the purchase.
        PayMgr.Instance.Success.AfterDialog(onBought);
    });
}
