namespace Brenvale.Protocol;

/// <summary>A fund with its days and purchases left. Its type is 0 not bought, 2 claimed today, 3 claim waiting.</summary>
public class GiftTypeData
{
    public int id;
    public int type;
    public int surplusTime;
    public int surplusSum;
}
