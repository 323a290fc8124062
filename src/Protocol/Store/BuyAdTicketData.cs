namespace Brenvale.Protocol;

/// <summary>The new totals after ad tickets were bought.</summary>
public class BuyAdTicketData : IGoodsTotals
{
    public List<CBagItem> changeItemList { get; set; } = [];
}
