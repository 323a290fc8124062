namespace Brenvale.Game.Arena;

/// <summary>What the buy dialog offers, and the rank and tokens that it asks for.</summary>
public sealed class UnlockData
{
    public ArenaBuyType ArenaType;

    /// <summary>A level or a character.</summary>
    public int Id;
    public int FirstCondition;
    public int SecondCondition;

    /// <summary>The character has two forms.</summary>
    public bool IsLevelCharacter;
    public GoodsType FirstConditionType;
    public GoodsType SecondConditionType;
}
