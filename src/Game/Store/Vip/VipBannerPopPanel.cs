using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Sells the month card, and hands out its daily reward while it runs.</summary>
public sealed class VipBannerPopPanel : MonthCardPanel
{
    public SceneObject diamParentObj = null!;
    public SceneObject tipsParentObj = null!;
    public SceneObject m_monthCardActiveFlag = null!;
    public SceneObject m_buyBtn = null!;
    public SceneObject m_RebuyBtn = null!;
    public SceneObject m_GetRewardBtn = null!;
    public SceneObject Discount = null!;
    public SceneObject FormerPrice = null!;
    public SceneObject FirstPerks = null!;
    public SceneObject MorePerks = null!;
    public SceneObject m_morePrivilegesBtn = null!;
    public SceneObject FirstPerksBtn = null!;
    public SceneObject TowerPerk = null!;
    public Text m_buySourcePrice = null!;
    public Text m_RebuyTxt = null!;
    public Text m_RewardDiamondCount = null!;
    public Text m_RewardTipCount = null!;
    public Text m_offDesText = null!;
    public Text m_caidanHardCodeTxt = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        this.Listen(Card.OnGetRewardEvent, Refresh);
        this.Listen(VipDataManager.Instance.StateChanged, () => App.Current.World.FindComponent<CityCounters>()?.FlyGift());
    }

    protected override void Refresh()
    {
        base.Refresh();
        m_titleTxt.Text = MonthCardOffer.Reminder ?? Texts.Get(TextId.VipMonthCard);
        m_diamondItemDesc.Text = "+" + Texts.Number(VipDataManager.MonthCardRewardDiamondCount);
        m_tipItemDesc.Text = $"+{VipDataManager.MonthCardRewardTipCount}";
        m_RewardDiamondCount.Text = Texts.Times(VipDataManager.MonthCardRewardDiamondCount);
        m_RewardTipCount.Text = Texts.Times(VipDataManager.MonthCardRewardTipCount);
        m_RebuyTxt.Text = MonthCardOffer.RenewalPrice;
        m_buySourcePrice.Text = MonthCardOffer.FullPrice;
        m_offDesText.Text = MonthCardOffer.Discount;
        m_caidanHardCodeTxt.Text = Texts.Get(TextId.VipTowerPerk).Replace("* ", "");
        RefreshButtons();
    }

    private void RefreshButtons()
    {
        var isRunning = Card.IsShowMonthTakeEffect();
        m_buyBtn.SetActive(!isRunning);
        m_GetRewardBtn.SetActive(isRunning && Card.MonthCardRewardIsCanGet());
        m_RebuyBtn.SetActive(isRunning && !Card.MonthCardRewardIsCanGet());
        m_monthCardActiveFlag.SetActive(isRunning);
        Discount.SetActive(!Channel.IsHuaWeiOverSeas());
        FormerPrice.SetActive(!isRunning && !Channel.IsHuaWeiOverSeas() && !Channel.IsXiaoMiChannel());
        TowerPerk.SetActive(Channel.IsHardCodeChannel());
    }

    private void OnBuy() => MonthCardOffer.AskToBuy(MonthCardEnterType.MonthCardPop);

    private void OnCollect()
    {
        List<Vector3> targets = [tipsParentObj.Position, diamParentObj.Position];
        VipDailyReward.ClaimMonthCard(() =>
        {
            Panels.ShowAnimation(
                [CommonAnimationType.Prop, CommonAnimationType.Diamond],
                targets,
                UIGroup.SECOND,
                numArr: [VipDataManager.MonthCardRewardTipCount, VipDataManager.MonthCardRewardDiamondCount]);
            OnClose();
        });
    }

    private void OnMorePerks()
    {
        var isMore = !MorePerks.ActiveSelf;
        foreach (var first in new[] { FirstPerks, m_morePrivilegesBtn }) first.SetActive(!isMore);
        foreach (var second in new[] { MorePerks, FirstPerksBtn }) second.SetActive(isMore);
    }

    private void OnClose()
    {
        Card.OnCloseAction.Raise();
        HideIfOpen(GameState.VipBannerPopPanel);
    }
}
