using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>One article of the arena shop.</summary>
public sealed class ArenaShopItem : Component
{
    [Pending("store")]
    public void Init(object arenaShopItemData, bool isFromKitInfo)
    {
    }
}
