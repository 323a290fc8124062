namespace Brenvale.Protocol;

/// <summary>The daily offer of a gacha's shop.</summary>
public sealed class GachaShopSale
{
    /// <summary>0 when there is none.</summary>
    public int id;

    /// <summary>Seconds until it is offered again.</summary>
    public int resTime;
    public int leftTimes;
}
