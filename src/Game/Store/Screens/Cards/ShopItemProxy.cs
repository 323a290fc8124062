/*
 * Fills the two cards of a line from up to two items; a null item hides its card and skips Init,
 * which needs the data's id to find a row.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>A line of two shop cards.</summary>
public sealed class ShopItemProxy : Component
{
    public ShopItem shopItem1 = null!;
    public ShopItem shopItem2 = null!;

    public void InitItem(ShopItemData? leftData, ShopItemData? rightData)
    {
        Fill(shopItem1, leftData);
        Fill(shopItem2, rightData);
    }

    private static void Fill(ShopItem card, ShopItemData? data)
    {
        card.Owner.SetActive(data is not null);
        if (data is not null) card.Init(data);
    }
}
