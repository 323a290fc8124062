using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>Some goods on a tile.</summary>
public sealed class GoodsTile : Component
{
    public Image Icon = null!;
    public Text Count = null!;

    /// <summary>Fills as many tiles below an object as there are goods, and hides the rest.</summary>
    public static void Fill(SceneObject tiles, List<(GoodsType Goods, int Count)> items)
    {
        foreach (var (index, tile) in tiles.GetAllBelow<GoodsTile>(withInactive: true).Index())
        {
            tile.Owner.SetActive(index < items.Count);
            if (index < items.Count) tile.Show(items[index].Goods, items[index].Count);
        }
    }

    public void Show(GoodsType goods, int count) => (Icon.Sprite, Count.Text) = (CharacterUi.IconOf(goods), Texts.Times(count));
}
