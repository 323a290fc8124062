namespace Brenvale.Protocol;

/// <summary>One slot of a wheel.</summary>
public class TurntableData
{
    public int turntableId;

    /// <summary>1 for a slot that was won.</summary>
    public int isReceive;

    /// <summary>The tier, from 1 for the best to 3.</summary>
    public int turntableType;

    /// <summary>The first entry is the reward.</summary>
    public List<CBagItem> boxItemList = [];

    /// <summary>The goods that replaced the reward when it was won; 0 when nothing did.</summary>
    public int oldIdAndNewId;

    /// <summary>How many the player got of them.</summary>
    public int flowerSum;
}
