/*
 * Draws one possible content of a box and passes taps on to the panel. It keeps no selection of
 * its own.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Festival;

/// <summary>One thing that can be in a box.</summary>
public sealed class FestivalSelfChoseItem : Component
{
    public RewardPicture Icon = null!;
    public Text RewardName = null!;
    public Text RewardCount = null!;
    public SceneObject HasSelectedObj = null!;

    private Action? onTap;

    /// <summary>
    /// The panel calls this again after each choice, so the mark and the tap action are both
    /// replaced here.
    /// </summary>
    public void Init(Goods_RandomBag row, bool isSelected, Action tapped)
    {
        onTap = tapped;
        Icon.ShowGoods((GoodsType)row.VarId);
        RewardName.Text = GoodItemsManager.Instance.GetIconName((GoodsType)row.VarId);
        RewardCount.Text = Texts.Times(row.Count);
        HasSelectedObj.SetActive(isSelected);
    }

    public void OnClickItem() => onTap?.Invoke();
}
