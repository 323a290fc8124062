using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>A prop that can be taken along. Without one, a tap offers some.</summary>
public sealed class TowerPropsItem : Component
{
    private BuyGoodsPrice offer = new();

    /// <summary>Whose levels it is bought for.</summary>
    public BuyPropItemType ItemType = BuyPropItemType.AttributeTower;

    public RewardPicture iconImage = null!;
    public Text nameText = null!;
    public Text tipDesText = null!;
    public Text ownNumText = null!;
    public SceneObject selectImage = null!;
    public SceneObject addImage = null!;

    /// <summary>The empty box of a prop that could be taken along.</summary>
    public SceneObject emptyImage = null!;

    public GoodsType Prop => (GoodsType)offer.goodsId;

    public bool IsChosen => selectImage.ActiveSelf;

    public void Show(BuyGoodsPrice shown)
    {
        offer = shown;
        iconImage.ShowGoods(Prop);
        nameText.Text = GoodItemsManager.Instance.GetIconName(Prop);
        tipDesText.Text = GoodItemsManager.Instance.GetGoodsDescription(Prop);
        Choose(false);
    }

    protected override void OnCreated() => this.Listen(StoreManager.Instance.OnBuyCommonItemResDataAction, (_, _) => ShowCount());

    private void ShowCount()
    {
        var count = PlayerDataManager.Instance.GetGoods(Prop);
        ownNumText.Text = Texts.Times(count);
        addImage.SetActive(count < 1);
        emptyImage.SetActive(count > 0 && !IsChosen);
    }

    private void Choose(bool isChosen)
    {
        selectImage.SetActive(isChosen);
        ShowCount();
    }

    private void OnBgBtnClick()
    {
        if (!addImage.ActiveSelf) Choose(!IsChosen);
        else UIManager.Instance.ShowUIWithInputData(
            GameState.TowerPropsBuyPanel, UIGroup.SECOND, new object[] { offer, ItemType });
    }
}
