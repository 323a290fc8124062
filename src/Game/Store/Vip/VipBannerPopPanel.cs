/*
 * Shows the month card either as an offer or as a running card with a daily reward, and switches
 * between them as the card's state changes. MonthCardPanel supplies the shared listeners and
 * texts; Refresh replaces some of those and then sets the buttons. Collecting goes through
 * VipDailyReward, which stores the goods and marks the reward before this panel plays the
 * animation and closes.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Sells the month card, and hands out its daily reward while it runs.</summary>
public sealed class VipBannerPopPanel : MonthCardPanel
{
    public SceneObject DiamondParentObj = null!;
    public SceneObject TipsParentObj = null!;
    public SceneObject MonthCardActiveFlag = null!;
    public SceneObject BuyBtn = null!;
    public SceneObject RebuyBtn = null!;
    public SceneObject GetRewardBtn = null!;
    public SceneObject Discount = null!;
    public SceneObject FormerPrice = null!;
    public SceneObject FirstPerks = null!;
    public SceneObject MorePerks = null!;
    public SceneObject MorePrivilegesBtn = null!;
    public SceneObject FirstPerksBtn = null!;
    public SceneObject TowerPerk = null!;
    public Text BuySourcePrice = null!;
    public Text RebuyTxt = null!;
    public Text RewardDiamondCount = null!;
    public Text RewardTipCount = null!;
    public Text OffDesText = null!;
    public Text TowerPerkText = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        // A claim does not raise StateChanged, so the buttons need this signal of their own.
        this.Listen(Card.RewardClaimed, Refresh);
        // The gift flies only if the world holds the city counters at that moment; otherwise
        // nothing happens.
        this.Listen(VipDataManager.Instance.StateChanged, () => App.Current.World.FindComponent<CityCounters>()?.FlyGift());
    }

    protected override void Refresh()
    {
        // This must come first: it writes the long diamond and tip descriptions, which the short
        // "+" amounts below replace.
        base.Refresh();
        TitleTxt.Text = MonthCardOffer.Reminder ?? Texts.Get(TextId.VipMonthCard);
        DiamondItemDesc.Text = "+" + Texts.Number(MonthCardTerms.DailyDiamonds);
        TipItemDesc.Text = $"+{MonthCardTerms.DailyTips}";
        RewardDiamondCount.Text = Texts.Times(MonthCardTerms.DailyDiamonds);
        RewardTipCount.Text = Texts.Times(MonthCardTerms.DailyTips);
        RebuyTxt.Text = MonthCardOffer.RenewalPrice;
        BuySourcePrice.Text = MonthCardOffer.FullPrice;
        OffDesText.Text = MonthCardOffer.Discount;
        // The text carries a list bullet, which is removed because the perk stands alone here.
        TowerPerkText.Text = Texts.Get(TextId.VipTowerPerk).Replace("* ", "");
        RefreshButtons();
    }

    private void RefreshButtons()
    {
        // Exactly one of the three buttons shows: buy without a running card, collect while
        // today's reward waits, renew once it is taken.
        var isRunning = Card.IsShowMonthTakeEffect();
        BuyBtn.SetActive(!isRunning);
        GetRewardBtn.SetActive(isRunning && Card.MonthCardRewardIsCanGet());
        RebuyBtn.SetActive(isRunning && !Card.MonthCardRewardIsCanGet());
        MonthCardActiveFlag.SetActive(isRunning);
        Discount.SetActive(!Channel.IsHuaWeiOverSeas());
        // The former price needs all three conditions, whereas the discount badge also stays while
        // the card runs.
        FormerPrice.SetActive(!isRunning && !Channel.IsHuaWeiOverSeas() && !Channel.IsXiaoMiChannel());
        TowerPerk.SetActive(Channel.IsHardCodeChannel());
    }

    /// <summary>
    /// Unlike the detail and countdown panels, this one asks before it buys.
    /// </summary>
    private void OnBuy() => MonthCardOffer.AskToBuy(MonthCardEnterType.MonthCardPop);

    private void OnCollect()
    {
        // The positions are read before the request, as the reply may come later. Tips stand
        // before diamonds here, and the animation types and amounts below must keep that order.
        List<Vector3> targets = [TipsParentObj.Position, DiamondParentObj.Position];
        // If no reward waits, or the request fails, the callback does not run and the panel stays
        // open.
        VipDailyReward.ClaimMonthCard(() =>
        {
            Panels.ShowAnimation(
                [CommonAnimationType.Prop, CommonAnimationType.Diamond],
                targets,
                UIGroup.SECOND,
                numArr: [MonthCardTerms.DailyTips, MonthCardTerms.DailyDiamonds]);
            OnClose();
        });
    }

    private void OnMorePerks()
    {
        // The visible page decides: if the second is hidden it is shown along with the button back
        // to the first, and the other way round.
        var isMore = !MorePerks.ActiveSelf;
        foreach (var first in new[] { FirstPerks, MorePrivilegesBtn }) first.SetActive(!isMore);
        foreach (var second in new[] { MorePerks, FirstPerksBtn }) second.SetActive(isMore);
    }

    private void OnClose()
    {
        // Listeners hear of the closing before the panel is hidden.
        Card.PanelClosed.Raise();
        HideIfOpen(GameState.VipBannerPopPanel);
    }
}
