/*
 * Joins a fixed table row with the values that change: Apply overwrites status, progress and
 * opening state from a server record, while the ids and the type are read from the row.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>One daily or weekly task, with what the server last said of it.</summary>
public sealed class DailyTaskData(DailyTaskSystem_TaskData row)
{
    public int Id => row.Id;

    public int TaskId => row.TaskId;

    public DailyTaskNewType TaskType => (DailyTaskNewType)row.TaskType;

    /// <summary>A goods team.</summary>
    public int TaskRewardGoodsId => row.TaskRewardGoodsId;

    public int TaskLanguageId => row.TaskLanguageId;

    public int TaskConditionNum { get; private set; } = row.TaskConditionNum;

    public int TaskProgress { get; private set; }

    public ActivityOpenStateEnum OpenStatus { get; private set; }

    public DailyTaskStatus TaskStatus { get; private set; }

    public void Apply(DailyTaskMsgData record)
    {
        // Without a positive maximum the goal stays: from 5, a maxNum of 0 leaves 5 and 8 sets 8.
        if (record.maxNum > 0) TaskConditionNum = record.maxNum;
        (TaskStatus, TaskProgress, OpenStatus) = ((DailyTaskStatus)record.status, record.num, (ActivityOpenStateEnum)record.openStatus);
    }
}
