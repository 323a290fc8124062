namespace Brenvale.Protocol;

/// <summary>A row of the ad shop: what one claim gives, and the claims left today of all.</summary>
public class StoreAdItem
{
    public int id;
    public int goodsId;
    public int sum;
    public int surplusSum;
    public int totalSum;
    public int needDiamond;
}
