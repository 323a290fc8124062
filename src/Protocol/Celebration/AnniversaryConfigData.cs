namespace Brenvale.Protocol;

/// <summary>The player's whole state in the arena's celebration.</summary>
public sealed class AnniversaryConfigData : AnniversaryArenaData, IGoodsTotals
{
    /// <summary>The kits of the arena, the festival and the daily gacha; empty while it does not run.</summary>
    public List<int> kitIds = [];
    public int redPoint;

    /// <summary>The marks that this reply paid, and what for each of them.</summary>
    public List<int> taskIdList = [];
    public List<SpringRewardItemData> taskRewardList = [];

    /// <summary>The new counts of the goods that changed.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>The levels and cards of all celebrations.</summary>
    public List<SpringRewardItemData> wonRewards = [];
}
