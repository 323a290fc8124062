namespace Brenvale.Protocol;

/// <summary>A shop row with the purchases left; totalSum is 0 once it can never be bought again.</summary>
public class ShopItemData
{
    public int id;
    public int goodsId;
    public int showType;
    public int surplusSum;
    public List<CBagItem> costItemList = [];
    public int cycleType;
    public int totalSum = -1;
}
