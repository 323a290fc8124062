using Brenvale.Engine;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The rows of one shop.</summary>
public sealed class ShopList : Component
{
    private readonly List<ShopItem> cards = [];

    /// <summary>The shop's number on the server: 3 props, 1 mystery.</summary>
    public int Type;

    public bool IsEmpty => cards.Count == 0;

    /// <summary>Shows the rows that the table knows, in its order, and returns their count.</summary>
    public int Show(List<ShopItemData> items)
    {
        var byOrder = new SortedDictionary<int, ShopItemData>();
        foreach (var item in items)
        {
            if (Tables.ShopConfig_ShopConfig.GetBeanById(item.id) is { } row) byOrder[row.Order] = item;
        }

        while (cards.Count < byOrder.Count)
            cards.Add(Resources.Load<SceneObject>("prefab/UI/Store/ShopItem")!.Copy(Owner).Get<ShopItem>()!);
        foreach (var card in cards) card.Owner.SetActive(false);
        foreach (var (card, item) in cards.Zip(byOrder.Values))
        {
            card.Owner.SetActive(true);
            card.Init(item);
        }

        return byOrder.Count;
    }

    /// <summary>Brings the first row to the middle.</summary>
    public void ScrollToStart()
    {
        var target = cards.Count == 0 ? Owner : cards[0].Owner;
        Owner.GetAbove<ScrollToSelectItem>()?.CenterToSelectedCenterNoTween(target);
    }
}
