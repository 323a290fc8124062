/*
 * Shows one diamond card and serves for both its purchase and its daily claim. The pack's type
 * drives it: IsBought and IsForSale derive from it, and Init turns them into texts, tiles and the
 * state of the one button. That button buys while the card is for sale and claims when a payment
 * is due. The reply to a claim runs Init again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>A diamond card of the festival: bought once, it pays at once and then once a day.</summary>
public sealed class FestivalSevenDayDiamondItem : Component
{
    private const int ClickToBuy = 2;

    /// <summary>
    /// Not null before Init, as the purchase listener may read it early.
    /// </summary>
    private GiftPackList pack = new();

    public Text Total = null!;
    public Text FirstLabel = null!;
    public Text Limit = null!;
    public Text BuyBtnTxt = null!;
    public Button BuyBtn = null!;
    public GoodsTiles FirstReward = null!;
    public GoodsTiles DailyReward = null!;
    public SceneObject RedObj = null!;
    public SceneObject BestTag = null!;

    private static FestivalManager Festival => FestivalManager.Instance;

    private bool IsBought => pack.type != GiftPackList.NotBought;

    /// <summary>
    /// Only the sale depends on the tab; a card already bought can still be claimed after it.
    /// </summary>
    private bool IsForSale => !IsBought && Festival.IsTab1Activated();

    private PayProductEnum Product => Festival.GetProductEnumByGiftId(pack.id);

    public void Init(GiftPackList giftPackData)
    {
        pack = giftPackData;
        Total.Text = Texts.Get(TextId.FestivalDiamondsInAll, pack.totalDiamond);
        FirstLabel.Text = Texts.Get(IsBought ? TextId.FestivalReceived : TextId.StoreFundAtOnce);
        // Before the purchase this is what the card pays at once, afterwards what it has paid so
        // far.
        FirstReward.Show([new GoodsItemData(GoodsType.Diamond, IsBought ? pack.accumulativeDiamond : pack.firstDiamond)]);
        DailyReward.Show([new GoodsItemData(GoodsType.Diamond, pack.dailyDiamond)]);
        Limit.Text = IsBought ? Texts.Labelled(TextId.StoreDaysLeft, pack.surplusTime) : "";
        RedObj.SetActive(pack.type == GiftPackList.Claimable);
        // Equal totals pass, so of cards with 300, 500 and 500 both with 500 get the tag while
        // they are for sale.
        BestTag.SetActive(IsForSale && Festival.Data.giftType.TrueForAll(other => other.totalDiamond <= pack.totalDiamond));
        // RedObj was set just above and stands here for a claimable card, so the order of these
        // lines matters.
        BuyBtn.Interactable = IsForSale || RedObj.ActiveSelf;
        BuyBtnTxt.Text = pack.type switch
        {
            GiftPackList.Claimable => Texts.Get(TextId.Claim),
            GiftPackList.ReceivedToday => Texts.Get(TextId.ShopAlreadyClaimed),
            GiftPackList.AllReceived => Texts.Get(TextId.FestivalAllReceived),
            _ => IsForSale ? PayMgr.Instance.GetPrice(Product) : Texts.Get(TextId.StoreEventEnded),
        };
    }

    public void OnBuy2BtnClick()
    {
        if (IsForSale)
        {
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.aniversary_second_click, ClickToBuy);
            Buy(Product);
            return;
        }

        if (pack.type != GiftPackList.Claimable) return;

        // Stops a second claim while the request runs; Init in OnClaimed sets the button again,
        // even after a refusal.
        BuyBtn.Interactable = false;
        Festival.RequestReceiveGift(this, [pack.id], OnClaimed);
    }

    protected override void OnCreated() => this.Listen(PayMgr.Instance.PurchaseSucceeded, product =>
    {
        if (product == IdOf(Product)) FlyDiamonds(pack.firstDiamond);
    });

    private static void FlyDiamonds(int count) => Fly([new GoodsItemData(GoodsType.Diamond, count)]);

    private void OnClaimed(NetReply<FestivalConfigData> reply)
    {
        Init(pack);
        if (FestivalDialogs.Accept(reply)) FlyDiamonds(pack.dailyDiamond);
    }
}
