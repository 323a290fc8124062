/*
 * Shows the month card in one of three states: not running, running with a reward to claim, or
 * running with the reward taken. RefreshUI reads the whole state from VipDataManager and
 * MonthCardOffer each time, so every event that can change it is wired to that one method in
 * OnCreated. The button handlers change nothing on the card themselves; they start a purchase or a
 * claim and leave the redraw to those events.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The month card in the store: buys it, renews it and claims its daily reward.</summary>
public sealed class VipMonthCardStoreItem : Component
{
    public SceneObject BuyBtn = null!;
    public SceneObject RebuyBtn = null!;
    public SceneObject GetRewardBtn = null!;
    public SceneObject Off = null!;
    public Text DiscardPriceTxt = null!;
    public Text BuySourcePrice = null!;
    public Text RebuyTxt = null!;
    public Text OffDesText = null!;
    public Text LeftDayCount = null!;
    public Text ActiveTxt = null!;
    public Color UsualColor;
    public Color EndingColor;

    private static VipDataManager Card => VipDataManager.Instance;

    public void RefreshUI()
    {
        var (isRunning, days) = (Card.IsShowMonthTakeEffect(), Card.MonthCardLeftDays());
        // Exactly one of the three buttons is active: buy without a running card, claim while a
        // reward waits, renew otherwise.
        BuyBtn.SetActive(!isRunning);
        GetRewardBtn.SetActive(isRunning && Card.MonthCardRewardIsCanGet());
        RebuyBtn.SetActive(isRunning && !Card.MonthCardRewardIsCanGet());
        // A running card with 0 days left is still in force, so it reads as the last day rather
        // than as a count.
        LeftDayCount.Text = !isRunning ? "" : days > 0 ? Texts.Get(TextId.VipDaysLeft, days) : Texts.Get(TextId.StoreLastDay);

        ActiveTxt.Text = MonthCardOffer.Reminder ?? Texts.Get(TextId.StoreThirtyDays);
        ActiveTxt.Color = Card.IsReminderBuyMonthCard() ? EndingColor : UsualColor;
        // The discount is meant for a first purchase, so it goes once a card runs, and on the
        // overseas HuaWei channel.
        RefreshPrice(showsDiscount: !isRunning && !Channel.IsHuaWeiOverSeas());
    }

    protected override void OnCreated()
    {
        RefreshUI();
        this.Listen(VipDataManager.Instance.StateChanged, RefreshUI);
        this.Listen(PayMgr.Instance.ProductsReceived, RefreshUI);
        this.Listen(Card.RewardClaimed, RefreshUI);
        this.Listen(LanguageManager.LanguageChanged, RefreshUI);
        // The days left and the claimable reward depend on the date, so the card is redrawn when a
        // new day starts, even if no event was raised.
        NewDayReload.Add(this, RefreshUI);
    }

    private void RefreshPrice(bool showsDiscount)
    {
        DiscardPriceTxt.Text = MonthCardOffer.Price;
        RebuyTxt.Text = MonthCardOffer.RenewalPrice;
        BuySourcePrice.Text = MonthCardOffer.FullPrice;
        // The XiaoMi channel hides the full price but keeps the discount tag, which follows
        // showsDiscount alone.
        BuySourcePrice.Owner.SetActive(showsDiscount && !Channel.IsXiaoMiChannel());
        OffDesText.Text = MonthCardOffer.Discount;
        Off.SetActive(showsDiscount);
    }

    private void OnShowDetails() => TryShow(GameState.MonthCardDetailPanel);

    private void OnBuy() => MonthCardOffer.AskToBuy(MonthCardEnterType.Shop);

    private void OnGetReward() => VipDailyReward.ClaimMonthCard(() => Fly(SubscriptionGetRewardPanel.DailyGoods));

    /// <summary>
    /// The perk text carries a "* " list mark, which is removed because the text stands here as a
    /// plain line.
    /// </summary>
    private void OnMorePrivileges() => Tell($"{Texts.Get(TextId.StoreDailyTaskPerk)}\n{Texts.Get(TextId.VipTowerPerk).Replace("* ", "")}");
}
