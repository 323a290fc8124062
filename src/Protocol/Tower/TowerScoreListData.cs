namespace Brenvale.Protocol;

/// <summary>The token exchange. The time left is milliseconds.</summary>
public sealed class TowerScoreListData
{
    public long resTimes;

    /// <summary>A step can be taken.</summary>
    public bool redBool;
    public List<TowerScoreData> towerScoreList = [];
    public List<CBagItem> changeItemList = [];

    /// <summary>The step that was just paid.</summary>
    public int scoreId;
}
