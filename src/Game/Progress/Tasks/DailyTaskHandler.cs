using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>All tasks of the table, and those that the server has given the player.</summary>
public sealed class DailyTaskHandler(IEnumerable<DailyTaskSystem_TaskData> rows)
{
    private readonly HashSet<DailyTaskData> daily = [];
    private readonly HashSet<DailyTaskData> weekly = [];

    public List<DailyTaskData> All { get; } = [.. rows.Select(row => new DailyTaskData(row)).OrderBy(task => task.TaskId)];

    /// <summary>The player's tasks that can be seen now, in the order of the table.</summary>
    public List<DailyTaskData> Shown(bool isWeekly) => [.. Of(isWeekly).Where(TaskActivities.IsShown).OrderBy(task => task.Id)];

    public DailyTaskData? Find(bool isWeekly, int taskId) => Of(isWeekly).FirstOrDefault(task => task.TaskId == taskId);

    public void Clear(bool isWeekly) => Of(isWeekly).Clear();

    /// <summary>Skips records that the table does not know.</summary>
    public void Apply(bool isWeekly, List<DailyTaskMsgData>? records)
    {
        foreach (var record in records ?? [])
        {
            if (All.Find(task => task.TaskId == record?.taskId) is not { } task) continue;
            task.Apply(record);
            Of(isWeekly).Add(task);
        }
    }

    private HashSet<DailyTaskData> Of(bool isWeekly) => isWeekly ? weekly : daily;
}
