using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A model or some goods of a pack, which are explained when they are tapped.</summary>
public sealed class ChampionshipsSaleGiftItem : Component
{
    public RewardPicture Picture = null!;
    public Text m_nameText = null!;
    public Text m_numText = null!;
    public SceneObject m_hadOwnObj = null!;

    private Action? explain;

    /// <param name="model">None for goods.</param>
    /// <param name="tip">Explains a tapped tile.</param>
    public void Show(PuzzleName model, GoodsType goods, int count, RewardTip tip)
    {
        var isModel = model != PuzzleName.None;
        m_hadOwnObj.SetActive(isModel && ChampionshipModels.IsOwned(model));
        m_nameText.Text = isModel ? LevelNames.Of(model) : GoodItemsManager.Instance.GetIconName(goods);
        m_numText.Text = isModel ? "" : Texts.Times(count);
        if (isModel) Picture.ShowLevel(model);
        else Picture.ShowGoods(goods);
        var description = isModel ? "" : GoodItemsManager.Instance.GetGoodsDescription(goods);
        explain = () => tip.Explain(Owner, m_nameText.Text, description, (int)model);
    }

    private void OnBgClick() => explain?.Invoke();
}
