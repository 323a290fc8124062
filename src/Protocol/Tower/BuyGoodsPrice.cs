namespace Brenvale.Protocol;

/// <summary>A prop that can be bought before a level starts.</summary>
public sealed class BuyGoodsPrice
{
    public int goodsId;

    /// <summary>The kind of goods that it is paid with.</summary>
    public int buyType;

    public int buyPrice;

    /// <summary>1 when the championships offer it.</summary>
    public int show;
}
