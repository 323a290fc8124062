namespace Brenvale.Protocol;

/// <summary>The outcome of a query or an upgrade; refusals carry it too, with the reason.</summary>
public class ResCharactorData : IGoodsTotals
{
    public CharactorInfo? charactor;
    public long coin;
    public List<CBagItem> changeItemList { get; set; } = [];
    public CBagItem? lackItem;
    public int limitLevel;
    public int limitStarLevel;
    public int limitSubStarLevel;
    public int limitViewLevel;
}
