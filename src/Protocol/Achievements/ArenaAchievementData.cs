namespace Brenvale.Protocol;

/// <summary>How far a player is with one arena badge.</summary>
public sealed class ArenaAchievementData : IGoodsTotals
{
    public int id;
    public int userCurrent;

    /// <summary>How often it was won.</summary>
    public int userSum;
    public int userNext;

    /// <summary>0 while its reward can be claimed.</summary>
    public int type;
    public List<CBagItem> rewardItemList = [];

    /// <summary>After a claim, the new totals of the goods that it paid.</summary>
    public List<CBagItem> totalItemList = [];

    List<CBagItem> IGoodsTotals.changeItemList => totalItemList;
}
