/*
 * Draws one tile in two modes, chosen by the model: any value but None makes it a model tile, None
 * a goods tile. The owned mark appears on models alone, the count on goods alone. Show also
 * prepares the explanation that a tap opens, so a tap before it does nothing.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A model or some goods of a pack, which are explained when they are tapped.</summary>
public sealed class ChampionshipsSaleGiftItem : Component
{
    public RewardPicture Picture = null!;
    public Text NameText = null!;
    public Text NumText = null!;
    public SceneObject HadOwnObj = null!;

    private Action? explain;

    /// <param name="model">None for goods.</param>
    /// <param name="tip">Explains a tapped tile.</param>
    public void Show(PuzzleName model, GoodsType goods, int count, RewardTip tip)
    {
        var isModel = model != PuzzleName.None;
        HadOwnObj.SetActive(isModel && ChampionshipModels.IsOwned(model));
        NameText.Text = isModel ? LevelNames.Of(model) : GoodItemsManager.Instance.GetIconName(goods);
        NumText.Text = isModel ? "" : Texts.Times(count);
        if (isModel) Picture.ShowLevel(model);
        else Picture.ShowGoods(goods);
        var description = isModel ? "" : GoodItemsManager.Instance.GetGoodsDescription(goods);
        var kit = PlayerDataManager.Instance.GetKitByPuzzleName(model);
        // The name is read from the label at the tap, while description, model and kit are those
        // of this Show.
        explain = () => tip.Explain(Owner, NameText.Text, description, (int)model, kit);
    }

    private void OnBgClick() => explain?.Invoke();
}
