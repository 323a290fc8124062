namespace Brenvale.Protocol;

/// <summary>A bought ticket, and what the next one costs.</summary>
public sealed class TowerBuyTicketData : IGoodsTotals
{
    public TowerAttributeValue towerTypeId;
    public int totalTicketsSum;
    public int ticketsBuySum;
    public List<CBagItem> freeItemList = [];
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<CBagItem> awardList = [];
}
