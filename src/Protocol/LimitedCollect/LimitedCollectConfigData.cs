namespace Brenvale.Protocol;

/// <summary>The player's whole state in the limited collection; times are milliseconds.</summary>
public sealed class LimitedCollectConfigData : IGoodsTotals
{
    public int activityId;

    /// <summary>The sources of tokens, as "type,kit,character" joined by "|".</summary>
    public string activities = "";
    public int openState;
    public long startTime;
    public long endTime;
    public long resTimes;

    /// <summary>The new counts of the goods that this reply paid.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>The tokens received so far; below 0 when the reply does not tell.</summary>
    public int totalScore = -1;

    /// <summary>The targets that this reply paid.</summary>
    public List<int> taskIdList = [];
    public List<CollectBufferData> bufferDataList = [];

    /// <summary>The tokens that wait to be received.</summary>
    public List<LimitedCollectScoreData> collectScoreList = [];
    public List<LimitedCollectTaskMsgData> collectRewardList = [];
    public List<LimitedCollectModelAndCrystal> modelAndCrystal = [];

    /// <summary>Above 0 when this reply raised a buff.</summary>
    public int buffUpPoint;
    public int kitId;
}
