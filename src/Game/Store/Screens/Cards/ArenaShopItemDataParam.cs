using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>What a card of the arena's shop stands for: a row, or the kits of past seasons.</summary>
public sealed record ArenaShopItemDataParam(ArenaShopItemData? ArenaShopItemData, bool IsLastSeasonsKit = false,
    bool IsFromKitInfo = false);
