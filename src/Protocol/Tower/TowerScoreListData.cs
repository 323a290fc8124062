namespace Brenvale.Protocol;

/// <summary>The token exchange. The time left is milliseconds.</summary>
public sealed class TowerScoreListData : IGoodsTotals
{
    public long resTimes;

    /// <summary>A step can be taken.</summary>
    public bool redBool;
    public List<TowerScoreData> towerScoreList = [];
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>The step that was just paid.</summary>
    public int scoreId;
}
