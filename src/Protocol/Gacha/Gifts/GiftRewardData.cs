namespace Brenvale.Protocol;

/// <summary>What a claimed gift gave.</summary>
public sealed class GiftRewardData
{
    public int giftId;

    /// <summary>The new total of every kind that it gave, flowers and pieces too.</summary>
    public List<CBagItem> changeItemList = [];

    /// <summary>The content of a box; null for other gifts.</summary>
    public HunchItem? hunchItem;
    public List<GiftFlowerData> giftFlowerDataList = [];
}
