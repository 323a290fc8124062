using System.Text.Json.Serialization;

namespace Brenvale.Protocol;

/// <summary>A row of the arena's token shop. Its prices are goods teams.</summary>
public sealed class ArenaShopItemData
{
    public int id;
    public int arenaId;
    public ArenaShopItemType itemType;
    public int itemID;
    public int itemNum;
    public int itemPrice;

    /// <summary>The price once the season of the row is over.</summary>
    public int frontSeasonItemPrice;
    public int unlockNeedPlayerRank;
    public int weekBuyLimit;
    public int totalBuyLimit;
    public int value;
    public int order;

    /// <summary>How often it was bought this week, and in all.</summary>
    public int exchangeOfweek;
    public int historyNum;

    /// <summary>More of it can be bought at some time; the game decides.</summary>
    [JsonIgnore]
    public bool isCanExchagne;
}
