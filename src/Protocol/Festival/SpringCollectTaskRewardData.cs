namespace Brenvale.Protocol;

/// <summary>The state after a claimed task.</summary>
public sealed class SpringCollectTaskRewardData : FestivalConfigData
{
    public int taskId;
}
