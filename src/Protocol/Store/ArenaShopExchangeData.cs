namespace Brenvale.Protocol;

/// <summary>What an exchange in the arena shop or the mystery store changed.</summary>
public class ArenaShopExchangeData : IGoodsTotals
{
    public List<CBagItem> changeItemList { get; set; } = [];
    public CharactorInfo? charactor;
    public int shopConfigId;
    public ArenaShopBuyCount arenaShopBuyCount = new();

    /// <summary>The bought row of the arena's shop as it is now.</summary>
    public ArenaShopItemData? arenaShopClient;
}
