/*
 * Shows one offer of a gacha's shop as a row: its tickets and coins, the purchases left, the
 * discount, the VIP mark and the price. Show fills the row from the offer and keeps the buy
 * callback, which the button's click later runs. The row decides nothing about a purchase;
 * DrawShopPanel supplies the callback and also sorts its list by IsSoldOut.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>One offer in a gacha's shop.</summary>
public sealed class DrawShopItem : Component
{
    public RewardPicture TicketIcon = null!;
    public Text TicketText = null!;
    public SceneObject CoinsObj = null!;
    public Text CoinText = null!;
    public SceneObject DiscountObj = null!;
    public Text DiscountText = null!;
    public SceneObject VipSpecialObj = null!;
    public Text NumText = null!;
    public Button BuyBtn = null!;
    public Image PriceIcon = null!;
    public Text PriceText = null!;

    private Action? onBuy;

    /// <summary>
    /// With a limit of 2, the offer is sold out at 2 purchases and stays so at 3, where LimitOf
    /// shows 0/2 rather than a negative rest.
    /// </summary>
    public static bool IsSoldOut(GachaShopItemData offer) => offer.buyTimes >= offer.buyLimit;

    /// <summary>As in "Left today: 1/2".</summary>
    public static string LimitOf(GachaShopItemData offer) =>
        Texts.Labelled(
            offer.flashType == 1 ? TextId.LeftToday : TextId.StoreLeftInAll,
            $"{Math.Max(offer.buyLimit - offer.buyTimes, 0)}/{offer.buyLimit}");

    /// <summary>In Chinese, a number below 10 already names the tenths.</summary>
    public static string DiscountOf(int percentPaid, bool isChinese) =>
        isChinese && percentPaid < 10 ? $"{percentPaid}" : Discounts.Figure(percentPaid, isChinese);

    public void Show(GachaShopItemData offer, GoodsType ticket, Action buy)
    {
        (onBuy, Owner.Name) = (buy, $"Offer{offer.id}");
        TicketIcon.ShowGoods(ticket);
        (TicketText.Text, CoinText.Text, NumText.Text) = (Texts.Times(offer.ticketNum), Texts.Times(offer.coin), LimitOf(offer));
        CoinsObj.SetActive(offer.coin > 0);
        // The langId field holds the percentage still to pay, as its use as percentPaid below
        // shows. At 0 or from 100 up there is no discount, and the badge is hidden although its
        // text is still set.
        DiscountObj.SetActive(offer.langId is > 0 and < 100);
        DiscountText.Text = Texts.Get(TextId.VipPercentOff, DiscountOf(offer.langId, StoreServices.IsChinese));
        VipSpecialObj.SetActive(offer.vipLimit == 1);
        BuyBtn.Interactable = !IsSoldOut(offer);
        ShowPrice(offer);
    }

    private void ShowPrice(GachaShopItemData offer)
    {
        PriceIcon.Owner.SetActive(offer.itemType != GachaPriceType.Money);
        PriceIcon.Sprite = RewardPicture.IconOf(offer.itemType == GachaPriceType.Coins ? GoodsType.Coin : GoodsType.Diamond);
        // For a money offer, price is the number of a store product and not an amount, so it must
        // not be printed as a number. That is also why the icon is hidden above, even though it
        // then gets the diamond sprite.
        if (offer.itemType == GachaPriceType.Money) PriceLabel.Show(PriceText, (PayProductEnum)offer.price);
        else PriceText.Text = Texts.Number(offer.price);
    }

    private void PurchaseBtnClickCallback() => onBuy?.Invoke();
}
