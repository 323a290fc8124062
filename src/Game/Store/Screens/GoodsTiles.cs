using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>A row of tiles, each with the picture and count of some goods.</summary>
public sealed class GoodsTiles : Component
{
    /// <summary>The hidden tile that is copied.</summary>
    public SceneObject Tile = null!;

    public void Show(IEnumerable<GoodsItemData> goods)
    {
        foreach (var old in Owner.Children.Where(child => child != Tile).ToList()) old.DestroyNow();
        foreach (var item in goods) Add(IconOf(item.Type), item.Count, NameOf(item.Type));
    }

    /// <param name="name">Shown where the tile has a place for it.</param>
    public SceneObject Add(Sprite? icon, int count, string name = "")
    {
        var tile = Tile.Copy(Owner);
        tile.SetActive(true);
        tile.FindDeep("Icon")!.Get<Image>()!.Sprite = icon;
        tile.FindDeep("Count")!.Get<Text>()!.Text = Texts.Times(count);
        if (tile.FindDeep("Name")?.Get<Text>() is { } caption) caption.Text = name;
        return tile;
    }
}
