/*
 * Sells a character pack through PayMgr and shows its goods, its price and a comparison price.
 * Init receives the product, and the listeners set in OnCreated react to the outcome of a
 * purchase. Two flags decide the closing: the end of the time closes the dialog only if no
 * purchase is under way, and a failed purchase closes it only if the time is over. A success for
 * this product closes it in either case.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Characters;

/// <summary>Sells the pack for a new character. The pack for an SSR character is on offer for four hours.</summary>
public sealed class CharacterSaleGiftDialog : CharacterDialog
{
    public SceneObject Rewards = null!;
    public Text TimeTxt = null!;
    public Text DiscountTxt = null!;
    public Text PriceTxt = null!;
    public Text DiscountPriceTxt = null!;

    private PayProductEnum curProductEnum;
    private List<GoodsItemData> goodsItems = [];
    private bool isBuying;
    private bool isOver;

    protected override GameState State => GameState.CharacterSaleGiftDialog;

    private static PayMgr Pay => PayMgr.Instance;

    private string ProductId => Pay.GetProductIdByProductIdEnum(curProductEnum);

    /// <summary>
    /// The product whose price is shown beside the pack's own and against which the discount is
    /// worked out. Products without a counterpart are compared with themselves, so both prices are
    /// the same.
    /// </summary>
    private string ComparisonId => curProductEnum switch
    {
        PayProductEnum.SsrCharacterGetGift => ProductOrderID.GiftPackageSourceId,
        PayProductEnum.SrCharacterGetGift => ProductOrderID.FastFuriousGiftPackageId,
        _ => ProductId,
    };

    public override void Init(object? data)
    {
        if (data is not PayProductEnum product) return;
        curProductEnum = product;
        if (product == PayProductEnum.SsrCharacterGetGift) StartCountdown();
        else TimeTxt.Text = Texts.Get(TextId.KitActivityEnded);
        HomeEntrances.Instance.GiftsChanged.Raise();

        var row = PlayerDataManager.Instance.GetPlayerHierarchyProduct(product);
        // Without a row the list is empty, which leaves no tiles to fill and no goods to fly
        // later.
        goodsItems = row is null ? [] : GoodItemsManager.Instance.ParseGoodsTeamByIdToList(row.RewardID);
        GoodsTile.Fill(Rewards, goodsItems.ConvertAll(item => (item.Type, item.Count)));
        PriceTxt.Text = Pay.GetPriceByProductID(ProductId);
        DiscountPriceTxt.Text = Pay.GetPriceByProductID(ComparisonId);
        DiscountTxt.Text = Texts.Get(TextId.VipPercentOff, Pay.CalculateDiscountRate(ComparisonId, ProductId));
    }

    public void OnBuyClick()
    {
        // Set before the call, because a failure reported during it clears the flag; set
        // afterwards, it would stay true and hold the dialog open past its time.
        isBuying = true;
        Pay.BuyProduct(curProductEnum, PurchaseEnterType.None, false, true);
    }

    protected override void OnCreated()
    {
        this.Listen(PayMgr.Instance.PurchaseSucceeded, OnPurchaseSucceeded);
        this.Listen(PayMgr.Instance.PurchaseFailed, OnPurchaseFailed);
        // Closing the confirmation counts as a failure, or isBuying would stay true with no
        // purchase under way.
        this.Listen(PayMgr.Instance.ConfirmationClosed, OnPurchaseFailed);
    }

    private void StartCountdown()
    {
        // Less than 1 ms left means no offer is running, so a new start is stored. With 90 minutes
        // left the start is kept and the countdown goes on. The time is read again below because a
        // new start changes it.
        if (Characters.GetSsrCharacterGiftLeftTime() < 1)
            Characters.SetDailyFirstShowSsrCharacterGetGiftTime(TimeManager.Moment.ToUnixTimeMilliseconds());
        var end = Deadline.In(TimeSpan.FromMilliseconds(Characters.GetSsrCharacterGiftLeftTime()));
        Countdown.Show(TimeTxt, end, seconds => U2TimeUtils.CommonTimeFormat(seconds), OnTimeOver);
    }

    /// <summary>The dialog outlasts a purchase that is under way, to show its goods.</summary>
    private void OnTimeOver()
    {
        // Noted even when a purchase keeps the dialog open, so that OnPurchaseFailed knows to
        // close it.
        isOver = true;
        if (!isBuying) Close();
    }

    private void OnPurchaseFailed()
    {
        isBuying = false;
        if (isOver) Close();
    }

    private void OnPurchaseSucceeded(string product)
    {
        // The event names the product that was bought, and a success for another one must not
        // close this dialog.
        if (product != ProductId) return;
        FlyRewards();
        Close();
    }

    private void FlyRewards()
    {
        // Without goods or a top bar only the animation is skipped; the caller still closes the
        // dialog.
        if (goodsItems.Count == 0 || App.Current.World.FindComponent<TopInfoUI>() is not { } bar) return;
        // Types, ends and counts are three lists matched by index, all built from goodsItems in
        // the same order. Filtering one alone would send goods to the wrong place.
        var ends = goodsItems.ConvertAll(item => item.Type switch
        {
            GoodsType.Diamond => bar.GetDiamondPos(),
            GoodsType.Coin => bar.GetCoinPos(),
            _ => bar.GetPlayerIconPos(),
        });
        var ui = UIManager.Instance;
        ui.ShowAnimation(
            goodsItems.ConvertAll(item => ui.GetAnimationTypeByGoodsType(item.Type)), ends,
                numArr: goodsItems.ConvertAll(item => item.Count));
    }
}
