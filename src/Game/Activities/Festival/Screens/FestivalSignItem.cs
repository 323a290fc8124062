using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The gift of one day. Its lantern is lit when the gift was taken.</summary>
public sealed class FestivalSignItem : Component
{
    public Text DayText = null!;
    public RewardPicture ItemIconImg = null!;
    public Text ItemCountText = null!;
    public SceneObject GetItemObj = null!;
    public SceneObject CanGetItemObj = null!;

    private GoodsType goods;

    public void InitItemInfo(SpringTaskData gift)
    {
        goods = (GoodsType)gift.rewardItem;
        DayText.Text = $"{gift.needNum}";
        ItemCountText.Text = Texts.Times(gift.rewardNum);
        ItemIconImg.ShowGoods(goods);
        GetItemObj.SetActive(gift.taskStatus == FestivalTaskStatus.Exchanged);
        CanGetItemObj.SetActive(gift.taskStatus == FestivalTaskStatus.CanExchange);
    }

    /// <summary>A box shows what can be in it.</summary>
    public void OnItemClickCallBack()
    {
        if (FestivalBox.IsBox(goods)) FestivalBox.Show(goods, isBrowse: true);
        else UIManager.Instance.ShowToast(GoodItemsManager.Instance.GetIconName(goods));
    }
}
