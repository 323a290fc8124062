using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>Shows what a gift box holds, and claims it.</summary>
public sealed class DailyTaskGiftRewardPanel : DataPanelBase
{
    private DailyTaskGiftData m_giftData = null!;

    public Text iconNumText = null!;
    public Text iconNumText2 = null!;
    public SceneObject SecondReward = null!;
    public Text rewardDescText = null!;
    public Button notReceiveBtn = null!;
    public SceneObject receiveBtn = null!;
    public SceneObject vipReceiveBtn = null!;
    public SceneObject gotoVipBtn = null!;

    private static bool IsVip => PlayerDataManager.Instance.IsVipInEffect();

    public override void Init(object? data)
    {
        if (data is not DailyTaskGiftData gift) return;

        m_giftData = gift;
        var team = TaskRewards.OfTeam(gift.GiftRewardGoodsId);
        var levels = team.Find(item => item.type == GoodsType.Charactor_UpLevel)?.count ?? 0;
        var stars = team.Find(item => item.type == GoodsType.Charactor_UpStar)?.count ?? 0;
        (iconNumText.Text, iconNumText2.Text) = (Texts.Times(levels), Texts.Times(stars));
        SecondReward.SetActive(stars > 0);
        rewardDescText.Text = Texts.Get(
            stars > 0 ? TextId.TaskGiftVipBoth : TextId.TaskGiftVip,
                Texts.Percent(gift.RewardVipBuff), gift.WithBuff(levels), gift.WithBuff(stars));
        this.Listen(VipDataManager.Instance.StateChanged, RefreshUI);
        this.Listen(SubscriptionDataManager.Instance.StateChanged, _ => RefreshUI());
        RefreshUI();
    }

    public override void Reset()
    {
    }

    private void RefreshUI()
    {
        var isReady = m_giftData.TaskStatus == DailyTaskStatus.CanReceive;
        notReceiveBtn.Owner.SetActive(!isReady);
        vipReceiveBtn.SetActive(isReady && IsVip);
        receiveBtn.SetActive(isReady && !IsVip);
        gotoVipBtn.SetActive(isReady && !IsVip && VipOffer.State != GameState.NONE);
    }

    private void Close() => HomeUi.Close(GameState.DailyTaskGiftRewardPanel);

    private void GotoVipBtnClick() => VipOffer.Open();

    private void GetGiftReward() => RequestDialogs.WhenOnline(
        () => DailyTaskManager.Instance.GetActivityGiftReward(m_giftData.GiftId, OnClaimed), reason: TextId.TaskReportFailed);

    private void OnClaimed(NetReply reply)
    {
        if (!IsDestroyed) RefreshUI();
        TaskDialogs.TellRefusal(reply, Close);
        if (!reply.IsOk) return;

        Close();
        TaskRewards.ReportGift(m_giftData.GiftId);
        TaskRewards.Fly(TaskRewards.OfTeam(m_giftData.GiftRewardGoodsId)
            .ConvertAll(item => new GoodsItemData(item.type, IsVip ? m_giftData.WithBuff(item.count) : item.count)));
    }
}
