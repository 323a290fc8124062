namespace Brenvale.Protocol;

/// <summary>The new totals after the coins of an ad rule were paid.</summary>
public class StoreAdRewardGoodsData : IGoodsTotals
{
    public List<CBagItem> changeItemList { get; set; } = [];
}
