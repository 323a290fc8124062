namespace Brenvale.Protocol;

/// <summary>The day's tasks and the travel diary's after a task event.</summary>
public sealed class TaskSystemReportMsgData : IGoodsTotals
{
    public bool redDot;
    public int refreshTimeLeft;
    public int finishTaskCount;
    public List<TaskSystemMsgData> dayTasks = [];
    public List<int> finishTaskRewardGiftIds = [];
    public TraveFinishEventData finishEventResponse = new();

    /// <summary>New totals of goods that the report has changed.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
}
