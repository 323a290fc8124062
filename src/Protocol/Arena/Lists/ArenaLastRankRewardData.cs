namespace Brenvale.Protocol;

/// <summary>The new counts of what last week's place paid.</summary>
public sealed class ArenaLastRankRewardData : IGoodsTotals
{
    public List<CBagItem> changeItemList { get; set; } = [];
}
