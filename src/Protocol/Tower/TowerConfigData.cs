namespace Brenvale.Protocol;

/// <summary>All towers, with the prices of tickets and props.</summary>
public sealed class TowerConfigData : IGoodsTotals
{
    public WanTowerData wanTowerData = new();

    /// <summary>What the next ticket of the Sky Tower costs.</summary>
    public List<CBagItem> freeItemList = [];

    /// <summary>What the next ticket of the attribute towers costs.</summary>
    public List<CBagItem> attribFreeItemList = [];
    public List<AttribTowerData> attribTowerDataList = [];
    public int attribTotalTicketsSum;
    public int attribTicketsBuySum;
    public List<BuyGoodsPrice> buyGoodPriceList = [];
    public List<CBagItem> changeItemList { get; set; } = [];
}
