namespace Brenvale.Protocol;

/// <summary>A kind of goods and how many of it there are.</summary>
public class GoodsSynInitItem
{
    /// <summary>A GoodsType.</summary>
    public int type;
    public int values;
}
