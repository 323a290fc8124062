/*
 * Shows one festival gift as a card and sells it in one of three ways. The cost decides: a lone
 * number is a product bought for money, a price in diamonds is confirmed first, and other goods
 * are ordered at once. Orders go to FestivalManager, whose reply refreshes the limit and leads to
 * a message or to the flying rewards. InitData gives the card its gift, on which the other methods
 * rely.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>A gift of the festival that can be bought a few times, for money or for goods.</summary>
public sealed class AnniversaryPurchaseLimitSubItem : Component
{
    private const int PackWithBox = 2;
    private const int ClickForGoods = 1;
    private const int ClickForMoney = 2;

    /// <summary>
    /// Starts after an accepted order; OnBuyClick ignores clicks while it runs.
    /// </summary>
    private readonly PurchasePause pause = new();
    private SpringEvent_EventGift? gift;

    public GoodsTiles Rewards = null!;
    public SceneObject DiscountTip = null!;
    public Text DiscountRateTxt = null!;
    public Text Limit = null!;
    public Text Price = null!;
    public Text SourcePrice = null!;
    public Image CostGoodsImage = null!;
    public Button BuyBtn = null!;

    /// <summary>A look into the box of a pack; hidden without one.</summary>
    public SceneObject PreviewBtn = null!;

    private static FestivalManager Festival => FestivalManager.Instance;

    /// <summary>
    /// Parsed anew on each read, and only valid once gift is set. A cell "12" gives [12], a
    /// product; "3,60" gives 60 of the goods 3.
    /// </summary>
    private int[] Cost => ReadPrice(gift!.Cost);

    public void InitData(SpringEvent_EventGift giftData)
    {
        gift = giftData;
        Rewards.Show(Team(gift.Reward));
        PreviewBtn.SetActive(BoxOf(gift) != GoodsType.None);
        DiscountTip.SetActive(gift.Discounts > 0);
        // Badge wants the percent paid, but the gift holds the percent saved: 20 becomes
        // Badge(80), which reads 8 in Chinese and 20 elsewhere.
        DiscountRateTxt.Text = Discounts.Badge(100 - gift.Discounts);
        CostGoodsImage.Owner.SetActive(Cost.Length > 1);
        if (Cost is [var currency, var amount]) (CostGoodsImage.Sprite, Price.Text) = (IconOf((GoodsType)currency), Texts.Number(amount));
        else PriceLabel.Show(Price, (PayProductEnum)Cost[0]);
        ShowFullPrice(ReadPrice(gift.CostOriginal));
        RefreshLimit();
    }

    public void OnBuyClick()
    {
        if (gift is null || pause.IsRunning) return;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.aniversary_second_click, Cost.Length == 1 ? ClickForMoney : ClickForGoods);
        if (Cost is [var product]) Buy((PayProductEnum)product);
        else if (Cost is [(int)GoodsType.Diamond, var price])
            DiamondPayment.Confirm(Texts.Get(TextId.FestivalOfferQuestion, price), price, Order);
        else Order();
    }

    public void OnPreviewClick() => FestivalBox.Show(BoxOf(gift!), isBrowse: true);

    protected override void OnCreated()
    {
        this.Listen(Festival.EntranceChanged, RefreshLimit);
        this.Listen(LanguageManager.LanguageChanged, () => InitData(gift!));
        this.Listen(PayMgr.Instance.SuccessDialogClosed, OpenBox);
    }

    /// <summary>A product alone, or a currency and an amount.</summary>
    private static int[] ReadPrice(string cell) => Array.ConvertAll(cell.Split(','), IdList.Number);

    private static GoodsType BoxOf(SpringEvent_EventGift gift) =>
        Team(gift.Reward).Select(item => item.Type).FirstOrDefault(FestivalBox.IsBox);

    /// <summary>
    /// A first number of 0 or less hides the full price. Otherwise a pair shows its amount and a
    /// lone product its price in money.
    /// </summary>
    private void ShowFullPrice(int[] price)
    {
        SourcePrice.Owner.SetActive(price[0] > 0);
        if (price is [_, var amount]) SourcePrice.Text = Texts.Number(amount);
        else if (price[0] > 0) PriceLabel.Show(SourcePrice, (PayProductEnum)price[0]);
    }

    /// <summary>The player chooses at once what is in the box of a pack.</summary>
    private void OpenBox(string? product)
    {
        // The event tells of other products too, hence the comparison of ids. A gift paid in goods
        // has two numbers in Cost and so never matches.
        if (gift?.Type == PackWithBox && Cost is [var own] && product == IdOf((PayProductEnum)own)) FestivalBox.OfferHeld();
    }

    private void Order()
    {
        // Stops a second order while this one runs; RefreshLimit sets the button again on every
        // reply, refused ones too.
        BuyBtn.Interactable = false;
        Festival.RequestBuySaleGift(this, gift!.Id, reply =>
        {
            RefreshLimit();
            if (reply.Code == NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR) Tell(Texts.Get(TextId.TicketsSoldOut));
            else if (reply.Code == FestivalCode.OfferOver) ActivityDialogs.ShowEnded();
            else if (reply.Code == NetWorkErrorCode.USER_DIAMOND_NOTENOUGH)
                Tell(Texts.Get(TextId.GoodsTooFewDiamonds), () => OfferDiamonds(Cost[1]));
            else if (ActivityDialogs.Accept(reply))
            {
                pause.Start();
                Fly(Team(gift.Reward));
            }
        });
    }

    private void RefreshLimit()
    {
        if (gift is null) return;

        // A negative CycleNumber means no limit: the button stays on and the text empty. With a
        // CycleNumber of 5, 2 left reads 2/5 and 0 left reads as sold out.
        var isLimited = gift.CycleNumber >= 0;
        // The festival is asked even for an unlimited gift, because the call also sets left, which
        // the text below needs.
        BuyBtn.Interactable = Festival.IsSpringEventGiftCanPurchase(gift.Id, out var left) || !isLimited;
        Limit.Text = !isLimited ? ""
            : left == 0 ? Texts.Get(TextId.StoreSoldOut)
            : Texts.Labelled(TextId.StoreLeftInAll, $"{left}/{gift.CycleNumber}");
    }
}
