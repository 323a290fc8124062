namespace Brenvale.Protocol;

/// <summary>One reward of a code.</summary>
public class CDKReward
{
    /// <summary>A GoodsType, or a level.</summary>
    public int typeId;

    /// <summary>How many.</summary>
    public int typeValue;

    /// <summary>1 goods, 2 a level.</summary>
    public int rewardType;

    /// <summary>Above 0, the item that the player gets in its place.</summary>
    public int typeIdToId;

    /// <summary>How many of that item.</summary>
    public int typeIdToNum;
}
