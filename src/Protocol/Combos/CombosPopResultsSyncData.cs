namespace Brenvale.Protocol;

/// <summary>What a combo run has earned.</summary>
public class CombosPopResultsSyncData : IGoodsTotals
{
    public int score;
    public List<CombosPopItemData> basePops = [];

    /// <summary>What the month card adds; empty without it.</summary>
    public List<CombosPopItemData> vipPops = [];
    public List<CombosPopData> combosPopData = [];
    public CombosPopGiftContent giftData = new();

    /// <summary>The new counts of likes, hearts and stars.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
}
