namespace Brenvale.Protocol;

/// <summary>The whole state of the workshop, which every reply carries.</summary>
public sealed class WorkShopResData : IGoodsTotals
{
    public const int Id = 9;

    public int id = Id;
    public int kitId;
    public int openState = -1;

    /// <summary>How the kit is sold: 0 for money, 1 for diamonds.</summary>
    public int type;

    /// <summary>Free tickets, those that were won or bought elsewhere included.</summary>
    public int freeTimes;

    /// <summary>Rounds for a video or for VIP players that are left today.</summary>
    public int adOrVipTimes;

    /// <summary>The diamonds for the next ticket.</summary>
    public int diamondTimes;
    public List<WorkShopLevel> workShopLevel = [];

    /// <summary>The coins that were just paid for leftover fragments.</summary>
    public int wasteResourcesGold;

    /// <summary>New counts of goods.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>Seconds.</summary>
    public long startActivityTime;
    public long endActivityTime;
    public List<CBagItem> userFragmentList = [];

    List<CBagItem> IGoodsTotals.changeItemList => [.. changeItemList, .. userFragmentList];

    public List<WorkShopConvertConfig> workShopConvertConfig = [];

    /// <summary>How many tickets are sold for diamonds a day, and how many of them are left.</summary>
    public int ticketsSum;
    public int surplusTicketsSum;

    /// <summary>What the round was paid with; 0 in other replies.</summary>
    public WorkShopTicketType ticketsType;

    /// <summary>Milliseconds until the end.</summary>
    public long resTimes = -1;

    /// <summary>The fragments of the speed-up pack; empty when none is on offer.</summary>
    public List<CBagItem> lastTwoFragment = [];

    /// <summary>The coins that replace a video.</summary>
    public int deductGold;
}
