namespace Brenvale.Protocol;

/// <summary>An item bought for diamonds.</summary>
public class GoodsBuyItemResult
{
    public int id;

    /// <summary>The diamonds left.</summary>
    public int diamond;

    /// <summary>The coins and brushes after a paint pack, and the price of the next one.</summary>
    public int? coin;
    public int? brushNum;
    public int? comeOnGiftDiamond;
}
