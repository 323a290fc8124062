namespace Brenvale.Protocol;

/// <summary>The new totals after the coins of an ad rule were paid.</summary>
public class StoreAdRewardGoodsData
{
    public List<CBagItem> changeItemList = [];
}
