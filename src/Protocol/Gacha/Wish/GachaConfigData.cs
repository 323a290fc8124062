namespace Brenvale.Protocol;

/// <summary>The state of the gacha.</summary>
public sealed class GachaConfigData : DrawData
{
    /// <summary>The bits of <see cref="giftRedPoint"/>.</summary>
    public const int GiftWaits = 1, FreeDrawWaits = 2;

    public int openState;
    public long startTime;
    public long endTime;
    public List<int> kitIds = [];
    public List<int> chars = [];

    /// <summary>The wished kit; 0 before this round's wish.</summary>
    public int selectId;

    /// <summary>What the kit that is served next still lacks; empty when everything is won.</summary>
    public List<GachaLess> gachaLess = [];
    public int giftRedPoint;
    public GachaShopSale dailySaleShop = new();
    public List<GachaHunchLog> hunchLogList = [];

    /// <summary>The coins that the tickets left, <see cref="bottleNum"/>, would be exchanged for.</summary>
    public long exChangeCoinNum;
    public int bottleNum;
}
