using Brenvale.Game.ConfigTables;

namespace Brenvale.Protocol;

/// <summary>One sale gift: what triggers it, how often, what it costs and holds.</summary>
public class SaleGiftData
{
    public int id;
    public int isRemove;
    public int serVersion;
    public int priority;

    /// <summary>While a gift is on offer, the triggers of all gifts of its type show that one.</summary>
    public int giftType;

    /// <summary>The most showings in <see cref="cycleTime"/> days.</summary>
    public int cycleLimit;
    public int cycleTime;
    public int activateType;
    public string activateVar = "";
    public int buyType;

    /// <summary>By <see cref="buyType"/>: a product, a push scene, coins or diamonds.</summary>
    public int buyVar;

    /// <summary>The minutes for which it stays on offer; -1 for none.</summary>
    public int buyTimeLimit;
    public int name;
    public int styleId;
    public int discountVar;
    public int rewardId;
    public string activateScene = "";
    public string clientRewards = "";

    public static SaleGiftData Of(GiftBagSales_GiftBagSale row) => new()
    {
        id = row.Id,
        isRemove = row.IsRemove,
        serVersion = row.SerVersion,
        priority = row.Priority,
        giftType = row.GiftType,
        cycleLimit = row.CycleLimit,
        cycleTime = row.CycleTime,
        activateType = row.ActivateType,
        activateVar = row.ActivateVar,
        buyType = row.BuyType,
        buyVar = row.BuyVar,
        buyTimeLimit = row.BuyTimeLimit,
        name = row.Name,
        styleId = row.StyleId,
        discountVar = row.DiscountVar,
        rewardId = row.RewardId,
        activateScene = row.ActivateScene,
        clientRewards = row.ClientRewards,
    };
}
