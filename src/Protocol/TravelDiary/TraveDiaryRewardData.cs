namespace Brenvale.Protocol;

/// <summary>The diary after a claim.</summary>
public sealed class TraveDiaryRewardData
{
    public int traveVal = -1;

    /// <summary>The claimed task, if another one takes its place.</summary>
    public int deleteTaskId;

    /// <summary>The tasks that are new or have changed.</summary>
    public List<TravelDiaryTaskMsgData> addTravelDiaries = [];
}
