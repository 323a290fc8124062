/*
 * Shows the subscription's reward and claims it through VipDailyReward. The texts start as the
 * daily version, and a later InitData(true) turns them into the first gift. Once the claim's
 * callback runs, the panel closes, the reward is recorded and the goods fly.
 */
using Brenvale.Engine;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Claims the subscription's first or daily reward.</summary>
public sealed class SubscriptionGetRewardPanel : Component
{
    public Text Title = null!;
    public Text SubTitleTxt = null!;
    public GoodsTiles Rewards = null!;

    /// <summary>
    /// Builds a new list on each read, so a caller that changes it does not affect the next one.
    /// </summary>
    internal static List<GoodsItemData> DailyGoods =>
        [new(GoodsType.Diamond, MonthCardTerms.DailyDiamonds), new(GoodsType.Tip, MonthCardTerms.DailyTips)];

    public void InitData(bool isFirst)
    {
        Title.Text = Texts.Get(isFirst ? TextId.StoreItsYours : TextId.VipSubscription);
        SubTitleTxt.Text = Texts.Get(isFirst ? TextId.StoreFirstGift : TextId.StoreTodaysGift);
        Rewards.Show(DailyGoods);
    }

    public void OnGetReward() => VipDailyReward.Claim(reward =>
    {
        OnClose();
        // The amounts passed on come from the claim's answer, while the tiles and the animation
        // use the fixed terms in DailyGoods.
        if (SubscriptionDataManager.Instance.RewardIsCanGet()) SubscriptionDataManager.Instance.GetReward(reward.diamond, reward.tip);
        var claimed = CurrencyVerificationManager.Instance.ConvertLongToDateTime(reward.lastRewardTime);
        UserData.SetDataTime("SubscriptLastGetRewardTimeStampDateKey", claimed);
        Fly(DailyGoods);
    });

    public void OnClose()
    {
        // Listeners are told before the panels are hidden; the pop-up goes too if it is open.
        SubscriptionDataManager.Instance.PanelClosed.Raise();
        Panels.HideUI(GameState.SubscriptionGetRewardPanel);
        HideIfOpen(GameState.SubscriptionPoplPanel);
    }

    protected override void OnCreated() => InitData(isFirst: false);
}
