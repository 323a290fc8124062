namespace Brenvale.Protocol;

/// <summary>The answer to the claim of a tower badge.</summary>
public sealed class TowerAchieveReceiveData : IGoodsTotals
{
    public int achId;
    public List<TowerAchieve> towerAchieveList = [];

    /// <summary>The new totals of the goods that it paid.</summary>
    public List<CBagItem> changItemList = [];

    List<CBagItem> IGoodsTotals.changeItemList => changItemList;
}
