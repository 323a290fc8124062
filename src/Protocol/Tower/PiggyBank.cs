namespace Brenvale.Protocol;

/// <summary>The coins that an attribute tower saves up for the player.</summary>
public sealed class PiggyBank
{
    /// <summary>What it holds at most; only a full one opens.</summary>
    public int scopeGold;
    public int gold;

    /// <summary>0 while opening it is free.</summary>
    public int needDiamondSum;
    public int redPoint;
}
