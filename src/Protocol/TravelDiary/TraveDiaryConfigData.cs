namespace Brenvale.Protocol;

/// <summary>The whole diary of a player.</summary>
public sealed class TraveDiaryConfigData
{
    /// <summary>Milliseconds.</summary>
    public long resTimes;
    public int openStats;

    /// <summary>The present task of each chain.</summary>
    public List<TravelDiaryTaskMsgData> travelDiaries = [];

    /// <summary>All miles so far; they are never spent.</summary>
    public int traveVal = -1;

    // Seconds.
    public long startTime;
    public long endTime;

    /// <summary>Diamonds for the next miles.</summary>
    public int costDiamondNum;

    /// <summary>The miles of one purchase.</summary>
    public int tavelInitVal;

    /// <summary>The rewards that were taken.</summary>
    public List<int> travelRewardedSet = [];
}
