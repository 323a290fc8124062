namespace Brenvale.Game.Progress;

/// <summary>Completes tasks without playing.</summary>
public sealed class TaskDebugOptions : IDebugOptions
{
    public void ReportTenModels() => Report(DailyTaskNewType.CompleteModels, 10);

    public void ReportFiveTips() => Report(DailyTaskNewType.Prompt, 5);

    /// <summary>Sends the reports that so many replays of the first level, or tips in it, would send.</summary>
    public static void Report(DailyTaskNewType type, int count)
    {
        var tasks = DailyTaskManager.Instance;
        tasks.AddTaskFinishCount(type, count);
        for (var sent = 0; sent < count; sent++)
            TaskSystemManager.Instance.SendTaskData((int)type, tasks.GetTaskIdByType(type), null, 1, (int)PuzzleName.Windmill, true);
    }
}
