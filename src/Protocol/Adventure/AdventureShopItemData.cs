namespace Brenvale.Protocol;

/// <summary>An entry of the adventure shop.</summary>
public sealed class AdventureShopItemData
{
    public int id;
    public int goodsId;
    public int rewardNum;

    /// <summary>The price, as its first entry.</summary>
    public List<CBagItem> costItemList = [];

    /// <summary>How often it can still be had: each day (1), each week (2), or at all.</summary>
    public int cycleType;
    public int surplusSum;

    /// <summary>-1 for an entry without a limit.</summary>
    public int totalSum = -1;
}
