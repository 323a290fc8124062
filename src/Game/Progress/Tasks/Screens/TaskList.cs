/*
 * Keeps one row for each listed task by its id. Show first destroys the rows of tasks that are
 * gone, then makes or updates the others in order of status.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>The rows of one tab: claimable tasks first, claimed ones last. A task keeps its row while it is listed.</summary>
public sealed class TaskList : Component
{
    private const string RowTemplate = "prefab/UI/DailyTask/DailyTaskItem";

    private readonly Dictionary<int, DailyTaskItem> rows = [];

    public SceneObject Content = null!;

    public void Show(List<DailyTaskData> tasks, bool isWeekly)
    {
        // The ids are copied by ToList because the loop removes from the dictionary they are read
        // from.
        foreach (var gone in rows.Keys.Except(tasks.Select(task => task.TaskId)).ToList())
        {
            rows.Remove(gone, out var row);
            row!.Owner.Destroy();
        }

        DailyTaskStatus[] order = [DailyTaskStatus.CanReceive, DailyTaskStatus.UnReceive, DailyTaskStatus.Received];
        // Tasks of the same status keep the order in which they were given.
        foreach (var task in order.SelectMany(status => tasks.Where(task => task.TaskStatus == status)))
        {
            if (!rows.TryGetValue(task.TaskId, out var row)) rows[task.TaskId] = row = MakeRow(task.TaskId);
            row.RefreshUI(task, isWeekly);
            // Done for each row in turn, this puts old and new rows alike in the loop's order.
            row.Owner.MoveToFront();
        }
    }

    private DailyTaskItem MakeRow(int taskId)
    {
        var row = Resources.Load<SceneObject>(RowTemplate)!.Copy(Content);
        row.Name = $"Task{taskId}";
        return row.Get<DailyTaskItem>()!;
    }
}
