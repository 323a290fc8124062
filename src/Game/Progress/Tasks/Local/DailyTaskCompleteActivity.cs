/*
 * Reads two numbers from the row: the activity to watch and the id of a linked task. It starts
 * closed if that linked task is marked finished.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>Takes the place of a linked task once its activity is finished.</summary>
public sealed class DailyTaskCompleteActivity(TaskSystem_Daily row, DailyTaskDataModule.Node node, DailyTaskDataModule module)
    : BaseDailyTaskData(row, node)
{
    private (bool IsOpen, bool IsFinished) Activity => DailyTaskDataFactory.StateOf((DailyTaskActivityType)Parameter(0));

    /// <summary>
    /// A linked task that is absent or not built yet gives null, which doesn't keep this one
    /// closed.
    /// </summary>
    protected override bool OnIsOpen() => Activity is (true, true) && module.GetTaskData(Parameter(1))?.NodeData.m_isFinished != true;

    protected override bool OnIsCanReceive() => Activity.IsFinished;

    protected override void Advance(int activity)
    {
        if (activity == Parameter(0)) Count = 1;
    }
}
