namespace Brenvale.Protocol;

/// <summary>What a sale gift gave, and the new totals.</summary>
public class SaleGiftRewardData : IGoodsTotals
{
    public int id;
    public List<SaleGiftRewardItemData> rewardList = [];
    public List<CBagItem> changeItemList { get; set; } = [];
}
