/*
 * Fills one offer from a row of a bag and forwards its two kinds of tap to the callbacks from
 * Init; Refresh sets what can be tapped and seen.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Characters;

/// <summary>One kind of universal piece that a bag offers.</summary>
public sealed class CharactorUnivPieceSelfChoseItem : Component
{
    public GoodsTile Tile = null!;
    public Text m_rewardName = null!;
    public Button m_selectBtn = null!;
    public SceneObject AddSign = null!;
    public SceneObject m_guideObj = null!;
    public SceneObject m_tipsObj = null!;
    public Text tipText = null!;

    private Action? onSelect;
    private Action? onTip;

    public GoodsType Goods { get; private set; }

    public void Init(Goods_RandomBag row, Action selected, Action tipWanted)
    {
        (Goods, onSelect, onTip) = ((GoodsType)row.VarId, selected, tipWanted);
        Tile.Show(Goods, row.Count);
        // Subtracting enum values gives a number, and the added 1 makes tags start at 1:
        // UniversalPiece_RW is 1, the value after it 2. The name must be set before the tip text,
        // which reads it back.
        m_rewardName.Text = LevelTagManager.Instance.GetLevelTagName(Goods - GoodsType.UniversalPiece_RW + 1);
        tipText.Text = Texts.Get(TextId.UnivPieceUse, m_rewardName.Text);
    }

    public void Refresh(bool isSelectable, bool showsGuide)
    {
        m_selectBtn.Interactable = isSelectable;
        AddSign.SetActive(isSelectable);
        // The guide needs both conditions, so it never points at an offer that cannot be selected.
        m_guideObj.SetActive(isSelectable && showsGuide);
        m_tipsObj.SetActive(false);
    }

    public void OnSelectBtnClick() => onSelect?.Invoke();

    public void OnClickItem() => onTip?.Invoke();
}
