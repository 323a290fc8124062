/*
 * Shows the player's current kit with its price and buys the product that unlocks it. OnCreated
 * looks the product up once through ProductOf and keeps it for the buy button.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Sells the whole of the current coin kit for money.</summary>
public sealed class BuyKitPanel : Component
{
    /// <summary>
    /// Null when the kit is not for sale.
    /// </summary>
    private PayProductEnum? product;

    public ModelPicture KitImage = null!;
    public Text TipText = null!;
    public Text PriceText = null!;
    public SceneObject BuyBtn = null!;

    /// <summary>The product that unlocks a coin kit; a kit without one is not for sale.</summary>
    public static PayProductEnum? ProductOf(Kit kit)
    {
        // A released limited offer comes first, so its table row can set the product; the fixed
        // list serves the other kits.
        var offer = LimitedPurchaseManager.Instance;
        if (offer.IsMustReleaseLimited() && offer.CurLimitedPurchaseKit == kit) return offer.CurrentKitPayProductEnum;
        return kit switch
        {
            Kit.Showa => PayProductEnum.coinKitShowa,
            Kit.BeerFestival => PayProductEnum.coinKitBeerFestival,
            Kit.Jordan => PayProductEnum.coinkitLimitedJordan,
            _ => null,
        };
    }

    /// <summary>
    /// The product can't be null on a tap, because OnCreated hides the button in that case.
    /// </summary>
    public void OnBuyBtnCallBack() => Buy(product!.Value, isNeedConfirm: false);

    public void OnCloseBtnCallBack() => Panels.HideUI(GameState.BuyCoinKitPanel);

    protected override void OnCreated()
    {
        var kit = PlayerData.CurrentKit;
        product = ProductOf(kit);
        BuyBtn.SetActive(product is not null);
        if (product is { } sold) PriceLabel.Show(PriceText, sold);
        if (PlayerData.GetKitDataById(kit) is not null) KitImage.Show(kit);
        TipText.Text = Texts.Get(TextId.StoreKitOffer, KitName(kit));
        // The purchased product is not compared, so any successful purchase closes the panel.
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ => OnCloseBtnCallBack());
    }
}
