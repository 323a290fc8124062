/*
 * Shows the shop item whose flashType is 1 and sells it for money. OnStart locks the buy button
 * and requests the shop; Show keeps the offer, fills the texts and unlocks the button unless the
 * item is sold out. A purchase comes back through PayMgr's PurchaseSucceeded signal, where
 * OnPurchaseSuccess closes the panel and has the gacha announce the goods and load its state
 * again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The offer of the day: tickets and coins for money.</summary>
public sealed class GachaDailyStorePanel : Component
{
    public Text PropsNumText = null!;
    public Text CoinNumText = null!;
    public Text ResNumText = null!;
    public Text OriginPriceText = null!;
    public Text CurrentPriceText = null!;
    public Button BuyButton = null!;

    private GachaShopItemData? offer;

    private static GachaManager Gacha => GachaManager.Instance;

    protected override void OnCreated() =>
        this.Listen(PayMgr.Instance.PurchaseSucceeded, OnPurchaseSuccess);

    protected override void OnStart()
    {
        // The buy handler relies on offer being set, so the button stays locked until Show has
        // found one.
        BuyButton.Interactable = false;
        Gacha.RequestShop(Show, CloseUI);
    }

    private void Show(GachaShopData shop)
    {
        offer = shop.shopList.Find(each => each.flashType == 1);
        // The reply may come after the panel is gone; then, or without such an item, nothing is
        // drawn and the button stays locked.
        if (IsDestroyed || offer is null) return;

        (PropsNumText.Text, CoinNumText.Text) = (Texts.Times(offer.ticketNum), Texts.Times(offer.coin));
        ResNumText.Text = DrawShopItem.LimitOf(offer);
        PriceLabel.Show(OriginPriceText, ProductOrderID.ProductDiamonds1);
        PriceLabel.Show(CurrentPriceText, (PayProductEnum)offer.price);
        BuyButton.Interactable = !DrawShopItem.IsSoldOut(offer);
    }

    private void OnBuyBtnClickCallback() => OfferUi.Buy((PayProductEnum)offer!.price);

    /// <summary>The goods have been granted; a frame later their settlement is in the queue, ahead of the next request.</summary>
    private void OnPurchaseSuccess(string? productId)
    {
        // The signal may name another product, which is ignored here. The local bought keeps the
        // offer for the delayed call, whatever becomes of the field meanwhile.
        if (offer is not { } bought || productId != OfferUi.IdOf((PayProductEnum)bought.price)) return;

        CallLater(() =>
        {
            CloseUI();
            Gacha.OnBought(bought);
            Gacha.AnnounceBought(bought.ticketNum, bought.coin);
            Gacha.Load();
        }, 0);
    }

    private void CloseUI() => UIManager.Instance.HideUI(GameState.GachaDailyStorePanel);
}
