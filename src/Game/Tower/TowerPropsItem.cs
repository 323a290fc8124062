/*
 * Shows one offered prop with its owned count, and lets a tap either choose it or open the shop.
 * Choice and stock have no fields of their own: the active state of SelectImage and AddImage holds
 * them, and the tap handler reads it back. Show must come first to set the offer.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>A prop that can be taken along. Without one, a tap offers some.</summary>
public sealed class TowerPropsItem : Component
{
    /// <summary>
    /// Starts as a blank offer, so Prop can be read before Show has run.
    /// </summary>
    private BuyGoodsPrice offer = new();

    /// <summary>Whose levels it is bought for.</summary>
    public BuyPropItemType ItemType = BuyPropItemType.AttributeTower;

    public RewardPicture IconImage = null!;
    public Text NameText = null!;
    public Text TipDesText = null!;
    public Text OwnNumText = null!;
    public SceneObject SelectImage = null!;
    public SceneObject AddImage = null!;

    /// <summary>The empty box of a prop that could be taken along.</summary>
    public SceneObject EmptyImage = null!;

    public GoodsType Prop => (GoodsType)offer.goodsId;

    public bool IsChosen => SelectImage.ActiveSelf;

    public void Show(BuyGoodsPrice shown)
    {
        offer = shown;
        IconImage.ShowGoods(Prop);
        NameText.Text = GoodItemsManager.Instance.GetIconName(Prop);
        TipDesText.Text = GoodItemsManager.Instance.GetGoodsDescription(Prop);
        Choose(false);
    }

    /// <summary>
    /// A purchase refreshes only the count, so a choice already made stays.
    /// </summary>
    protected override void OnCreated() => this.Listen(StoreManager.Instance.ItemBuyAnswered, (_, _) => ShowCount());

    private void ShowCount()
    {
        var count = PlayerDataManager.Instance.GetGoods(Prop);
        OwnNumText.Text = Texts.Times(count);
        AddImage.SetActive(count < 1);
        // The empty box needs at least one owned prop that isn't chosen; with none, AddImage takes
        // its place.
        EmptyImage.SetActive(count > 0 && !IsChosen);
    }

    private void Choose(bool isChosen)
    {
        // Set before ShowCount, which reads IsChosen to decide on the empty box.
        SelectImage.SetActive(isChosen);
        ShowCount();
    }

    private void OnBgBtnClick()
    {
        if (!AddImage.ActiveSelf) Choose(!IsChosen);
        else UIManager.Instance.ShowUIWithInputData(
            GameState.TowerPropsBuyPanel, UIGroup.SECOND, new object[] { offer, ItemType });
    }
}
