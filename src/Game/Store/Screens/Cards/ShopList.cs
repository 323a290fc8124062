using Brenvale.Engine;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The rows of one shop, two to a line.</summary>
public sealed class ShopList : Component
{
    private readonly List<ShopItemProxy> lines = [];

    /// <summary>The shop's number on the server: 3 props, 1 mystery.</summary>
    public int Type;

    public bool IsEmpty => lines.Count == 0;

    /// <summary>Shows the rows that the table knows, in its order, and returns their count.</summary>
    public int Show(List<ShopItemData> items)
    {
        var byOrder = new SortedDictionary<int, ShopItemData>();
        foreach (var item in items)
        {
            if (Tables.ShopConfig_ShopConfig.GetBeanById(item.id) is { } row) byOrder[row.Order] = item;
        }

        var pairs = byOrder.Values.Chunk(2).ToList();
        while (lines.Count < pairs.Count)
            lines.Add(Resources.Load<SceneObject>("prefab/UI/Store/ShopLine")!.Copy(Owner).Get<ShopItemProxy>()!);
        for (var i = 0; i < lines.Count; i++)
        {
            lines[i].Owner.SetActive(i < pairs.Count);
            if (i < pairs.Count) lines[i].InitItem(pairs[i][0], pairs[i].ElementAtOrDefault(1));
        }

        return byOrder.Count;
    }

    /// <summary>Brings a line to the middle; one past the end means the first.</summary>
    public void ScrollToLine(int line)
    {
        var target = lines.Count == 0 ? Owner : lines[line < lines.Count ? line : 0].Owner;
        Owner.GetAbove<ScrollToSelectItem>()?.GenterToSelectedCenterNoTween(target);
    }
}
