namespace Brenvale.Protocol;

/// <summary>One kind of goods to add.</summary>
public class GoodsSynAddItem
{
    /// <summary>A GoodsType.</summary>
    public int type;

    /// <summary>The count that the device shows so far.</summary>
    public int values;

    /// <summary>How many to add.</summary>
    public int addValues;

    /// <summary>Where they come from.</summary>
    public int configId;
}
