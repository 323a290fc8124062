using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The month card in the store: buys it, renews it and claims its daily reward.</summary>
public sealed class VipMonthCardStoreItem : Component
{
    private const int PercentOff = 80;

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

        var isEnding = Card.IsReminderBuyMonthCard();
        m_activeTxt.Text = !isEnding ? Texts.Get(TextId.StoreThirtyDays) : days > 0
            ? Texts.Get(TextId.VipEndsSoon, days)
            : Texts.Get(TextId.VipEndsToday);
        m_activeTxt.Color = isEnding ? EndingColor : UsualColor;
        RefreshPrice(showsDiscount: !isRunning && !Channel.IsHuaWeiOverSeas());
    }

    protected override void OnCreated()
    {
        RefreshUI();
        this.ListenToNotice("ON_MonthCardStateChange", RefreshUI);
        this.ListenToNotice("On_InitInappsSuccess", RefreshUI);
        this.Listen(h => Card.OnGetRewardEvent += h, h => Card.OnGetRewardEvent -= h, RefreshUI);
        this.ListenToLanguage(RefreshUI);
    }

    private void RefreshPrice(bool showsDiscount)
    {
        m_discardPriceTxt.Text = PayMgr.Instance.GetPrice(PayProductEnum.MonthCard_Id);
        m_RebuyTxt.Text = $"{m_discardPriceTxt.Text} {Texts.Get(TextId.VipRenew)}";
        m_buySourcePrice.Text = PayMgr.Instance.GetPrice(PayProductEnum.MonthCardSource_Id);
        m_buySourcePrice.Owner.SetActive(showsDiscount && !Channel.IsXiaoMiChannel());
        m_offDesText.Text = IsChinese
            ? Texts.Get(TextId.VipGreatValue)
            : Texts.Get(TextId.VipPercentOff, PercentOff) + Texts.Get(TextId.VipToday);
        Off.SetActive(showsDiscount);
    }

    private void OnBuy() =>
        Panels.ShowCommonDialog(CommonDialogEnumType.YesAndNo, Texts.Get(TextId.VipGetIt), Texts.Get(TextId.VipNotYet),
            Texts.Get(TextId.VipBuyQuestion), () => Card.BuyMonthCard(MonthCardEnterType.Shop));

    private void OnGetReward() => VipDailyReward.ClaimMonthCard(() => Fly(SubscriptionGetRewardPanel.DailyGoods));

    private void OnMorePrivileges() => Tell($"{Texts.Get(TextId.StoreDailyTaskPerk)}\n{Texts.Get(TextId.VipTowerPerk).Replace("* ", "")}");
}
