/*
 * Draws one gift bag and handles the taps on it. InitBagItem has to run first, since it stores the
 * bag and the callback that the rest relies on. A tap leads to a money purchase, a currency offer,
 * a diamond confirmation or straight to Open, which sends the request; OnReply then passes a good
 * reply to the callback. A money purchase comes back through OnPaid. The bag's state is not
 * changed here, so the cell looks the same until it is filled again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>One gift bag: free, for coins or diamonds, or for money.</summary>
public sealed class EndlessGiftBagItem : Component
{
    public RewardPicture BagItemImage = null!;
    public Text BagItemCountText = null!;
    public SceneObject ReceiveBtnObj = null!;
    public SceneObject LockObj = null!;
    public SceneObject RedPointObj = null!;
    public SceneObject Glow = null!;
    public SceneObject Arrow = null!;
    public Button CanGetBtnObj = null!;
    public Text Price = null!;
    public Image PriceIcon = null!;
    public SceneObject OffPriceObj = null!;
    public Text OffPriceText = null!;

    private SpringGift? gift;
    private Action<ResUnlockGiftData>? onOpened;

    private static FestivalManager Festival => FestivalManager.Instance;

    /// <summary>
    /// False for locked and received bags, and for a cell that has no bag yet.
    /// </summary>
    private bool IsNext => gift is { state: SpringGiftState.CanBuy or SpringGiftState.CanGet };

    /// <summary>
    /// Every type but Gold comes out as diamonds, even free and money bags; ShowPrice hides the
    /// icon for those.
    /// </summary>
    private GoodsType Currency => gift?.type == SpringGiftType.Gold ? GoodsType.Coin : GoodsType.Diamond;

    public void InitBagItem(SpringGift springGift, bool isLast, Action<ResUnlockGiftData> opened)
    {
        (gift, onOpened) = (springGift, opened);
        ReceiveBtnObj.SetActive(gift.state == SpringGiftState.Received);
        LockObj.SetActive(gift.state == SpringGiftState.Lock);
        RedPointObj.SetActive(gift.state == SpringGiftState.CanGet);
        Glow.SetActive(IsNext);
        Arrow.SetActive(!isLast);
        CanGetBtnObj.Owner.SetActive(gift.state != SpringGiftState.Received);
        // A cell filled again while a request is under way would otherwise keep its button
        // switched off.
        CanGetBtnObj.Interactable = true;
        ShowGoods(gift.rewardItem);
        ShowPrice(gift);
    }

    public void OnCanGetBtnCallBack()
    {
        if (gift is null) return;

        // The order matters. Money bags must leave before the check of the player's currency,
        // because their varCost is a product number. Too little currency leads to an offer,
        // diamonds ask for confirmation, and only affordable coin bags, free bags and those in
        // CanGet reach Open directly.
        if (!IsNext) HomeUi.Toast(TextId.BagStillClosed);
        else if (gift is { type: SpringGiftType.Iap, state: SpringGiftState.CanBuy }) OfferUi.Buy((PayProductEnum)gift.varCost);
        else if (gift.state == SpringGiftState.CanBuy && !PlayerDataManager.Instance.CanPay(Currency, gift.varCost)) OfferCurrency(gift);
        else if (gift is { type: SpringGiftType.Diamond, state: SpringGiftState.CanBuy } bag)
            DiamondPayment.Confirm(Texts.Get(TextId.FestivalOfferQuestion, bag.varCost), bag.varCost, Open);
        else Open();
    }

    /// <summary>A look at what is in the bag.</summary>
    public void OnPreBtnClickCallBack()
    {
        if (gift is not { rewardItem: [var first, ..] }) return;

        if (FestivalBox.IsBox((GoodsType)first.itemId)) FestivalBox.Show((GoodsType)first.itemId, isBrowse: true);
        else FestivalRoutes.ShowPreview((GoodsType)first.itemId);
    }

    protected override void OnCreated() => this.Listen(PayMgr.Instance.SuccessDialogClosed, OnPaid);

    /// <summary>A bag that was just paid for opens by itself.</summary>
    private void OnPaid(string? product)
    {
        // Each cell hears of each purchase, so the product has to match this bag's; IsNext keeps a
        // locked or received bag with the same product shut.
        if (gift is { type: SpringGiftType.Iap } && IsNext && product == OfferUi.IdOf((PayProductEnum)gift.varCost)) Open();
    }

    private void ShowGoods(List<CBagItem> goods)
    {
        if (goods is not [var first, ..]) return;

        BagItemImage.ShowGoods((GoodsType)first.itemId);
        BagItemCountText.Text = Texts.Times(first.itemNum);
    }

    private void ShowPrice(SpringGift bag)
    {
        // A bag in CanGet needs no more payment whatever its type, so a paid money bag shows the
        // claim text in place of its price.
        var isFree = bag.type == SpringGiftType.Free || bag.state == SpringGiftState.CanGet;
        PriceIcon.Owner.SetActive(!isFree && bag.type != SpringGiftType.Iap);
        PriceIcon.Sprite = RewardPicture.IconOf(Currency);
        if (isFree) Price.Text = Texts.Get(bag.type == SpringGiftType.Free ? TextId.Free : TextId.Claim);
        else if (bag.type == SpringGiftType.Iap) Price.Text = PayMgr.Instance.GetPrice((PayProductEnum)bag.varCost);
        else Price.Text = Texts.Number(bag.varCost);
        OffPriceObj.SetActive(bag is { discount: > 0, state: not SpringGiftState.Received });
        OffPriceText.Text = Discounts.Badge(bag.discount);
    }

    private void OfferCurrency(SpringGift bag)
    {
        if (Currency == GoodsType.Diamond) DiamondPayment.Offer(bag.varCost);
        else Payment.OfferCoinExchange();
    }

    private void Open()
    {
        // The button's state doubles as the guard against a second request, as Open is also
        // reached from OnPaid and from the diamond confirmation, not just by a tap.
        if (gift is null || !CanGetBtnObj.Interactable) return;

        CanGetBtnObj.Interactable = false;
        Festival.RequestUnlockGift(this, gift.id, OnReply);
    }

    private void OnReply(NetReply<ResUnlockGiftData> reply)
    {
        CanGetBtnObj.Interactable = true;
        // The server may count less currency than the device did; the player then gets the
        // currency offer instead of a refusal.
        if (reply.Code is FestivalCode.TooFewCoins or FestivalCode.TooFewDiamonds) OfferCurrency(gift!);
        else if (FestivalDialogs.Accept(reply)) onOpened?.Invoke(reply.Data!);
    }
}
