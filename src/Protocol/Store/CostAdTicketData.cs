namespace Brenvale.Protocol;

/// <summary>The ad tickets that were spent, and the new total.</summary>
public class CostAdTicketData : IGoodsTotals
{
    public int type;
    public int scene;
    public int num;
    public List<CBagItem> changeItemList { get; set; } = [];
}
