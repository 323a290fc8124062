using Brenvale.Game.Framework;

namespace Brenvale.Game.Arena;

/// <summary>What the arena sells, and the tier and tokens that it asks for.</summary>
public sealed class UnLockData
{
    [Pending("arena")]
    public ArenaShopItemType arenaType;

    [Pending("arena")]
    public int Id;

    [Pending("arena")]
    public int unlockConditions_1;

    [Pending("arena")]
    public int unlockConditions_2;

    [Pending("arena")]
    public bool isLevelCharactor;

    [Pending("arena")]
    public GoodsType unlockConditionsType_1;

    [Pending("arena")]
    public GoodsType unlockConditionsType_2;
}
