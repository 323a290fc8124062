namespace Brenvale.Protocol;

/// <summary>What the arena's shop sells this week.</summary>
public sealed class ArenaShopData
{
    /// <summary>The milliseconds until the weekly limits start again.</summary>
    public int leftTimeOfWeek;
    public List<ArenaShopItemData> arenaShopList = [];
}
