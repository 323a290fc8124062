/*
 * Joins a gift's table entry with the player's status for it, and lets that status decide the
 * button, the marks and the red dot. A tap only passes the gift's id to the callback; the status
 * changes on screen with the next Show.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>One gift of a city, with the stars that it takes.</summary>
public sealed class CityGiftItem : Component
{
    public Text DescText = null!;
    public Image Fill = null!;
    public Button ReceiveBtn = null!;
    public SceneObject GotImgObj = null!;
    public SceneObject GotBg = null!;
    public SceneObject RedDot = null!;

    /// <summary>Hidden; every reward is a copy of it.</summary>
    public ExplainedReward Reward = null!;

    private int giftId;
    private Action<int>? onTake;

    public void Show(LevelNo2City city, CityGift gift, Action<int> take, Action<SceneObject, GoodsType> explain)
    {
        (giftId, onTake) = (gift.Id, take);
        // A gift without a saved state counts as Unearned: its button is visible but disabled.
        var status = city.StarGifts.Find(state => state.id == gift.Id)?.status ?? StarGiftStatus.Unearned;
        DescText.Text = Texts.Get(TextId.CityGiftStars, gift.Stars, Math.Min(city.Stars, gift.Stars), gift.Stars);
        // Max keeps a gift for 0 stars from dividing by zero. 6 stars of 8 fill 0.75, and 10 of 8
        // stop at 1.
        Fill.FillAmount = Math.Clamp((float)city.Stars / Math.Max(gift.Stars, 1), 0, 1);
        ReceiveBtn.Owner.SetActive(status != StarGiftStatus.Claimed);
        ReceiveBtn.Interactable = status == StarGiftStatus.Ready;
        GotImgObj.SetActive(status == StarGiftStatus.Claimed);
        GotBg.SetActive(status == StarGiftStatus.Claimed);
        RedDot.SetActive(status == StarGiftStatus.Ready);
        var goods = gift.Goods.Where(item => item.itemId != (int)GoodsType.Photo || !PlayerDataManager.Instance.IsRemovePhotoUser);
        Reward.ShowCopies(goods, (copy, item) => copy.Show(item, explain));
    }

    private void OnClickBtn() => onTake?.Invoke(giftId);
}
