namespace Brenvale.Protocol;

/// <summary>The offers of a gacha's shop, and the player's counts.</summary>
public sealed class GachaShopData
{
    public int activityId;
    public int isShowShop;
    public List<GachaShopItemData> shopList = [];
    public int ticketNum;
    public long coin;
    public long diamond;

    /// <summary>Milliseconds until the limits start anew.</summary>
    public long resTimes;
    public GachaShopSale dailySaleShop = new();
}
