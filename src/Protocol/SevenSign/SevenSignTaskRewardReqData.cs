namespace Brenvale.Protocol;

/// <summary>Claims a task.</summary>
public class SevenSignTaskRewardReqData
{
    public int taskId;
}
