namespace Brenvale.Protocol;

/// <summary>One reward of a sale gift, and the goods into which it was converted, if any.</summary>
public class SaleGiftRewardItemData
{
    public int goodId;
    public int goodSum;
    public int oldIdAndNewId;
    public int flowerSum;
}
