namespace Brenvale.Protocol;

/// <summary>One offer of a gacha's shop.</summary>
public sealed class GachaShopItemData
{
    public int id;
    public GachaPriceType itemType;

    /// <summary>Coins, diamonds, or the product's row for a money offer.</summary>
    public int price;

    /// <summary>The percentage of the full price that the offer costs.</summary>
    public int langId;
    public int buyTimes;
    public int buyLimit;

    /// <summary>1 for the daily offer.</summary>
    public int flashType;

    /// <summary>1 when only VIP players may buy it.</summary>
    public int vipLimit;
    public int ticketNum;
    public int coin;
}
