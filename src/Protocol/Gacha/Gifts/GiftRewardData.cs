namespace Brenvale.Protocol;

/// <summary>What a claimed gift gave.</summary>
public sealed class GiftRewardData : IGoodsTotals
{
    public int giftId;

    /// <summary>The new total of every kind that it gave, flowers and pieces too.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>The content of a box; null for other gifts.</summary>
    public HunchItem? hunchItem;
    public List<GiftFlowerData> giftFlowerDataList = [];
}
