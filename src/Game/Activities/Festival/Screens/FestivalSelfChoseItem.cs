using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Festival;

/// <summary>One thing that can be in a box.</summary>
public sealed class FestivalSelfChoseItem : Component
{
    public RewardPicture m_icon = null!;
    public Text m_rewardName = null!;
    public Text m_rewardCount = null!;
    public SceneObject m_hasSelectedObj = null!;

    private Action? onTap;

    public void Init(Goods_RandomBag row, bool isSelected, Action tapped)
    {
        onTap = tapped;
        m_icon.ShowGoods((GoodsType)row.VarId);
        m_rewardName.Text = GoodItemsManager.Instance.GetIconName((GoodsType)row.VarId);
        m_rewardCount.Text = Texts.Times(row.Count);
        m_hasSelectedObj.SetActive(isSelected);
    }

    public void OnClickItem() => onTap?.Invoke();
}
