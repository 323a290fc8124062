namespace Brenvale.Protocol;

/// <summary>How often a row was bought, this week and in all.</summary>
public class ArenaShopBuyCount
{
    public int number;
    public int shopConfigId;
    public int totalBuyNum;
}
