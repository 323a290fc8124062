namespace Brenvale.Game.Arena;

/// <summary>What the buy dialog offers, and the rank and tokens that it asks for.</summary>
public sealed class UnLockData
{
    public ArenaBuyType arenaType;

    /// <summary>A level, a character or goods.</summary>
    public int Id;
    public int unlockConditions_1;
    public int unlockConditions_2;

    /// <summary>The character has two forms.</summary>
    public bool isLevelCharactor;
    public GoodsType unlockConditionsType_1;
    public GoodsType unlockConditionsType_2;
}
