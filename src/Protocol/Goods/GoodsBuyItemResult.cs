namespace Brenvale.Protocol;

/// <summary>An item bought for diamonds.</summary>
public class GoodsBuyItemResult
{
    public int id;

    /// <summary>The diamonds left.</summary>
    public int diamond;
}
