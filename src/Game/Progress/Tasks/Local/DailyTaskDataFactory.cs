/*
 * Turns a table row into a task by its TypeID, and looks up the current state of the activity that
 * a task names. DailyTaskDataModule calls Create as it builds its tasks and leaves out a row that
 * gives null.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>Makes the device-side tasks, and answers for the activities that they name.</summary>
internal static class DailyTaskDataFactory
{
    private static List<IDailyTaskActivity> Activities => ActivityManagers.All<IDailyTaskActivity>();

    /// <summary>None for a row of an unknown kind.</summary>
    public static BaseDailyTaskData? Create(TaskSystem_Daily row, DailyTaskDataModule.Node node, DailyTaskDataModule module) =>
        (DailyTaskType)row.TypeID switch
        {
            DailyTaskType.Prompt or DailyTaskType.CompleteModels => new DailyTaskCounter(row, node),
            DailyTaskType.GoOnActivity => new DailyTaskGoOnActivity(row, node),
            DailyTaskType.CompleteActivity => new DailyTaskCompleteActivity(row, node, module),
            _ => null,
        };

    /// <summary>
    /// None is turned away before the search. An activity that isn't found gives (false, false),
    /// neither open nor finished.
    /// </summary>
    public static (bool IsOpen, bool IsFinished) StateOf(DailyTaskActivityType type) =>
        type != DailyTaskActivityType.None && Activities.Find(each => each.DailyActivity == type) is { } activity
            ? (activity.IsActivated(), activity.IsFinished())
            : default;
}
