using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>A line of two cards in the arena's shop.</summary>
public sealed class ArenaShopItemProxy : Component
{
    public ArenaShopItem shopItem1 = null!;
    public ArenaShopItem shopItem2 = null!;

    public void InitItem(ArenaShopItemDataParam? leftData, ArenaShopItemDataParam? rightData)
    {
        shopItem1.Init(leftData);
        shopItem2.Owner.SetActive(rightData is not null);
        shopItem2.Init(rightData);
    }
}
