/*
 * Shows one row of a bag and reports taps on it through two callbacks, one to choose and one for
 * the tip; the panel decides what follows and calls Refresh.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Characters;

/// <summary>One kind of universal piece that a bag offers.</summary>
public sealed class CharacterUnivPieceSelfChoseItem : Component
{
    public GoodsTile Tile = null!;
    public Text RewardName = null!;
    public Button SelectBtn = null!;
    public SceneObject AddSign = null!;
    public SceneObject GuideObj = null!;
    public SceneObject TipsObj = null!;
    public Text TipText = null!;

    private Action? onSelect;
    private Action? onTip;

    public GoodsType Goods { get; private set; }

    public void Init(Goods_RandomBag row, Action selected, Action tipWanted)
    {
        (Goods, onSelect, onTip) = ((GoodsType)row.VarId, selected, tipWanted);
        Tile.Show(Goods, row.Count);
        // The distance from the first universal piece plus 1 is the tag: UniversalPiece_RW gives
        // 1, the next value 2. The tip text below reuses the name, so it comes second.
        RewardName.Text = LevelTagManager.Instance.GetLevelTagName(Goods - GoodsType.UniversalPiece_RW + 1);
        TipText.Text = Texts.Get(TextId.UnivPieceUse, RewardName.Text);
    }

    public void Refresh(bool isSelectable, bool showsGuide)
    {
        SelectBtn.Interactable = isSelectable;
        AddSign.SetActive(isSelectable);
        GuideObj.SetActive(isSelectable && showsGuide);
        // Each refresh closes the tip, so choosing a piece also hides an open one.
        TipsObj.SetActive(false);
    }

    public void OnSelectBtnClick() => onSelect?.Invoke();

    public void OnClickItem() => onTip?.Invoke();
}
