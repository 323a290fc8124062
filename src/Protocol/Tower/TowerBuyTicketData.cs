namespace Brenvale.Protocol;

/// <summary>A bought ticket, and what the next one costs.</summary>
public sealed class TowerBuyTicketData
{
    public TowerAttributeValue towerTypeId;
    public int totalTicketsSum;
    public int ticketsBuySum;
    public List<CBagItem> freeItemList = [];
    public List<CBagItem> changeItemList = [];
    public List<CBagItem> awardList = [];
}
