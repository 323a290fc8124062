namespace Brenvale.Protocol;

/// <summary>The tasks of one day.</summary>
public class SevenSignTaskInfo
{
    public List<SevenSignTaskMsgData> sevenTasks = [];
}
