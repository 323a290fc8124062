namespace Brenvale.Protocol;

/// <summary>A kind of goods and its new count.</summary>
public class GoodsDailySynItemData
{
    public int itemId;
    public int itemNum;
}
