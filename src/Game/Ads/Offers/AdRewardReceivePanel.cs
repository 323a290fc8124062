/*
 * Shows the configured gift and lets the player claim it with a video. The receive button leads
 * through the video offer to OnWatched, which asks the store for the goods; the answer arrives as
 * the AdGoodsAnswered event in OnClaimed, which plays the animation and closes the panel. The
 * panel grants nothing itself, but displays what the reply lists.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Ads;

/// <summary>Offers a gift of coins for one video, after some new levels in a day.</summary>
public sealed class AdRewardReceivePanel : Component
{
    public WatchVideoBtn WatchAdButton = null!;
    public Text RewardNumText = null!;

    private static UIManager Ui => UIManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>A kind of goods and its count.</summary>
    private static List<int> Gift => AdUserManager.Instance.GetIaaConfigByType(IaaConfigType.AdPop)?.GetContent ?? [];

    public void OnReceiveBtnClick() => WatchAdButton.Offer(OnWatched);

    public void OnCloseBtnClick() => Ui.HideOwn(GameState.AdRewardReceivePanel, this);

    protected override void OnCreated()
    {
        // The count is the second element of the gift; without a configuration the list is empty
        // and the text shows 0.
        RewardNumText.Text = Texts.Times(Gift.ElementAtOrDefault(1));
        // The count of new levels is cleared on opening, so it starts again even when the player
        // closes the panel without a video.
        Player.ClearDailyFinishNewLevelCount();
        this.Listen(StoreManager.Instance.AdGoodsAnswered, OnClaimed);
    }

    private void OnWatched(VideoPayment payment)
    {
        // Without a payment nothing happens and the panel stays open for another try.
        if (payment.IsMade) RequestDialogs.WhenOnline(
            () => StoreManager.Instance.RequestStoreAdRewardGoodsData((int)IaaConfigType.AdPop), OnCloseBtnClick);
    }

    private void OnClaimed(RemoteCallBackState state, StoreAdRewardGoodsResData? reply)
    {
        if (reply is { code: not NetWorkErrorCode.OK }) AdDialogs.TellCode(reply.code, OnCloseBtnClick);
        else if (reply?.data?.changeItemList is not { } totals) OnCloseBtnClick();
        else
        {
            // Counted after a successful claim, so a panel that was merely closed does not add to
            // the day's number.
            Player.AddDailyPopAdPanelCount(1);
            FlyToTopBar(totals);
            OnCloseBtnClick();
        }
    }

    private void FlyToTopBar(List<CBagItem> totals)
    {
        // Without the top bar there is no target to fly to, and the animation is left out.
        if (App.Current.World.FindComponent<TopInfoUI>() is not { } bar) return;
        Ui.ShowAnimation(
            totals.ConvertAll(item => Ui.GetAnimationTypeByGoodsType((GoodsType)item.itemId)),
            totals.ConvertAll(item => (GoodsType)item.itemId == GoodsType.Coin ? bar.GetCoinPos() : bar.GetPlayerIconPos()),
            UIGroup.SECOND,
            numArr: totals.ConvertAll(item => item.Gain));
    }
}
