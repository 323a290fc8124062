namespace Brenvale.Game.Arena;

/// <summary>A row of the arena's token shop. Its prices are goods teams.</summary>
public sealed class ArenaShopItemData
{
    public int id;
    public int arenaId;
    public ArenaShopItemType itemType;
    public int itemID;
    public int itemNum;
    public int itemPrice;
    public int frontSeasonItemPrice;
    public int unlockNeedPlayerRank;
    public int weekBuyLimit;
    public int totalBuyLimit;
    public int value;
    public int order;
    public int exchangeOfweek;
    public int historyNum;
    public bool isCanExchagne;
}
