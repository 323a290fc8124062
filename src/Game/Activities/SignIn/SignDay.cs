using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.SignIn;

/// <summary>One day of a week of gifts: what it gives, and whether that waits, can be taken or was taken.</summary>
public sealed class SignDay : Component
{
    public SceneObject UnReceived = null!;
    public SceneObject Received = null!;

    /// <summary>Shown while the gift can be taken.</summary>
    public SceneObject Due = null!;
    public RewardPicture Picture = null!;
    public Text DayTxt = null!;
    public Text DayRewardTxt = null!;
    public Text Des = null!;

    /// <param name="number">From 1.</param>
    public void Init(int number, GoodsType goods, int count)
    {
        DayTxt.Text = Texts.Get(TextId.DayNumber, number);
        DayRewardTxt.Text = Texts.Times(count);
        Des.Text = GoodItemsManager.Instance.GetIconName(goods);
        Picture.ShowGoods(goods);
    }

    public void Show(bool isReceived, bool isDue)
    {
        UnReceived.SetActive(!isReceived);
        Received.SetActive(isReceived);
        Due.SetActive(isDue);
    }
}
