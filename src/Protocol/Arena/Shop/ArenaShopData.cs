namespace Brenvale.Protocol;

/// <summary>What the arena's shop sells this week.</summary>
public sealed class ArenaShopData : IGoodsTotals
{
    /// <summary>The milliseconds until the weekly limits start again.</summary>
    public int leftTimeOfWeek;
    public List<ArenaShopItemData> arenaShopList = [];

    /// <summary>The new counts of what the end of a week has changed.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
}
