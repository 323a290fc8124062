using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The month card in the store: buys it, renews it and claims its daily reward.</summary>
public sealed class VipMonthCardStoreItem : Component
{
    public SceneObject m_buyBtn = null!;
    public SceneObject m_RebuyBtn = null!;
    public SceneObject m_GetRewardBtn = null!;
    public SceneObject Off = null!;
    public Text m_discardPriceTxt = null!;
    public Text m_buySourcePrice = null!;
    public Text m_RebuyTxt = null!;
    public Text m_offDesText = null!;
    public Text m_leftDayCount = null!;
    public Text m_activeTxt = null!;
    public Color UsualColor;
    public Color EndingColor;

    private static VipDataManager Card => VipDataManager.Instance;

    public void RefreshUI()
    {
        var (isRunning, days) = (Card.IsShowMonthTakeEffect(), Card.MonthCardLeftDays());
        m_buyBtn.SetActive(!isRunning);
        m_GetRewardBtn.SetActive(isRunning && Card.MonthCardRewardIsCanGet());
        m_RebuyBtn.SetActive(isRunning && !Card.MonthCardRewardIsCanGet());
        m_leftDayCount.Text = !isRunning ? "" : days > 0 ? Texts.Get(TextId.VipDaysLeft, days) : Texts.Get(TextId.StoreLastDay);

        m_activeTxt.Text = MonthCardOffer.Reminder ?? Texts.Get(TextId.StoreThirtyDays);
        m_activeTxt.Color = Card.IsReminderBuyMonthCard() ? EndingColor : UsualColor;
        RefreshPrice(showsDiscount: !isRunning && !Channel.IsHuaWeiOverSeas());
    }

    protected override void OnCreated()
    {
        RefreshUI();
        this.Listen(VipDataManager.Instance.StateChanged, RefreshUI);
        this.Listen(PayMgr.Instance.ProductsReceived, RefreshUI);
        this.Listen(Card.OnGetRewardEvent, RefreshUI);
        this.Listen(LanguageManager.refreshLanguage, RefreshUI);
        NewDayReload.Add(this, RefreshUI);
    }

    private void RefreshPrice(bool showsDiscount)
    {
        m_discardPriceTxt.Text = MonthCardOffer.Price;
        m_RebuyTxt.Text = MonthCardOffer.RenewalPrice;
        m_buySourcePrice.Text = MonthCardOffer.FullPrice;
        m_buySourcePrice.Owner.SetActive(showsDiscount && !Channel.IsXiaoMiChannel());
        m_offDesText.Text = MonthCardOffer.Discount;
        Off.SetActive(showsDiscount);
    }

    private void OnShowDetails() => TryShow(GameState.MonthCardDetailPanel);

    private void OnBuy() => MonthCardOffer.AskToBuy(MonthCardEnterType.Shop);

    private void OnGetReward() => VipDailyReward.ClaimMonthCard(() => Fly(SubscriptionGetRewardPanel.DailyGoods));

    private void OnMorePrivileges() => Tell($"{Texts.Get(TextId.StoreDailyTaskPerk)}\n{Texts.Get(TextId.VipTowerPerk).Replace("* ", "")}");
}
