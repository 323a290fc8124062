namespace Brenvale.Protocol;

/// <summary>The city that was asked for, and the new totals of the goods that it costs.</summary>
public class UnlockSecondCityData : IGoodsTotals
{
    public int type;
    public int cityId;
    public List<CBagItem> changeItemList { get; set; } = [];
}
