/*
 * Lists the level and star rewards of one gift, picks the buttons from its status and the player's
 * VIP state, and claims it through DailyTaskManager. Init must be given the gift first, since the
 * other methods read it. After a successful claim the panel closes, then the gift is reported and
 * its rewards go to TaskRewards.Fly.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>Shows what a gift box holds, and claims it.</summary>
public sealed class DailyTaskGiftRewardPanel : DataPanelBase
{
    private DailyTaskGiftData giftData = null!;

    public Text IconNumText = null!;
    public Text StarNumText = null!;
    public SceneObject SecondReward = null!;
    public Text RewardDescText = null!;
    public Button NotReceiveBtn = null!;
    public SceneObject ReceiveBtn = null!;
    public SceneObject VipReceiveBtn = null!;
    public SceneObject GotoVipBtn = null!;

    private static bool IsVip => PlayerDataManager.Instance.IsVipInEffect();

    public override void Init(object? data)
    {
        if (data is not DailyTaskGiftData gift) return;

        giftData = gift;
        var team = TaskRewards.OfTeam(gift.GiftRewardGoodsId);
        // A kind missing from the team counts as 0. Without stars the second reward is hidden and
        // another text is used.
        var levels = team.Find(item => item.Type == GoodsType.Charactor_UpLevel)?.Count ?? 0;
        var stars = team.Find(item => item.Type == GoodsType.Charactor_UpStar)?.Count ?? 0;
        (IconNumText.Text, StarNumText.Text) = (Texts.Times(levels), Texts.Times(stars));
        SecondReward.SetActive(stars > 0);
        RewardDescText.Text = Texts.Get(
            stars > 0 ? TextId.TaskGiftVipBoth : TextId.TaskGiftVip,
                Texts.Percent(gift.RewardVipBuff), gift.WithBuff(levels), gift.WithBuff(stars));
        this.Listen(VipDataManager.Instance.StateChanged, RefreshUI);
        RefreshUI();
    }

    public override void Reset()
    {
    }

    /// <summary>
    /// Runs again when the VIP state changes, so the claim buttons swap while the panel is open.
    /// The way to VIP shows only to a player without it, and only while there is an offer.
    /// </summary>
    private void RefreshUI()
    {
        var isReady = giftData.TaskStatus == DailyTaskStatus.CanReceive;
        NotReceiveBtn.Owner.SetActive(!isReady);
        VipReceiveBtn.SetActive(isReady && IsVip);
        ReceiveBtn.SetActive(isReady && !IsVip);
        GotoVipBtn.SetActive(isReady && !IsVip && VipOffer.State != GameState.NONE);
    }

    private void Close() => HomeUi.Close(GameState.DailyTaskGiftRewardPanel);

    private void GotoVipBtnClick() => VipOffer.Open();

    private void GetGiftReward() => RequestDialogs.WhenOnline(
        () => DailyTaskManager.Instance.ClaimGift(giftData.GiftId, OnClaimed));

    private void OnClaimed(NetReply reply)
    {
        // The reply can come after the panel is gone, so the redraw is guarded; the reporting and
        // the rewards below still follow.
        if (!IsDestroyed) RefreshUI();
        TaskDialogs.TellRefusal(reply, Close);
        if (!reply.IsOk) return;

        Close();
        TaskRewards.ReportGift(giftData.GiftId);
        TaskRewards.Fly(TaskRewards.OfTeam(giftData.GiftRewardGoodsId)
            .ConvertAll(item => new GoodsItemData(item.Type, IsVip ? giftData.WithBuff(item.Count) : item.Count)));
    }
}
