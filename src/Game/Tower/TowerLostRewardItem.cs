/*
 * One row of the list of waiting rewards. Show fills it and keeps the callback of the list; the
 * two buttons call that callback, one without a payment and one with the payment that the video
 * made. The row itself changes nothing when a reward is taken.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>A won floor whose reward waits.</summary>
public sealed class TowerLostRewardItem : Component
{
    private Action<VideoPayment>? take;

    public Text FloorText = null!;
    public RewardPicture Model = null!;
    public RewardPicture TokenImg = null!;
    public Text TokenNum = null!;
    public SceneObject GetBtn = null!;
    public WatchVideoBtn AdGetBtn = null!;

    public void Show(LostTowerLevel floor, Action<VideoPayment> onTake)
    {
        // Show can run again for another floor, so the callback is replaced along with the texts.
        take = onTake;
        var towers = TowerDataManager.Instance;
        FloorText.Text = Texts.Get(TextId.TowerFloor, floor.towerId);
        Model.ShowLevel((PuzzleName)floor.levelId);
        TokenImg.ShowGoods(TowerDataManager.RewardOf(towers.Current));
        TokenNum.Text = Texts.Times(floor.towerToken);
        // The status picks one button at most: a plain floor shows GetBtn, a video floor AdGetBtn,
        // another status neither.
        GetBtn.SetActive(floor.status == LostTowerLevel.Plain);
        AdGetBtn.Owner.SetActive(floor.status == LostTowerLevel.Video);
        AdGetBtn.RewardType =
            towers.GetIsAttributeTower() ? WatchVideoRewardType.Ad_AttriTowerLostCoin : WatchVideoRewardType.Ad_LostTowerToken;
    }

    private void OnGet() => take?.Invoke(VideoPayment.None);

    private void OnWatch() => AdGetBtn.Offer(payment =>
    {
        // Without a made payment nothing is sent, and the floor keeps waiting.
        if (payment.IsMade) take?.Invoke(payment);
    });
}
